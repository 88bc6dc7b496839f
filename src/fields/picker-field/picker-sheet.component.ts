import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, inject, output, TemplateRef } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { IonModal } from '@ionic/angular/ion-modal';
import { filter } from 'rxjs';
import { PickerFieldDirective } from './picker-field.directive';

/** The sheet that a picker field opens, with the template inside as its content. */
@Component({
  selector: 'mp-picker-sheet',
  imports: [IonModal, NgTemplateOutlet],
  template: `
    <ion-modal
      class="picker-sheet"
      [isOpen]="field.isOpen"
      [initialBreakpoint]="1"
      [breakpoints]="[0, 1]"
      [handle]="false"
      [attr.aria-label]="field.name"
      (keydown)="pressed.emit($event)"
      (didDismiss)="field.closed()"
    >
      <ng-template><ng-container [ngTemplateOutlet]="content()" /></ng-template>
    </ion-modal>
  `,
})
export class PickerSheetComponent {
  protected readonly field = inject<PickerFieldDirective<unknown>>(PickerFieldDirective);
  protected readonly content = contentChild.required(TemplateRef);
  /** Emits every key that is pressed in the sheet. */
  readonly pressed = output<KeyboardEvent>();

  constructor() {
    // Closes the sheet when a notification opens another page: this page stays below it, but the sheet would cover both.
    inject(Router)
      .events.pipe(
        filter(event => event instanceof NavigationStart),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.field.close());
  }
}
