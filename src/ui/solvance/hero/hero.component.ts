import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { cssUrl } from '~/util';
import { SolvanceHeroAlignment, SolvanceHeroTextAlignment, type SolvanceOverlayOptions, type SolvanceStyleMap } from '../styling';

/** A banner: content over a colour, a picture and a tint. */
@Component({
  selector: 'hero',
  standalone: false,
  templateUrl: './hero.component.html',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'hero' },
})
export class SolvanceHeroComponent {
  @Input() alignment: keyof typeof SolvanceHeroAlignment = 'left';
  @Input() textAlignment: keyof typeof SolvanceHeroTextAlignment = 'left';
  @Input() backgroundColor = 'system-transparent';
  @Input() backgroundImage?: string;
  @Input() backgroundSize = 'auto';
  @Input() backgroundPosition = '0 0';
  @Input() backgroundRepeat = 'no-repeat';
  @Input() paddingTop = 'large-2';
  @Input() paddingRight = 'medium-3';
  @Input() paddingBottom = 'large-2';
  @Input() paddingLeft = 'medium-3';
  @Input() overlayOptions?: SolvanceOverlayOptions;

  protected get styles(): SolvanceStyleMap {
    const sides = [this.paddingTop, this.paddingRight, this.paddingBottom, this.paddingLeft];
    return {
      textAlign: SolvanceHeroTextAlignment[this.textAlignment],
      justifyContent: SolvanceHeroAlignment[this.alignment],
      padding: sides.map(side => `var(--${side})`).join(' '),
    };
  }

  protected pictureStyles(picture: string): SolvanceStyleMap {
    return {
      backgroundImage: cssUrl(picture),
      backgroundSize: this.backgroundSize,
      backgroundPosition: this.backgroundPosition,
      backgroundRepeat: this.backgroundRepeat,
    };
  }
}
