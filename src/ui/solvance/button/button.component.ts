import {
  type AfterContentChecked,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  type ElementRef,
  forwardRef,
  inject,
  Input,
  type OnDestroy,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import {
  buttonColorVar,
  type ColorState,
  SOLVANCE_BUTTON_CIRCLE_SIZES,
  SOLVANCE_BUTTON_SIZES,
  SOLVANCE_CONFIG,
  SOLVANCE_SIZEABLE,
  SolvanceButtonVariant,
  SolvanceSize,
  type SolvanceSizeable,
  toCssVarMap,
} from '../styling';

type Styles = Record<string, string>;

/** The type and the padding of a button's wrapper. */
const sizeClasses: Record<SolvanceSize, string> = {
  xsmall: 'solvance-typography-button-3 solvance-padding-x-s8 solvance-padding-y-s4',
  small: 'solvance-typography-button-2 solvance-padding-x-s16 solvance-padding-y-s4',
  medium: 'solvance-typography-button-2 solvance-padding-x-s16 solvance-padding-y-s8',
  large: 'solvance-typography-button-1 solvance-padding-x-s24 solvance-padding-y-s12',
  xlarge: 'solvance-typography-button-1 solvance-padding-x-s32 solvance-padding-y-s16',
};

/** A key for each side: the shorthand would not override the two sides that the size table sets. */
const noPadding: Styles = { paddingTop: '0', paddingRight: '0', paddingBottom: '0', paddingLeft: '0' };

/** Turns a native link or button into the design system's. Clicks stay the element's own. */
@Component({
  selector: 'a[solvance-button], button[solvance-button], input[solvance-button]',
  standalone: false,
  templateUrl: './button.component.html',
  styleUrl: './button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_SIZEABLE, useExisting: forwardRef(() => SolvanceButtonComponent) }],
  host: {
    class: 'solvance-button',
    '[class.solvance-button--expand]': 'expand',
    '[class.solvance-button--disabled]': 'disabled',
    '[class.solvance-button--icon-only]': '!label.nativeElement.hasChildNodes()',
    '[class.solvance-button--circle]': 'isCircle',
    '[attr.disabled]': 'disabled ? "" : null',
    '(mouseenter)': '_hover = true',
    '(mouseleave)': '_hover = false',
    '(mousedown)': 'press()',
    '(focus)': '_focus = true',
    '(blur)': '_focus = false',
  },
})
export class SolvanceButtonComponent implements SolvanceSizeable, AfterContentChecked, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly brandingV3 = inject(SOLVANCE_CONFIG, { optional: true })?.brandingV3 ?? false;

  @Input() color = 'primary';
  /** Without a variant, the button has no colours of its own. */
  @Input() variant?: SolvanceButtonVariant | `${SolvanceButtonVariant}`;
  /** Shows the colour's quiet form while the button is neither pointed at, focused nor pressed. */
  @Input() rest = false;
  @Input() expand = false;
  @Input({ transform: booleanAttribute }) disabled = false;
  @Input() icon?: string;
  @Input() iconPosition: 'left' | 'right' = 'left';
  @Input() iconSheet = 'system';
  /** Takes precedence over `iconSheet`. */
  @Input() iconCollection?: string;

  @ViewChild('buttonContainer', { static: true }) protected readonly label!: ElementRef<HTMLElement>;
  protected hasText = false;
  protected _hover = false;
  protected _active = false;
  protected _focus = false;
  protected _sizeData: Styles = {};
  protected _circleSize: Styles = {};
  protected _iconSize = '';
  protected sizeClasses = '';

  constructor() {
    this.setSize();
  }

  setSize(size: SolvanceSize | `${SolvanceSize}` = SolvanceSize.medium): void {
    this._sizeData = this.brandingV3 ? {} : toCssVarMap(SOLVANCE_BUTTON_SIZES[size]);
    this._circleSize = toCssVarMap(SOLVANCE_BUTTON_CIRCLE_SIZES[size]);
    this._iconSize = size === 'large' || size === 'xlarge' ? 'small-5' : 'small-4';
    this.sizeClasses = sizeClasses[size] ?? '';
    this.changes.markForCheck();
  }

  /** The label is projected content, and often changes later without any input, as when its translation arrives. */
  ngAfterContentChecked(): void {
    const hasText = !!this.label.nativeElement.textContent?.trim();
    if (hasText === this.hasText) return;
    this.hasText = hasText;
    this.changes.markForCheck();
  }

  ngOnDestroy(): void {
    window.removeEventListener('mouseup', this.release);
  }

  protected get isCircle(): boolean {
    return this.variant === 'circle' || this.variant === 'circle-reverse';
  }

  // The mouse may be released anywhere. Each button listens only while pressed, or every click would check all buttons.
  protected press(): void {
    this._active = true;
    window.addEventListener('mouseup', this.release, { once: true });
  }

  private readonly release = (): void => {
    this._active = false;
    this.changes.markForCheck();
  };

  private get state(): ColorState | undefined {
    if (this.disabled) return 'disabled';
    if (this._active) return 'active';
    if (this._focus) return 'focus';
    return this._hover ? 'hover' : undefined;
  }

  protected get stateStyles(): Styles {
    const { state } = this;
    const faded = this.brandingV3 && state === 'disabled' && !this.isCircle;
    const painted = faded ? undefined : state;
    const reverse = !!this.variant?.endsWith('-reverse');
    const fill = buttonColorVar(this.color, painted, false, reverse, this.rest);
    const text = buttonColorVar(this.color, painted, false, !reverse);

    const look = {
      ...this._sizeData,
      ...(this.brandingV3 && { borderRadius: '4px' }),
      ...(faded && { opacity: '0.4' }),
    };
    const ring: Styles = state === 'focus' ? { boxShadow: `0 0 0 2px ${buttonColorVar(this.color, state, true)}` } : {};

    switch (this.variant) {
      case 'outline':
      case 'outline-reverse':
        if (!state) {
          return { ...look, background: 'var(--system-transparent)', color: fill, boxShadow: `inset 0 0 0 2px ${fill}` };
        }
        return { ...look, background: fill, color: text, ...ring };
      case 'basic':
      case 'basic-reverse':
        return { ...look, background: fill, color: text, ...ring };
      case 'text':
      case 'text-reverse':
        return { ...look, ...(!this.brandingV3 && noPadding), color: fill, border: 'none', ...ring };
      case 'circle':
      case 'circle-reverse':
        return { ...this._circleSize, background: fill, color: text, border: 'none', ...ring };
      default:
        return {};
    }
  }
}
