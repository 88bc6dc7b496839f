import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectorRef,
  DestroyRef,
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  Output,
  type SimpleChanges,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { startWith } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';
import { isCurrent, type KvrNavigationItem, processNavigationItems } from './navigation-item';

/** Shows or hides a rail's panel on every route. */
export enum KvrNavForceState {
  Show = 'show',
  Hide = 'hide',
}

/** What all navigation rails do: a narrow panel of links beside the page, which expands and shows on the links' routes only. */
@Directive()
export abstract class KvrRailDirective implements OnChanges {
  protected readonly changes = inject(ChangeDetectorRef);
  protected readonly router = inject(Router);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The prefix of all class names. */
  protected abstract readonly block: string;
  /** The elements that may stand above the rail and reduce its height. */
  protected readonly headers: string[] = ['ostrel-header'];

  @Input() topNavigation?: KvrNavigationItem[];
  @Input() bottomNavigation?: KvrNavigationItem[];
  @Input() forceState?: `${KvrNavForceState}`;
  @Input() defaultPathTarget = '_self';
  @Input() menuTitle = 'Menu';
  /** Has no effect; existing callers still set it. */
  @Input() forceHide = false;

  /** Expands or collapses the panel without emitting `navOpen` or `navClose`. */
  @Input({ transform: booleanAttribute })
  get sideNavExpanded(): boolean {
    return this._expanded;
  }
  set sideNavExpanded(expanded: boolean) {
    this._expanded = expanded;
  }

  @Output() readonly navOpen = new EventEmitter<void>();
  @Output() readonly navClose = new EventEmitter<void>();

  _expanded = false;
  protected _headerHeight = 0;
  protected _topNavigation: KvrNavigationItem[] = [];
  protected _bottomNavigation: KvrNavigationItem[] = [];

  constructor() {
    const { resizeObservable$ } = inject(KvrWindowResizeService);
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      resizesOf(this.header ?? this.element, resizeObservable$)
        .pipe(startWith(undefined), takeUntilDestroyed(destroyed))
        .subscribe(() => {
          this.measure();
          this.changes.markForCheck();
        });
    });
  }

  ngOnChanges({ topNavigation, bottomNavigation, forceState }: SimpleChanges): void {
    if (topNavigation || bottomNavigation || forceState) this.process();
  }

  open(): void {
    if (!this._expanded) this.toggle();
  }

  close(): void {
    if (this._expanded) this.toggle();
  }

  toggle(): void {
    this._expanded = !this._expanded;
    (this._expanded ? this.navOpen : this.navClose).emit();
    this.changes.markForCheck();
  }

  protected get _active(): boolean {
    if (this.forceState === 'show' || this.forceState === 'hide') return this.forceState === 'show';
    return [...this._topNavigation, ...this._bottomNavigation].some(item => isCurrent(item, this.router));
  }

  protected get stateClasses(): string {
    const states = [this._expanded ? 'expanded' : 'collapsed', this._active ? 'active-route' : 'inactive-route'];
    return [...states, ...this.ownStates].map(state => `${this.block}--${state}`).join(' ');
  }

  protected get ownStates(): string[] {
    return [];
  }

  protected get height(): string {
    return `calc(100vh - ${this._headerHeight}px)`;
  }

  /** A list that the host sets to undefined leaves its entries in the rail. */
  protected process(): void {
    if (this.topNavigation) this._topNavigation = processNavigationItems(this.topNavigation);
    if (this.bottomNavigation) this._bottomNavigation = processNavigationItems(this.bottomNavigation);
  }

  protected measure(): void {
    this._headerHeight = this.header?.getBoundingClientRect().height ?? 0;
  }

  private get header(): Element | null | undefined {
    const surroundings = this.element.parentElement;
    return this.headers.map(name => surroundings?.querySelector(name)).find(found => found);
  }
}
