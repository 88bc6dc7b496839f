import { booleanAttribute, ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A quotation with its source, and a picture beside it if asked for. */
@Component({
  selector: 'ostrel-pull-quote',
  standalone: false,
  template: `
    <div class="kvr-c-pull-quote" [class.kvr-c-pull-quote--media]="media">
      <div class="row">
        @if (media) {
          <div class="columns shrink"><ng-content select="ostrel-pull-quote-media" /></div>
        }
        <div class="columns expand">
          <blockquote [class.kvr-u-text-right]="right">
            <ng-content />
            <cite [class.kvr-u-text-right]="right">{{ cite }}</cite>
          </blockquote>
        </div>
      </div>
    </div>
  `,
  styleUrl: './pull-quote.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrPullQuoteComponent {
  @Input({ transform: booleanAttribute }) right = false;
  @Input({ transform: booleanAttribute }) media = false;
  @Input() cite?: string;
}

@Component({
  selector: 'ostrel-pull-quote-media',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrPullQuoteMediaComponent {}
