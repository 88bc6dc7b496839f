import { createOverlayRef, type OverlayRef } from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import {
  Directive,
  EventEmitter,
  inject,
  Injector,
  Input,
  NgZone,
  type OnChanges,
  type OnDestroy,
  Output,
  TemplateRef,
  ViewContainerRef,
} from '@angular/core';
import { merge } from 'rxjs';
import { floatBeside, levelAbove } from './float-beside';

/** A panel above the page, beside its anchor. It is open while it has an anchor; a click elsewhere emits `dismissed`. */
@Directive({ selector: 'ng-template[uiPanel]' })
export class PanelDirective implements OnChanges, OnDestroy {
  private readonly content = new TemplatePortal(inject<TemplateRef<unknown>>(TemplateRef), inject(ViewContainerRef));
  private readonly injector = inject(Injector);
  private readonly zone = inject(NgZone);
  private close?: () => void;

  @Input({ alias: 'uiPanel', required: true }) anchor?: HTMLElement | null;
  @Input() minWidth?: number;

  @Output() readonly attached = new EventEmitter<void>();
  @Output() readonly dismissed = new EventEmitter<void>();

  ngOnChanges(): void {
    if (this.anchor && !this.close) this.open(this.anchor);
    else if (!this.anchor) this.ngOnDestroy();
  }

  ngOnDestroy(): void {
    this.close?.();
    this.close = undefined;
  }

  private open(anchor: HTMLElement): void {
    const overlay = createOverlayRef(this.injector, {
      hasBackdrop: true,
      backdropClass: 'cdk-overlay-transparent-backdrop',
      disposeOnNavigation: true,
      // A native popover would lie above everything, the maintenance notice included.
      usePopover: false,
      minWidth: this.minWidth,
    });
    overlay.attach(this.content);
    layerOf(overlay).style.zIndex = levelAbove(anchor);
    const stopPlacing = this.zone.runOutsideAngular(() => floatBeside(anchor, overlay.overlayElement));
    const dismissals = merge(overlay.backdropClick(), overlay.detachments()).subscribe(() => this.dismissed.emit());
    this.close = () => {
      dismissals.unsubscribe();
      stopPlacing();
      overlay.dispose();
    };
    this.attached.emit();
  }
}

/** The element that holds all overlays of the page. */
const layerOf = ({ hostElement }: OverlayRef): HTMLElement => hostElement.parentElement as HTMLElement;
