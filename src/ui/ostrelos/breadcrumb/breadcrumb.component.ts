/*
 * Compares the total width of the section links with the width of their container to decide
 * between a row and a select. New links reset the state in `ngOnChanges` and are measured after
 * the next render, because their elements don't exist before. Later resizes run the same
 * comparison with the width already known. Two subjects hold the outcome, and they change together
 * in `fit`.
 */
import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  Injector,
  Input,
  type OnChanges,
  type QueryList,
  type SimpleChanges,
  viewChild,
  ViewChildren,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { sumBy } from 'es-toolkit';
import { BehaviorSubject, EMPTY, switchMap } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';
import { KvrListItemComponent } from '../list';
import { isCurrent, type KvrNavigationItem, processNavigationItems } from '../navigation-rail';
import type { KvrBreadcrumbItem } from './breadcrumb-nav.component';

/** A trail with the links of its section beside it, which turn into a select where they don't fit. */
@Component({
  selector: 'ostrel-breadcrumb',
  standalone: false,
  templateUrl: './breadcrumb.component.html',
  styleUrl: './breadcrumb.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrBreadcrumbComponent implements OnChanges {
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);

  @Input() data: KvrBreadcrumbItem[] | null | undefined = [];
  @Input() sectionLinkNavigation?: KvrNavigationItem[];
  @Input() defaultPathTarget = '_self';
  @Input() theme = '';
  @Input() bgTheme = '';
  @Input({ transform: booleanAttribute }) wrapperMargin = true;
  /** Draws the trail as a low strip between two lines. */
  @Input({ transform: booleanAttribute }) isSubNav = false;
  @Input({ transform: booleanAttribute }) hideSubNavBorder = false;
  @Input({ transform: booleanAttribute }) isFullWidth = false;
  @Input() sectionListDropdownTitle = '';
  /** Neither this input nor the next has an effect; existing callers still set them. */
  @Input() breadcrumbLabel = '';
  @Input() isActive = false;

  private readonly container = viewChild<ElementRef<HTMLElement>>('container');
  @ViewChildren(KvrListItemComponent, { read: ElementRef }) private readonly items!: QueryList<ElementRef<HTMLElement>>;

  protected _sectionLinkNavigation: KvrNavigationItem[] = [];
  /**
   * Starts as true, while the select is off too, so neither form is announced before the first
   * measurement.
   */
  readonly hideSectionLinks$ = new BehaviorSubject(true);
  readonly showSectionLinksDropdown$ = new BehaviorSubject(false);
  /** The width of all section links in a row, also while the select replaces them; 0 until they are measured. */
  private _sectionLinkListWidth = 0;
  protected sectionLinkListModel?: KvrNavigationItem[];

  constructor() {
    const { resizeObservable$ } = inject(KvrWindowResizeService);
    // The container is a view query, so it may come, go or be replaced. `switchMap` drops the
    // resizes of the earlier element, and `EMPTY` stands for none.
    toObservable(this.container)
      .pipe(
        switchMap(container => (container ? resizesOf(container.nativeElement, resizeObservable$) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.fit());
  }

  /**
   * Resets the measurement only when the links themselves change; a new theme or trail leaves the
   * layout alone. An empty array still passes the check.
   */
  ngOnChanges({ sectionLinkNavigation }: SimpleChanges): void {
    if (!sectionLinkNavigation || !this.sectionLinkNavigation) return;
    this.hideSectionLinks$.next(true);
    this._sectionLinkNavigation = processNavigationItems(this.sectionLinkNavigation);
    const current = this._sectionLinkNavigation.find(link => isCurrent(link, this.router));
    if (current) this.sectionLinkListModel = [current];
    this._sectionLinkListWidth = 0;
    // The injector is passed because lifecycle hooks run outside an injection context, which
    // `afterNextRender` otherwise needs.
    afterNextRender(() => this.fit(), { injector: this.injector });
  }

  protected get classes(): string {
    const { theme, bgTheme } = this;
    return `${theme && `kvr-t-breadcrumb--${theme}`} ${bgTheme && `kvr-t-breadcrumb--bg-${bgTheme}`}`;
  }

  private fit(): void {
    const room = this.container()?.nativeElement.offsetWidth;
    // No container, or one of width 0, says nothing about the room, so the present state stays.
    if (!room) return;
    // `||=` measures only while the width is 0, so resizes reuse the first result. Links of 120,
    // 90 and 110 pixels give 320.
    this._sectionLinkListWidth ||= sumBy([...this.items], item => item.nativeElement.getBoundingClientRect().width);
    // Strictly less: 320 pixels of links in a room of 320 become a select, and in 321 they stay a
    // row.
    const fits = this._sectionLinkListWidth < room;
    this.hideSectionLinks$.next(!fits);
    this.showSectionLinksDropdown$.next(!fits);
  }
}
