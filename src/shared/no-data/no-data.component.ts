import { Component, Input } from '@angular/core';

/** What an empty list shows: a picture with two lines of text. */
@Component({
  selector: 'app-no-data',
  standalone: false,
  template: `
    <div class="no-data">
      <div class="no-data__image">
        @if (imageUrl) {
          <img [src]="imageUrl" alt="" />
        }
      </div>
      <div class="no-data__note" solvanceType="title-3">{{ title }}</div>
      <div class="no-data__note--small" solvanceType="body">{{ subtitle }}</div>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .no-data {
      padding: 0 var(--small-5);
      text-align: center;
      // Appears after a delay: lists show this while they load, too, and it must not flash before the first rows.
      animation: no-data 0s 0.4s both;
    }

    @keyframes no-data {
      from {
        visibility: hidden;
      }
    }

    .no-data__image img {
      width: 240px;
      max-width: 100%;
    }

    .no-data__note {
      padding: var(--medium-2) 0 var(--small-3);
      color: var(--gray-dark-3);
    }

    .no-data__note--small {
      color: var(--gray-dark-2);
    }
  `,
  host: { role: 'status' },
})
export class NoDataComponent {
  @Input() imageUrl?: string;
  @Input() title?: string;
  @Input() subtitle?: string;
}
