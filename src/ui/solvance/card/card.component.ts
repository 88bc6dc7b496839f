/*
 * Turns the inputs of a card into style maps, one for each of its three sections. `ngOnChanges`
 * first settles the paddings into one field per side; the style methods then combine `box` for
 * spacing and `paint` for colours, and add what is special to their section. The queries for the
 * part components tell which sections have projected content. Most inputs are names of design
 * tokens, which end up as CSS variables.
 */
import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  contentChildren,
  Input,
  type OnChanges,
  type SimpleChanges,
  ViewEncapsulation,
} from '@angular/core';
import { cssUrl } from '~/util';
import { shadowClass, type SolvanceStyleMap, toCssVarMap } from '../styling';
import { SolvanceCardContentComponent, SolvanceCardFooterComponent, SolvanceCardHeaderComponent } from './card-parts.component';

/**
 * The section names are also the prefixes of the inputs. `as const` keeps them literal, so that a
 * key such as `${section}Padding` is checked against the fields of the class.
 */
const sections = ['header', 'content', 'footer'] as const;
type Section = (typeof sections)[number];

/** A box of up to three stacked sections, each drawn only when there is something to put into it. */
@Component({
  selector: 'solvance-card',
  standalone: false,
  templateUrl: './card.component.html',
  styleUrl: './card.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCardComponent implements OnChanges {
  /** Shadow level "1", "2" or "3"; any other is none. */
  @Input() elevation: string | number = '1';
  @Input({ transform: booleanAttribute }) hover = true;
  /** The colour of all three sections, in place of their own. */
  @Input() color?: string;

  /**
   * The general padding is never read for the styles: it works only through `ngOnChanges`, which
   * copies it to the sides. The same holds for content and footer.
   */
  @Input() headerPadding = 'small-5';
  @Input() headerPaddingTop = 'small-5';
  @Input() headerPaddingRight = 'small-5';
  @Input() headerPaddingBottom = 'small-5';
  @Input() headerPaddingLeft = 'small-5';
  @Input() headerMinHeight = 'medium';
  @Input() headerColor = 'surface';
  @Input() headerBgUrl?: string;
  @Input() headerBgSize = 'cover';
  @Input() headerBgRepeat = 'no-repeat';
  @Input() headerBgPosition = 'center center';
  @Input() borderTopWidth?: string;
  @Input() borderTopStyle?: string;
  @Input() borderTopColor?: string;

  @Input() contentPadding = 'small-5';
  @Input() contentPaddingTop = 'small-5';
  @Input() contentPaddingRight = 'small-5';
  @Input() contentPaddingBottom = 'small-5';
  @Input() contentPaddingLeft = 'small-5';
  @Input() contentMinHeight = 'huge';
  @Input() contentColor = 'surface';
  @Input({ transform: booleanAttribute }) reverseContentColor = false;
  @Input() contentBgUrl?: string;
  @Input() contentBgSize = 'cover';
  @Input() contentBgRepeat = 'no-repeat';
  @Input() contentBgPosition = 'center center';

  @Input() footerPadding = 'small-5';
  @Input() footerPaddingTop = 'small-5';
  @Input() footerPaddingRight = 'small-5';
  @Input() footerPaddingBottom = 'small-5';
  @Input() footerPaddingLeft = 'small-5';
  @Input() footerMinHeight = 'small';
  @Input() footerColor = 'surface';

  protected readonly headers = contentChildren(SolvanceCardHeaderComponent, { descendants: true });
  protected readonly contents = contentChildren(SolvanceCardContentComponent, { descendants: true });
  protected readonly footers = contentChildren(SolvanceCardFooterComponent, { descendants: true });

  /**
   * A section's padding is one value for all sides or one for a single side. The input that changed last wins; if both change at
   * once, the one for the single side.
   */
  ngOnChanges(changes: SimpleChanges): void {
    for (const section of sections) {
      for (const side of ['Top', 'Right', 'Bottom', 'Left'] as const) {
        // `changes` holds only the inputs that changed in this round. The fallback looks at
        // whether the side has an entry, not at its value. With general "medium" and top "small"
        // set together, top becomes "small" and the rest "medium"; a later change of the general
        // one to "large" alone overwrites all four.
        const change = changes[`${section}Padding${side}`] ?? changes[`${section}Padding`];
        if (change) this[`${section}Padding${side}`] = change.currentValue;
      }
    }
  }

  protected get shadow(): string {
    return shadowClass('solvance-card', this.elevation);
  }

  /**
   * An empty width or colour falls back to a token as a missing one does. The border style stays
   * outside `toCssVarMap`, since it is a CSS keyword and not the name of a token.
   */
  protected _setCardHeaderStyles(): SolvanceStyleMap {
    return {
      ...toCssVarMap({
        borderTopWidth: this.borderTopWidth || 'zero',
        borderTopColor: this.borderTopColor || 'system-transparent',
      }),
      borderTopStyle: this.borderTopStyle || 'none',
      ...this.box('header'),
      ...this.paint('header', this.headerBgUrl),
      backgroundSize: this.headerBgSize,
      backgroundPosition: this.headerBgPosition,
      backgroundRepeat: this.headerBgRepeat,
    };
  }

  protected _setCardContentStyles(): SolvanceStyleMap {
    return {
      ...this.box('content'),
      ...this.paint('content', this.contentBgUrl, this.reverseContentColor),
      backgroundSize: this.contentBgSize,
      backgroundPosition: this.contentBgPosition,
      backgroundRepeat: this.contentBgRepeat,
    };
  }

  /**
   * Without a picture, the footer's image is either its gradient or none, so it needs no size,
   * position or repeat.
   */
  protected _setCardFooterStyles(): SolvanceStyleMap {
    return { ...this.box('footer'), ...this.paint('footer') };
  }

  /**
   * Builds the field names from the section, so each section must have all five inputs. For
   * "header" the top padding "small-5" becomes `var(--small-5)`.
   */
  private box(section: Section): SolvanceStyleMap {
    return toCssVarMap({
      paddingTop: this[`${section}PaddingTop`],
      paddingRight: this[`${section}PaddingRight`],
      paddingBottom: this[`${section}PaddingBottom`],
      paddingLeft: this[`${section}PaddingLeft`],
      minHeight: this[`${section}MinHeight`],
    });
  }

  /**
   * Picks text and ground as a pair: "primary" gives the ground `var(--primary)` and the text
   * `var(--on-primary)`, and `reverse` swaps the two. An empty `color` counts as unset, so the
   * section's own colour applies.
   */
  private paint(section: Section, picture?: string, reverse = false): SolvanceStyleMap {
    const color = this.color || this[`${section}Color`];
    const [ground, text] = reverse ? [`var(--on-${color})`, `var(--${color})`] : [`var(--${color})`, `var(--on-${color})`];
    // Recognised by name, since CSS accepts a gradient as an image but not as a colour. The null
    // then removes a background colour set earlier. A picture takes the place of the gradient,
    // while the text keeps the gradient's matching colour.
    const gradient = color.includes('gradient');
    return {
      color: text,
      backgroundColor: gradient ? null : ground,
      backgroundImage: picture ? cssUrl(picture) : gradient ? ground : 'none',
    };
  }
}
