import { booleanAttribute, ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { cssUrl } from '~/util';
import { type KvrBreakpoint, KvrBreakpointService } from '../foundation';

/** A number gets the unit in `type`, a text such as "center" is used as it is. */
export interface KvrHeroPosition {
  x: number | string;
  y: number | string;
}

/** The position of the background picture for each breakpoint. */
export type KvrResponsivePosition = Partial<Record<KvrBreakpoint, KvrHeroPosition>> & { type?: string };

const corner = { x: 0, y: 0 };
const inCorner: KvrResponsivePosition = { sm: corner, md: corner, lg: corner, type: '%' };

/** A banner: content over a colour and a picture. */
@Component({
  selector: 'ostrel-hero',
  standalone: false,
  templateUrl: './hero.component.html',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeroComponent {
  private readonly breakpoint = toSignal(inject(KvrBreakpointService).breakpoint$, { requireSync: true });

  @Input() backgroundUrl = '';
  /** Layers above the picture, such as a gradient. */
  @Input() backgroundImage = '';
  @Input() backgroundColor?: string;
  @Input() blendMode = 'hue';
  @Input() backgroundPosition = 'center';
  /** Once set, it overrides `backgroundPosition`. */
  @Input() responsiveBgPosition?: KvrResponsivePosition = inCorner;
  @Input() flexDirection = 'column';
  @Input() centerAlign = 'vertical';
  /** As tall as the window. */
  @Input({ transform: booleanAttribute }) fullHeight = false;
  /** The picture stays in place while the page scrolls. */
  @Input({ transform: booleanAttribute }) fixedParallax = false;
  // In pixels.
  @Input() minHeight?: number | string;
  @Input() padding?: number | string;
  @Input() bottomOffset: number | string = '0';

  protected get rootClasses(): string {
    const { flexDirection, fixedParallax, centerAlign } = this;
    const kind = fixedParallax ? 'kvr-c-hero--fixed-parallax' : `kvr-u-align-center--${centerAlign} kvr-c-hero--standard`;
    return `kvr-c-hero__flex-direction--${flexDirection} ${kind}`;
  }

  protected get backgroundClasses(): string {
    const { blendMode, backgroundPosition, backgroundColor, fixedParallax, centerAlign } = this;
    return [
      `kvr-c-hero__blend-mode--${blendMode} kvr-c-hero__background-position--${backgroundPosition}`,
      backgroundColor && `kvr-u-color-bg--${backgroundColor}`,
      fixedParallax && `kvr-u-align-center--${centerAlign}`,
    ]
      .filter(Boolean)
      .join(' ');
  }

  protected get pictures(): string {
    return [this.backgroundImage, this.backgroundUrl && cssUrl(this.backgroundUrl)].filter(Boolean).join(',');
  }

  protected get position(): string | null {
    const given = this.responsiveBgPosition;
    if (!given || given === inCorner) return null;
    const { type = '', ...bands } = { ...inCorner, ...given };
    const { x, y } = bands[this.breakpoint()] ?? corner;
    return [x, y].map(value => (typeof value === 'string' ? value : `${value}${type}`)).join(' ');
  }
}
