/*
 * Lays out a card in columns and sorts its content into them by tag name. The left, center and
 * right components only pass their own content through; the card decides by its inputs which
 * columns exist.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A row of up to three columns, of which the middle one takes the room that the others leave. */
@Component({
  selector: 'ostrel-hcard',
  standalone: false,
  template: `
    <div class="kvr-c-hcard">
      <div class="row">
        @if (left) {
          <div class="columns shrink kvr-c-hcard__left"><ng-content select="ostrel-hcard-left" /></div>
        }
        @if (center) {
          <div class="columns expand kvr-c-hcard__center"><ng-content select="ostrel-hcard-center" /></div>
        }
        @if (right) {
          <div class="columns shrink kvr-c-hcard__right"><ng-content select="ostrel-hcard-right" /></div>
        }
      </div>
    </div>
  `,
  styleUrl: './hcard.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHcardComponent {
  /**
   * Switching a column off removes its wrapper as well, so no empty column takes up room, and the
   * content meant for it is not shown.
   */
  @Input() left = true;
  @Input() center = true;
  @Input() right = true;
}

/**
 * Must be a direct child of the card, since `ng-content` does not select elements nested deeper.
 * The same holds for the other two parts.
 */
@Component({
  selector: 'ostrel-hcard-left',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHcardLeftComponent {}

@Component({
  selector: 'ostrel-hcard-center',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHcardCenterComponent {}

@Component({
  selector: 'ostrel-hcard-right',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHcardRightComponent {}
