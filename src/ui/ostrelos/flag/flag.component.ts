/*
 * Shows a flag image whose address is built from the asset folder and the lowercased code.
 */
import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { KvrConfigService } from '../foundation';

/** A country's flag, by its two-letter code. */
@Component({
  selector: 'ostrel-flag',
  standalone: false,
  template: `
    <div class="kvr-c-flag">
      <img
        [src]="picture"
        [alt]="imgAlt"
        [style.visibility]="picture === brokenPicture ? 'hidden' : null"
        (error)="brokenPicture = picture"
      />
    </div>
  `,
  styleUrl: './flag.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrFlagComponent {
  private readonly config = inject(KvrConfigService);

  @Input() flag?: string;
  @Input() imgAlt = '';

  /**
   * The address that failed to load, not just a flag for failure: a new `flag` gives a different
   * address, so the image becomes visible again without a reset.
   */
  protected brokenPicture?: string;
  protected get picture(): string {
    return `${this.config.assetUrl}svg/flags/${(this.flag ?? '').toLowerCase()}.svg`;
  }
}
