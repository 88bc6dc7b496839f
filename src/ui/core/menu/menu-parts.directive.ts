import { booleanAttribute, Directive, ElementRef, inject, Input, TemplateRef, ViewChild } from '@angular/core';

/** What opens a menu: a link or a button. */
@Directive()
export abstract class MenuLabelDirective {
  readonly elementRef = inject<ElementRef<HTMLElement>>(ElementRef);
}

/** One entry, which the menu draws in its panel. */
@Directive()
export abstract class MenuItemDirective {
  readonly elementRef = inject<ElementRef<HTMLElement>>(ElementRef);

  /** A click on the entry leaves the menu open. */
  @Input({ transform: booleanAttribute }) remainOpen = false;

  @ViewChild(TemplateRef, { static: true }) readonly itemTemplate!: TemplateRef<{ item: MenuItemDirective }>;
}
