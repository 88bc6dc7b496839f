import { Directive, ElementRef, Input, type OnChanges, inject } from '@angular/core';
import { SolvanceThemeService } from './theme.service';

/**
 * Gives one element a theme of its own, by the theme's key. The selector also matches elements of other libraries that have a
 * `theme`: their values are unknown keys, and change nothing.
 */
@Directive({ selector: '[theme]', standalone: false, providers: [SolvanceThemeService] })
export class SolvanceThemeDirective implements OnChanges {
  private readonly service = inject(SolvanceThemeService, { self: true });

  @Input() theme?: string | null;

  constructor() {
    this.service.setThemeContainerElement(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
  }

  ngOnChanges(): void {
    this.service.setActiveTheme(this.theme ?? '');
  }
}
