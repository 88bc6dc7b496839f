import {
  afterRenderEffect,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  input,
  Input,
  ViewEncapsulation,
} from '@angular/core';
import type { SolvanceSpacingMap } from '~/ui/solvance';

/** The heading of a sign-in screen. */
@Component({
  selector: 'solvance-auth-title',
  standalone: false,
  template: '<h1 class="auth-title" solvanceType="headline-1"><ng-content /></h1>',
  styles: '.auth-title { margin: 0; }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceAuthTitleComponent {
  /** Changes where one heading stands above several steps. */
  readonly step = input<unknown>();

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // In a page that is already there, the app tells it as that of a new page.
    afterRenderEffect(() => {
      this.step();
      nativeElement.closest('.ion-page')?.dispatchEvent(new Event('newStep'));
    });
  }
}

/** A paragraph that explains a sign-in screen or a part of it. */
@Component({
  selector: 'solvance-auth-description',
  standalone: false,
  template: '<p class="auth-description" [solvanceType]="typography" [solvanceSpacing]="spacing"><ng-content /></p>',
  styles: '.auth-description { color: var(--helper-text); }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceAuthDescriptionComponent {
  @Input() typography = 'footnote';
  @Input() spacing: SolvanceSpacingMap = { mt: 's4', mb: 's0' };
}
