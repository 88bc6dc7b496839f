import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

// What a dialog holds: a header and a footer, each in a bar of its own, and the content between them.

@Component({
  selector: 'solvance-modal-header',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceModalHeaderComponent {}

@Component({
  selector: 'solvance-modal-content',
  standalone: false,
  template: '<div class="solvance-modal__content" [style.max-height.px]="contentMaxHeight"><ng-content /></div>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceModalContentComponent {
  /** In pixels; beyond it the content scrolls. */
  @Input() contentMaxHeight: number | string = '';
}

@Component({
  selector: 'solvance-modal-footer',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceModalFooterComponent {}
