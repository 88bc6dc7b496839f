/*
 * Draws a dialog with an optional header, action buttons and an edit mode, on top of a base
 * directive that handles opening and closing. Getters work out classes, look and actions from the
 * inputs whenever they are read. Actions go out as events, and the caller answers by changing
 * inputs. `opened` starts to measure the titles for cut-off text, and `reset` ends that and clears
 * the state of one opening.
 */
import {
  afterNextRender,
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  inject,
  Injector,
  Input,
  type OnInit,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { debounceTime, type Subscription } from 'rxjs';
import { ModalDirective, ModalStack } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';
import { KvrOverlayService } from './overlay.service';

export type KvrModalAction = 'print' | 'save' | 'favorite' | 'export';

/**
 * Created once with the module, so all instances of the component share this one stack.
 */
const openModals = new ModalStack('kvr-u-text-overflow--hidden');

/** A dialog above the page: open it from a template with `open()`, or around any component with `KvrModalService`. */
@Component({
  selector: 'ostrel-modal',
  standalone: false,
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalComponent extends ModalDirective implements OnInit {
  protected readonly stack = openModals;
  protected readonly overlay = inject(KvrOverlayService);
  /**
   * Kept for `opened`, which runs outside an injection context, where `afterNextRender` must be
   * given an injector.
   */
  private readonly injector = inject(Injector);
  private readonly resizes = inject(KvrWindowResizeService);

  @Input() size = 'md';
  /** A class for the dialog, by which callers style one. */
  @Input() alternateModalClass?: string;
  /** Without it, an icon in a circle and `alternativeTitle` stand at the top. */
  @Input() showHeader = true;
  @Input() alternativeTitle?: string;
  @Input() iconType = '';
  @Input() iconSize = 'xxxlg';
  @Input() iconCircleSize = 'xxlg';
  @Input() iconCircleTheme = 'accent1';
  @Input() iconCircleBorderTheme = '';
  /** Deprecated: only warns. */
  @Input() modalType?: string;

  /** A second look, with a header of its own and an edit mode. It overrides the five inputs below. */
  @Input() newDesign = false;
  @Input() theme = '';
  @Input() lightHeaderText = false;
  @Input() outerCloseButton = true;
  @Input() themeBorderTop = true;
  @Input() themeHeaderBackground = false;

  @Input() headerTitle?: string;
  @Input() subHeaderTitle?: string;
  @Input() activeActions: readonly KvrModalAction[] = [];
  @Input() isFavorited = false;
  @Input() editModeAllowed = true;
  @Input() hasEditHeader = true;
  @Input() editModeTitle?: string;
  @Input() isSaveDisabled = false;
  @Input() inFullScreen = false;

  @Output() readonly onEditToggle = new EventEmitter<boolean>();
  @Output() readonly onEditSave = new EventEmitter<void>();
  @Output() readonly onActionPrint = new EventEmitter<void>();
  @Output() readonly onActionSave = new EventEmitter<void>();
  @Output() readonly onActionExport = new EventEmitter<void>();
  /** What `isFavorited` should become. */
  @Output() readonly onActionFavorite = new EventEmitter<boolean>();

  inEditMode = false;
  protected isTitleCut = false;
  protected isSubtitleCut = false;
  private resized?: Subscription;

  ngOnInit(): void {
    if (this.modalType) console.warn('modalType has been deprecated. Use theme input instead.');
  }

  /**
   * A dialog that fills its wrapper ignores this click, so a stray one cannot end an edit.
   * Otherwise the base class decides.
   */
  override backdropClose(event: Event): void {
    if (!this.fillsWrapper) super.backdropClose(event);
  }

  toggleEditMode(): void {
    this.setEditMode(!this.inEditMode);
  }

  /**
   * Emits `onEditToggle` with false even if no edit was going on.
   */
  closeEditMode(): void {
    this.setEditMode(false);
  }

  /**
   * Edit mode ends first, so callers hear `onEditToggle` with false before `onEditSave`.
   */
  saveEdits(): void {
    this.closeEditMode();
    this.onEditSave.emit();
  }

  actionPrint(): void {
    this.onActionPrint.emit();
  }

  actionSave(): void {
    this.onActionSave.emit();
  }

  /**
   * Leaves `isFavorited` as it is: the button changes only once the caller feeds the emitted value
   * back through the input.
   */
  actionFavorite(): void {
    this.onActionFavorite.emit(!this.isFavorited);
  }

  actionExport(): void {
    this.onActionExport.emit();
  }

  /**
   * Without the new design the component itself serves as the look, since it has all five fields.
   * Code that needs one of them should read it from here, as the raw input ignores `newDesign`.
   */
  protected get look(): Pick<
    KvrModalComponent,
    'theme' | 'lightHeaderText' | 'outerCloseButton' | 'themeBorderTop' | 'themeHeaderBackground'
  > {
    if (!this.newDesign) return this;
    // Only `theme` still counts here: 'alert' stays 'alert', and the empty default becomes
    // 'secondary'. The other four are fixed, so `[outerCloseButton]="true"` changes nothing.
    return {
      theme: this.theme || 'secondary',
      lightHeaderText: true,
      outerCloseButton: false,
      themeBorderTop: false,
      themeHeaderBackground: true,
    };
  }

  /**
   * Empty and undefined parts drop out. The defaults give `kvr-c-modal kvr-c-modal--md`; the new
   * design puts `kvr-t-modal--secondary` between the two.
   */
  protected get dialogClasses(): string {
    const { theme } = this.look;
    const parts = [
      this.alternateModalClass,
      'kvr-c-modal',
      theme && `kvr-t-modal--${theme}`,
      this.size && `kvr-c-modal--${this.size}`,
    ];
    return parts.filter(Boolean).join(' ');
  }

  protected get circleClasses(): string {
    const border = `kvr-t-circle--border-${this.iconCircleBorderTheme}`;
    return `kvr-c-circle--${this.iconCircleSize} kvr-t-circle--${this.iconCircleTheme} ${border}`;
  }

  /**
   * The order of this array wins over that of `activeActions`: `['favorite', 'print']` still gives
   * print, then favorite.
   */
  protected get actions(): { name: KvrModalAction; icon: string; alt: string; run: () => void }[] {
    const heart = this.isFavorited ? { icon: 'favorite', alt: 'Favorited' } : { icon: 'favorite_border', alt: 'NotFavorited' };
    const actions = [
      { name: 'print', icon: 'print', alt: 'Print', run: () => this.actionPrint() },
      { name: 'save', icon: 'save', alt: 'Save', run: () => this.actionSave() },
      { name: 'favorite', ...heart, run: () => this.actionFavorite() },
      { name: 'export', icon: 'get_app', alt: 'Export', run: () => this.actionExport() },
    ] as const;
    return actions.filter(({ name }) => this.activeActions.includes(name));
  }

  protected get fillsWrapper(): boolean {
    return this.inFullScreen || this.inEditMode;
  }

  /** The two larger sizes of the new design have room for actions and an edit mode. */
  protected get isRoomy(): boolean {
    return this.newDesign && (this.size === 'lg' || this.size === 'xlg');
  }

  /**
   * A `subHeaderTitle` alone is not enough, and edit mode takes this header away.
   */
  protected get hasBuiltInHeader(): boolean {
    return this.showHeader && this.newDesign && !!this.headerTitle && !this.inEditMode;
  }

  protected override opened(): void {
    // With no title there is nothing to measure, so no subscription is made either.
    if (!this.headerTitle) return;
    // The titles have a size to measure only once they have been rendered.
    afterNextRender(() => this.checkTitles(), { injector: this.injector });
    // Resizes come in bursts, so it measures only after 500 ms without one.
    this.resized = this.resizes.resizeObservable$.pipe(debounceTime(500)).subscribe(() => this.checkTitles());
  }

  /**
   * Clears what one opening left behind, so the next starts outside edit mode. The field is set
   * directly, so `onEditToggle` does not tell of it. Without a `headerTitle` there is no
   * subscription to end.
   */
  protected override reset(): void {
    this.resized?.unsubscribe();
    this.isTitleCut = false;
    this.isSubtitleCut = false;
    this.inEditMode = false;
  }

  private setEditMode(editing: boolean): void {
    this.inEditMode = editing;
    this.onEditToggle.emit(editing);
  }

  private checkTitles(): void {
    this.isTitleCut = this.isCut('main');
    this.isSubtitleCut = this.isCut('subheader');
    // The measuring runs from a render callback or a timer, neither of which marks an `OnPush`
    // component for redrawing.
    this.changes.markForCheck();
  }

  /**
   * Content larger than its box in either direction counts as cut off: 48 pixels of text in a box
   * 24 high is cut, 24 in 24 is not. A title that is not drawn counts as whole.
   */
  private isCut(title: 'main' | 'subheader'): boolean {
    const element = this.frame.querySelector(`.kvr-c-modal__header__title__${title}`);
    return !!element && (element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth);
  }
}
