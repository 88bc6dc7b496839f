import { type FocusTrap, FocusTrapFactory } from '@angular/cdk/a11y';
import { ESCAPE } from '@angular/cdk/keycodes';
import {
  type AfterViewChecked,
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectorRef,
  Directive,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnDestroy,
  Output,
  ViewChild,
} from '@angular/core';
import { nanoid } from 'nanoid';
import { placesOf } from '../window-events';
import type { ModalStack, StackedModal } from './modal-stack';
import type { OverlayService } from './overlay.service';

/**
 * What the dialogs of both component sets have in common: they open above each other, keep the focus, and close or ask to be
 * closed. The template puts everything into one element `#frame`, which is moved to the end of the page.
 */
@Directive()
export abstract class ModalDirective implements StackedModal, AfterViewInit, AfterViewChecked, OnDestroy {
  protected abstract readonly stack: ModalStack;
  protected abstract readonly overlay: OverlayService;

  protected readonly changes = inject(ChangeDetectorRef);
  private readonly trapFactory = inject(FocusTrapFactory);

  /** Escape closes the dialog if it is dismissable, too. */
  @Input({ transform: booleanAttribute }) escapable = false;
  @Input({ transform: booleanAttribute }) dismissable = true;
  @Input({ transform: booleanAttribute }) backdropCloses = true;
  /** A member's attempt to close only emits `onConfirmedCloseAttempt`: the owner may ask before it closes the dialog. */
  @Input({ transform: booleanAttribute }) isConfirmedClose = false;

  @Output() readonly onOpen = new EventEmitter<boolean>();
  /** The dialog has closed, with the result that `close` was given. */
  @Output() readonly onClose = new EventEmitter<unknown>();
  @Output() readonly onConfirmedCloseAttempt = new EventEmitter<void>();

  @ViewChild('frame', { static: true }) private readonly frameRef!: ElementRef<HTMLElement>;

  /** The dialog is in the page: from its opening until it has closed. */
  toRender = false;
  /** The dialog is open and can be used. */
  visible = false;
  openUnder = false;
  backdropVisible = false;
  backdropZ = '1001';
  modalZ = '1002';
  level = 0;

  /** Id of the element whose text names the dialog to screen readers. */
  protected readonly nameId = `modal-${nanoid()}`;

  private opening?: ReturnType<typeof setTimeout>;
  private closing?: ReturnType<typeof setTimeout>;
  private result: unknown;
  private trap?: FocusTrap;
  private tornDown = false;

  get frame(): HTMLElement {
    return this.frameRef.nativeElement;
  }

  ngAfterViewInit(): void {
    this.frame.style.zIndex = '-1';
    this.overlay.attach(this.frame);
    this.listenForEscape();
  }

  ngAfterViewChecked(): void {
    if (!this.visible || this.trap) return;
    this.trap = this.trapFactory.create(this.frame);
    this.takeName();
    this.takeFocus();
  }

  ngOnDestroy(): void {
    this.cleanup();
  }

  open(): void {
    // Finishes a close that is under way. A listener of `onClose` may then tear the dialog down.
    if (this.closing) this.finishClosing();
    if (this.opening || this.visible || this.tornDown) return;
    this.toRender = true;
    this.stack.add(this);
    this.backdropVisible = true;
    this.setLayers(1002 + 3 * this.level, 1003 + 3 * this.level, 100 + 3 * this.level);
    this.opening = setTimeout(() => {
      this.opening = undefined;
      this.visible = true;
      this.onOpen.emit(true);
      this.opened();
      this.changes.markForCheck();
    });
  }

  close(result?: unknown): void {
    if (!this.visible) return;
    this.visible = false;
    this.result = result;
    this.releaseFocus();
    this.changes.markForCheck();
    this.closing = setTimeout(() => this.finishClosing(), 150);
  }

  confirmClose(): void {
    this.onConfirmedCloseAttempt.emit();
  }

  /** Called by a click anywhere on the wrapper around the dialog. */
  backdropClose(event: Event): void {
    if (!this.backdropCloses || !this.dismissable || this.openUnder || event.target !== event.currentTarget) return;
    if (!placesOf(event).includes(this.dialog!)) this.attemptClose();
  }

  /** Takes the dialog out of the page for good. */
  cleanup(): void {
    this.tornDown = true;
    clearTimeout(this.opening);
    clearTimeout(this.closing);
    document.body.removeEventListener('keydown', this.closeOnEscape);
    this.releaseFocus();
    this.reset();
    this.toRender = false;
    if (this.visible) {
      this.visible = false;
      this.onClose.emit();
    }
    this.lower();
    this.frame.remove();
  }

  coverChanged(): void {
    // The dialog above had the focus, which now belongs here.
    if (!this.openUnder) this.takeFocus();
    this.changes.markForCheck();
  }

  /** Reads both inputs only once: later changes don't decide whether Escape closes the dialog. */
  listenForEscape(): void {
    if (this.escapable && this.dismissable) document.body.addEventListener('keydown', this.closeOnEscape);
  }

  protected attemptClose(): void {
    if (this.isConfirmedClose) this.confirmClose();
    else this.close();
  }

  /** Called once the dialog has become visible. */
  protected opened(): void {}

  /** Called when the dialog leaves the page. */
  protected reset(): void {}

  private readonly closeOnEscape = ({ keyCode }: KeyboardEvent): void => {
    if (keyCode === ESCAPE && this.visible) this.attemptClose();
  };

  private finishClosing(): void {
    clearTimeout(this.closing);
    this.closing = undefined;
    this.toRender = false;
    this.reset();
    this.lower();
    // Renders at once: Ionic stops change detection for a page that was left, and its dialog would lie over the next one.
    this.changes.detectChanges();
    this.onClose.emit(this.result);
  }

  private lower(): void {
    this.backdropVisible = false;
    this.setLayers(-1, -1, -1);
    this.stack.remove(this);
  }

  private setLayers(backdrop: number, modal: number, frame: number): void {
    this.backdropZ = `${backdrop}`;
    this.modalZ = `${modal}`;
    this.frame.style.zIndex = `${frame}`;
  }

  private get dialog(): HTMLElement | null {
    return this.frame.querySelector('[role=dialog]');
  }

  /** A dialog without a header is named by the heading in its content, not by all its text. */
  private takeName(): void {
    const heading = document.getElementById(this.nameId)?.querySelector('h1, h2, h3, h4, h5, h6, [role=heading]');
    if (!heading) return;
    heading.id ||= `${this.nameId}-heading`;
    this.dialog?.setAttribute('aria-labelledby', heading.id);
  }

  private takeFocus(): void {
    if (!this.trap?.focusFirstTabbableElement()) this.dialog?.focus();
  }

  private releaseFocus(): void {
    this.trap?.destroy();
    this.trap = undefined;
  }
}
