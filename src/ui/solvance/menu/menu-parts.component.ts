import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  Input,
  TemplateRef,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';

/** What opens the menu: a link or a button. */
@Component({
  selector: 'solvance-menu-label',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceMenuLabelComponent {
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
}

/** One entry, which the menu draws in its panel. */
@Component({
  selector: 'solvance-menu-item',
  standalone: false,
  template: '<ng-template><ng-content /></ng-template>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceMenuItemComponent {
  /** A click on the entry leaves the menu open. */
  @Input({ transform: booleanAttribute }) remainOpen = false;

  @ViewChild(TemplateRef, { static: true }) readonly itemTemplate!: TemplateRef<{ item: SolvanceMenuItemComponent }>;
}
