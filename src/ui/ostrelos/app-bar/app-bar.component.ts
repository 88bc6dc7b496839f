import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  numberAttribute,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import type { KvrBreadcrumbItem } from '../breadcrumb';

export interface KvrAppBarAction {
  icon: string;
  /** The accessible name of the action's button, which `onActionClick` emits, too. */
  alt: string;
  callback?: () => void;
}

/** A page that scrolls by itself. Once scrolled, it shows a bar at the bottom with the ways back and the page's actions. */
@Component({
  selector: 'ostrel-app-bar',
  standalone: false,
  templateUrl: './app-bar.component.html',
  styleUrl: './app-bar.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAppBarComponent {
  private readonly changes = inject(ChangeDetectorRef);

  /** Shows no bar, only the page. */
  @Input({ transform: booleanAttribute }) disable = false;
  @Input({ transform: booleanAttribute }) disableBackToTop = false;
  /** The bar shows once the page is scrolled further than this, in pixels. */
  @Input({ transform: numberAttribute }) scrollAmount = 100;
  @Input() actions: KvrAppBarAction[] = [];
  /** The id of an element in the page, to which a search button leads. */
  @Input() searchScrollTo = '';
  @Input({ transform: booleanAttribute }) enableBackButton = false;
  /** Takes the place of the back button and the title. */
  @Input() breadcrumbData: KvrBreadcrumbItem[] | null | undefined = [];
  /** The height of other fixed elements above or below the page, in pixels. */
  @Input({ transform: numberAttribute }) fixedElementsHeight = 0;
  @Input() pageTitle?: string;

  @Output() readonly onActionClick = new EventEmitter<string>();
  @Output() readonly onBackClick = new EventEmitter<void>();

  @ViewChild('content', { static: true }) private readonly content!: ElementRef<HTMLElement>;
  @ViewChild('bar') private readonly bar?: ElementRef<HTMLElement>;

  protected _scrolledBeyond = false;
  private _appBarHeight = '0px';

  constructor() {
    const destroyed = inject(DestroyRef);
    // `afterNextRender` runs outside Angular's zone: few scroll events need change detection.
    afterNextRender(() => {
      fromEvent(this.content.nativeElement, 'scroll')
        .pipe(takeUntilDestroyed(destroyed))
        .subscribe(() => this.followScroll());
    });
  }

  protected get height(): string {
    const bar = this._scrolledBeyond ? ` - ${this._appBarHeight}` : '';
    return `calc(100vh${bar} - ${this.fixedElementsHeight}px)`;
  }

  /** The bar has room for two actions; the others go to its menu. */
  protected get buttons(): KvrAppBarAction[] {
    return this.actions?.slice(0, 2) ?? [];
  }

  protected get menu(): KvrAppBarAction[] {
    return this.actions?.slice(2) ?? [];
  }

  protected choose({ alt, callback }: KvrAppBarAction): void {
    callback?.();
    this.onActionClick.emit(alt);
  }

  protected backToTop(): void {
    this.content.nativeElement.scrollTo({ top: 0, left: 0, behavior: 'smooth' });
  }

  protected search(): void {
    const target = this.content.nativeElement.querySelector(`#${CSS.escape(this.searchScrollTo)}`);
    target?.scrollIntoView({ behavior: 'smooth', block: 'start', inline: 'nearest' });
  }

  private followScroll(): void {
    const beyond = this.content.nativeElement.scrollTop > this.scrollAmount;
    if (beyond === this._scrolledBeyond) return;
    this._scrolledBeyond = beyond;
    this._appBarHeight = this.bar ? getComputedStyle(this.bar.nativeElement).height : '0px';
    this.changes.markForCheck();
  }
}
