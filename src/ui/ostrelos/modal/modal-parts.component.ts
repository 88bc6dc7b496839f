/*
 * Supplies the parts that callers put into a dialog: header, title, content and footer. Each wraps
 * its projected content in elements with the dialog's classes and names no stylesheet of its own.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

// What a dialog holds, from top to bottom.

@Component({
  selector: 'ostrel-modal-header',
  standalone: false,
  template: '<div class="kvr-c-modal__header"><ng-content /></div>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalHeaderComponent {}

@Component({
  selector: 'ostrel-modal-title',
  standalone: false,
  template: `
    <div class="row">
      <div class="column">
        <h1 class="kvr-c-modal__title"><ng-content /></h1>
      </div>
    </div>
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalTitleComponent {}

/**
 * An empty `contentMaxHeight` sets no limit here, while 300 gives `max-height: 300px`.
 */
@Component({
  selector: 'ostrel-modal-content',
  standalone: false,
  template: '<div class="kvr-c-modal__content" [style.max-height.px]="contentMaxHeight"><ng-content /></div>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalContentComponent {
  /** In pixels; beyond it the content scrolls. */
  @Input() contentMaxHeight: number | string = '';
}

@Component({
  selector: 'ostrel-modal-footer',
  standalone: false,
  template: '<div class="kvr-c-modal__footer" [class.kvr-c-modal__footer--border]="footerBorder"><ng-content /></div>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalFooterComponent {
  /**
   * It has no boolean transform, so it must be bound as `[footerBorder]="true"`; a bare attribute
   * arrives as an empty string, which counts as false.
   */
  @Input() footerBorder = false;
}
