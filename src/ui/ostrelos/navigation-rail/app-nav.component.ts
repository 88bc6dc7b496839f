import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  type SimpleChanges,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { BehaviorSubject, filter } from 'rxjs';
import { isCurrent, type KvrNavigationItem, processNavigationItems } from './navigation-item';
import { KvrRailDirective } from './rail.directive';
import { expandItem, markAncestors, openTiers } from './tiers';

/** A title of more than three words or 50 characters, cut short. */
export function shortenTitle(title: string): string {
  if (title.length > 50) return `${title.slice(0, 50)}...`;
  const words = title.split(' ');
  return words.length > 3 ? `${words.slice(0, 3).join(' ')}...` : title;
}

/** An app's main sections beside its pages, above them, or as a tree whose groups open and close. */
@Component({
  selector: 'ostrel-app-nav',
  standalone: false,
  templateUrl: './app-nav.component.html',
  styleUrl: './app-nav.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAppNavComponent extends KvrRailDirective {
  protected readonly block = 'kvr-c-app-nav';
  protected override readonly headers = ['ostrel-header', 'ostrel-header2'];

  @Input() sectionLinkNavigation?: KvrNavigationItem[];
  @Input({ transform: booleanAttribute }) verticalNavigation = true;
  @Input() sectionTitle = '';
  /** Shows the names of the collapsed rail's icons as tooltips. */
  @Input({ transform: booleanAttribute }) iconTooltips = false;
  @Input() iconTooltipSize = '';
  @Input({ transform: booleanAttribute }) tierMode = false;
  @Input({ transform: booleanAttribute }) tierModeExpanded = true;
  @Input({ transform: booleanAttribute }) tierModeHeaderBorder = true;
  /** In pixels, while the panel is expanded; so is the height. */
  @Input() tierModeHeaderPadding?: number;
  @Input() tierModeHeaderHeight?: number;
  @Input({ transform: booleanAttribute }) showLeftArrow = true;
  @Input() leftArrowIcon = 'keyboard_arrow_left';
  @Input() backLinkLabel?: string;
  @Input() backLinkIcon?: string;
  @Input() timeStamp?: string;
  @Input() dateStamp?: string;
  /** Entries on a deeper level than this one count as nested. */
  @Input() setBaseLevel: string | number = '0';
  /** Hides the rail, and leaves the whole width to the page. */
  @Input({ transform: booleanAttribute }) hidden = false;
  /** A click on the page closes the panel. */
  @Input({ transform: booleanAttribute }) closeOffNavClick = false;
  @Input() theme?: string;
  /** Has no effect; existing callers still set it. */
  @Input() settingsIcon = true;

  @Output() readonly backAction = new EventEmitter<Event>();
  @Output() readonly itemToggled = new EventEmitter<{ index: number }>();
  // The rail never emits this; existing callers still bind it.
  @Output() readonly settingsClick = new EventEmitter<unknown>();

  @ViewChild('titleBar') private readonly titleBar?: ElementRef<HTMLElement>;

  /** The total height of the bars above the page, in pixels. */
  readonly fixedHeights = new BehaviorSubject(0);
  protected _sectionLinkNavigation: KvrNavigationItem[] = [];
  protected readonly _levelSpacing = 50;

  constructor() {
    super();
    afterNextRender(() => (this.tierMode && this.tierModeExpanded ? this.open() : undefined));
    inject(Router)
      .events.pipe(
        filter(event => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (!this.tierMode) return;
        markAncestors(this._topNavigation, this._activeNode);
        this.changes.markForCheck();
      });
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    const { sectionLinkNavigation, tierMode, tierModeExpanded } = changes;
    if (sectionLinkNavigation || (tierMode && !tierMode.firstChange)) this.process();
    // The first time, the constructor opens the panel after the first rendering.
    if (this.tierMode && tierModeExpanded && !tierModeExpanded.firstChange) this.followTierMode();
  }

  /** Opens or closes the group at a position of the top list. */
  toggleItem(index: number): void {
    expandItem(this._topNavigation, index, !this._topNavigation[index].expanded);
    this.itemToggled.emit({ index });
    this.changes.markForCheck();
  }

  protected override get ownStates(): string[] {
    const { verticalNavigation, tierMode, hidden } = this;
    return [verticalNavigation ? 'vertical' : 'horizontal', ...(tierMode ? ['tier-mode'] : []), ...(hidden ? ['hidden'] : [])];
  }

  protected get themeClass(): string {
    return this.theme ? ` kvr-t-app-nav--${this.theme}` : '';
  }

  protected get shortTitle(): string {
    return shortenTitle(this.sectionTitle);
  }

  protected isNested({ level }: KvrNavigationItem): boolean {
    return Number(level ?? 0) > Number(this.setBaseLevel);
  }

  protected override process(): void {
    super.process();
    if (this.sectionLinkNavigation) this._sectionLinkNavigation = processNavigationItems(this.sectionLinkNavigation);
    if (this.tierMode) openTiers(this._topNavigation, this._activeNode);
  }

  protected override measure(): void {
    super.measure();
    this.fixedHeights.next(this._headerHeight + (this.titleBar?.nativeElement.offsetHeight ?? 0));
  }

  /** The last entry whose path is exactly the current route. */
  private get _activeNode(): KvrNavigationItem | undefined {
    const items = [...this._topNavigation, ...this._bottomNavigation].reverse();
    return items.find(item => isCurrent({ ...item, exact: true }, this.router));
  }

  private followTierMode(): void {
    if (this.tierModeExpanded) this.open();
    else this.close();
  }
}
