import { CdkAccordionItem } from '@angular/cdk/accordion';
import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ContentChild,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { Subject } from 'rxjs';
import { slideHeight } from '~/ui/core';
import { nextSolvanceId, type SolvanceStyleMap, toCssVarMap } from '../styling';
import { SolvanceAccordionItemToggleDirective } from './accordion-parts.directive';
import { SOLVANCE_ACCORDION, type SolvanceAccordionComponent } from './accordion.component';

/** A header that shows and hides the content under it. */
@Component({
  selector: 'solvance-accordion-item',
  standalone: false,
  templateUrl: './accordion-item.component.html',
  styleUrl: './accordion.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_ACCORDION, useValue: undefined }],
  host: {
    class: 'solvance-accordion-item',
    '[class.solvance-accordion-item--bordered]': 'border',
    '[class.solvance-accordion-item--disabled]': 'disabled',
    '[class.solvance-accordion-item--expanded]': 'expanded',
    '[class.solvance-accordion-item--collapsed]': '!expanded',
  },
})
export class SolvanceAccordionItemComponent extends CdkAccordionItem implements OnChanges, OnDestroy {
  override accordion = inject(SOLVANCE_ACCORDION, { optional: true, skipSelf: true }) as SolvanceAccordionComponent;

  @Input() border: unknown = true;
  @Input() toggleSize = 'small-4';
  @Input() toggleColor = 'on-surface';
  @Input() borderColor = 'border';
  @Input() expandedBorderColor = 'primary';
  @Input() headerColor = 'surface';
  @Input() expandedHeaderColor = 'surface';
  @Input() contentColor = 'surface';
  @Input({ transform: booleanAttribute }) hideToggle = false;
  @Input() togglePosition?: 'before' | 'after';

  /** The slide animation has ended. */
  @Output() readonly afterExpand = new EventEmitter<void>();
  @Output() readonly afterCollapse = new EventEmitter<void>();

  @ContentChild(SolvanceAccordionItemToggleDirective, { static: true })
  readonly customToggle?: SolvanceAccordionItemToggleDirective;
  // Undefined until the first rendering, so that an item that starts open is not animated.
  @ViewChild('content') private readonly content?: ElementRef<HTMLElement>;

  readonly headerId = nextSolvanceId('solvance-accordion-item-header');
  readonly inputChanges = new Subject<void>();

  constructor() {
    super();
    this.expandedChange.subscribe(() => this.slide());
  }

  ngOnChanges(): void {
    this.inputChanges.next();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.inputChanges.complete();
  }

  /** Works for a disabled item, too: only the header ignores clicks on it. */
  override toggle(): void {
    this.expanded = !this.expanded;
  }

  get toggleHidden(): boolean {
    return this.hideToggle || !!this.accordion?.hideToggle;
  }

  get toggleSide(): 'before' | 'after' | undefined {
    return this.togglePosition || this.accordion?.togglePosition;
  }

  protected get containerStyles(): SolvanceStyleMap {
    return toCssVarMap({
      borderBottomColor: this.borderColor,
      borderTopColor: this.expanded ? this.expandedBorderColor : this.borderColor,
    });
  }

  protected get headerStyles(): SolvanceStyleMap {
    const color = this.expanded ? this.expandedHeaderColor : this.headerColor;
    return toCssVarMap({ background: color, color: `on-${color}` });
  }

  protected get contentStyles(): SolvanceStyleMap {
    const folded = this.expanded ? {} : { height: '0px', visibility: 'hidden' };
    return { ...toCssVarMap({ background: this.contentColor, color: `on-${this.contentColor}` }), ...folded };
  }

  private slide(): void {
    if (!this.content) return;
    const slide = slideHeight(this.content.nativeElement, this.expanded, {
      duration: 225,
      easing: 'cubic-bezier(0.4, 0, 0.2, 1)',
    });
    const done = this.expanded ? this.afterExpand : this.afterCollapse;
    slide.addEventListener('finish', () => done.emit());
  }
}
