import {
  type AfterContentChecked,
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectorRef,
  ContentChild,
  contentChildren,
  Directive,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  NgZone,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  Output,
  type QueryList,
  signal,
  type SimpleChanges,
  TemplateRef,
  ViewChild,
  ViewChildren,
} from '@angular/core';
import { animationFrameScheduler, auditTime, EMPTY, type Observable, startWith, Subscription, switchMap } from 'rxjs';
import { moveFocus } from '../focus';
import { resizesOf } from '../window-events';
import { fittingCount } from './fitting-count';

export type TabGuard = (index: number) => unknown;

/** One tab of a group: the template of its label, and its content, which is in the page only while the tab is shown. */
@Directive()
export abstract class TabDirective implements OnDestroy {
  private readonly group = inject(TabGroupDirective);
  private readonly changes = inject(ChangeDetectorRef);
  private disabled = false;

  /** A label that only informs: it can't be selected. */
  @Input({ transform: booleanAttribute }) isInfo = false;
  @Input() state?: string;
  @ContentChild(TemplateRef) readonly label?: TemplateRef<unknown>;
  visible = false;

  @Input({ transform: booleanAttribute }) set isDisabled(disabled: boolean) {
    this.disabled = disabled;
    this.group.selectTab();
  }
  get isDisabled(): boolean {
    return this.disabled;
  }

  show(): void {
    this.visible = true;
    this.changes.detectChanges();
  }

  hide(): void {
    this.visible = false;
    this.changes.markForCheck();
  }

  ngOnDestroy(): void {
    this.group.dropTab(this);
  }
}

/**
 * What the tab groups of both component sets do: show one tab at a time, if the guards agree, and keep the labels that do
 * not fit their row for a menu. A set draws the row as `#row`, and copies of the labels and of the menu's button, all in
 * one line, as `#labelCopy` and `#moreCopy`.
 */
@Directive()
export abstract class TabGroupDirective implements OnInit, OnChanges, AfterContentChecked, AfterViewInit, OnDestroy {
  protected readonly changes = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  protected abstract readonly resizes: Observable<unknown>;

  /** The guards that are asked before every change of the tab, in this order. */
  @Input() tabSwitch?: TabGuard;
  @Input() onTabSwitch?: TabGuard;
  @Input({ transform: booleanAttribute }) handleOverflow = false;
  @Input() overflowDropdownMaxHeight: string | number = '350';
  @Input() moreLabel = 'more';
  @Input({ transform: booleanAttribute }) useSideScroll = false;
  @Input() tabWidth: number | string = 'auto';
  @Input() tabBackground = '';
  @Input({ transform: booleanAttribute }) isEqualWidth = false;
  @Input({ transform: booleanAttribute }) hasIcons = false;
  @Input({ transform: booleanAttribute }) condensed = false;
  @Input({ transform: booleanAttribute }) pagerTabs = false;
  @Input({ transform: booleanAttribute }) borderBottom = true;
  @Input() tabHeaderPadding?: string;
  @Input() tabHeaderMargin?: string;
  @Input() tabContentPadding?: string;
  @Input() tabContentMargin?: string;
  @Input() theme = '';
  @Input() activeTheme = '';
  @Input() borderTheme = '';
  @Input() activeBorderTheme = '';
  @Input() type = '';

  @Output() readonly onChange = new EventEmitter<true>();
  @Output() readonly selectedIndexChange = new EventEmitter<number>();

  readonly tabs = contentChildren(TabDirective);
  activeTabIndex = 0;
  /** A signal: the first tab is shown while its owner is being rendered, which would not draw the mark of the tab otherwise. */
  private readonly shown = signal<TabDirective | undefined>(undefined);

  @ViewChild('row') private readonly row?: ElementRef<HTMLElement>;
  @ViewChild('moreCopy') private readonly moreCopy?: ElementRef<HTMLElement>;
  @ViewChildren('labelCopy') private readonly labelCopies!: QueryList<ElementRef<HTMLElement>>;
  /** How many labels the row has room for. Until they are measured, all. */
  protected fitting = Infinity;

  private ready = false;
  private measuring = Subscription.EMPTY;
  private reselecting?: ReturnType<typeof setTimeout>;
  /** The last index from the owner, and the tab that stood there. */
  private wanted?: { index: number; tab?: TabDirective };

  @Input() set selectedIndex(index: number) {
    if (this.ready) {
      this.wanted = { index, tab: this.tabs()[index] };
      this.selectTab(index);
    } else this.activeTabIndex = index;
  }
  get selectedIndex(): number {
    return this.activeTabIndex;
  }

  protected get activeTab(): TabDirective | undefined {
    return this.shown();
  }

  /** In pixels. */
  protected get labelWidth(): number | string | null {
    return this.tabWidth === 'auto' ? null : this.tabWidth;
  }

  /** The one label that the Tab key reaches; arrow keys lead on from there. */
  protected get reachable(): number {
    return this.activeTab && this.activeTabIndex < this.fitting ? this.activeTabIndex : 0;
  }

  get showMenu(): boolean {
    return this.handleOverflow && this.fitting < this.tabs().length;
  }

  ngOnInit(): void {
    if (this.type) {
      console.warn(`${this.type} is not an acceptable input. Type input is no longer used in tabs component as of 0.5.9`);
    }
  }

  ngOnChanges({ handleOverflow }: SimpleChanges): void {
    if (handleOverflow && this.ready) this.measure();
  }

  ngAfterContentChecked(): void {
    const { wanted } = this;
    this.wanted = undefined;
    // The owner has changed its tabs at the same time. Waits, since this rendering has already drawn the tab to hide.
    if (wanted && wanted.tab !== this.tabs()[wanted.index]) queueMicrotask(() => this.selectTab(wanted.index));
  }

  ngAfterViewInit(): void {
    this.ready = true;
    this.measure();
    this.selectTab();
  }

  ngOnDestroy(): void {
    this.ready = false;
    this.measuring.unsubscribe();
    clearTimeout(this.reselecting);
  }

  selectTab(index = this.wanted?.index ?? this.activeTabIndex): void {
    if (!this.ready) return;
    this.changes.markForCheck();
    if ((this.tabSwitch && !this.tabSwitch(index)) || (this.onTabSwitch && !this.onTabSwitch(index))) return;
    const tab = this.tabs()[index];
    if (!tab || tab.isDisabled || tab.isInfo) return;

    this.activeTab?.hide();
    this.activeTabIndex = index;
    this.shown.set(tab);
    tab.show();
    this.onChange.emit(true);
    this.selectedIndexChange.emit(index);
  }

  /** Removes a tab. The list still holds it, so the group waits before it looks up the new index of the shown tab. */
  dropTab(tab: TabDirective): void {
    if (tab === this.activeTab) this.shown.set(undefined);
    clearTimeout(this.reselecting);
    if (!this.ready) return;
    this.reselecting = setTimeout(() => {
      if (this.tabs().length) this.selectTab(this.activeTab ? this.tabs().indexOf(this.activeTab) : 0);
    });
  }

  /** Measures the labels again. Call it when their texts have changed. */
  refresh(): void {
    if (!this.handleOverflow || !this.row || !this.moreCopy) return;
    const edges = this.labelCopies.map(({ nativeElement }) => nativeElement.getBoundingClientRect().right);
    const { right } = this.row.nativeElement.getBoundingClientRect();
    const fitting = fittingCount(edges, right, this.moreCopy.nativeElement.getBoundingClientRect().width);
    if (fitting === this.fitting) return;
    this.fitting = fitting;
    // Sizes are observed outside Angular's zone. Labels rendered there would also handle their clicks outside of it.
    this.zone.run(() => this.changes.detectChanges());
  }

  protected moveFocus(event: KeyboardEvent): void {
    moveFocus(event, [...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')]);
  }

  private measure(): void {
    this.measuring.unsubscribe();
    this.fitting = Infinity;
    if (!this.handleOverflow) return;
    this.measuring = this.labelCopies.changes
      .pipe(
        startWith(undefined),
        // Observes the copies: their line is as wide as the row, and each copy as its label, which changes when a font loads.
        switchMap(() => (this.moreCopy ? resizesOf(this.moreCopy.nativeElement.parentElement!, this.resizes) : EMPTY)),
        auditTime(0, animationFrameScheduler),
      )
      .subscribe(() => this.refresh());
  }
}
