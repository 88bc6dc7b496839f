import {
  ChangeDetectionStrategy,
  Component,
  ViewChild,
  ViewEncapsulation,
  type AfterViewInit,
  type ElementRef,
  type OnDestroy,
} from '@angular/core';
import { SolvanceModalComponent } from 'ostrelos-ui-components/experimental-solvance';
import { screenEvent, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { map } from 'rxjs';
import { contentOf, type PageContent } from '../shared/nested-page';

export interface ModalConfig {
  closeText?: string;
  modalQuarlConfig?: PageContent;
}

/** A dialog whose blocks belong to the page around it, and keep what was entered from one opening to the next. */
@Component({
  template: `<a
      #trigger
      [attr.role]="isButton ? 'button' : null"
      [attr.tabindex]="isButton ? 0 : null"
      [attr.aria-haspopup]="isButton ? 'dialog' : null"
      (click)="dialog.open()"
      (keydown.enter)="press($event)"
      (keydown.space)="press($event)"
      ><quarl-slot name="trigger"
    /></a>
    <solvance-modal #dialog [escapable]="true" [dismissable]="false">
      <solvance-modal-content>
        <quarl-renderer [useParent]="true" [slotConfig]="content$ | async" />
      </solvance-modal-content>
      <solvance-modal-footer>
        <div class="row align-right is-collapse-child">
          <button type="button" solvance-button variant="text" solvanceSize="small" (click)="dialog.close()">
            {{ config.closeText }}
          </button>
        </div>
      </solvance-modal-footer>
    </solvance-modal>`,
  styleUrl: './widget.component.css',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalWidgetComponent extends WidgetBaseComponent<ModalConfig> implements AfterViewInit, OnDestroy {
  override readonly __databound = true;
  override readonly __slottable = true;

  protected readonly content$ = contentOf(this.config$.pipe(map(({ modalQuarlConfig }) => ({ content: modalQuarlConfig }))));

  @ViewChild('dialog') private readonly dialog!: SolvanceModalComponent;
  @ViewChild('trigger') private readonly trigger!: ElementRef<HTMLElement>;

  /** Whether the trigger itself needs a tab stop, since nothing in it can be reached by keyboard. */
  protected isButton = false;
  private readonly watcher = new MutationObserver(() => {
    const blocks = this.trigger.nativeElement;
    const isDrawn = !!blocks.querySelector('quarl-block-outlet > *');
    this.isButton = isDrawn && !blocks.querySelector('a[href], button, input, select, textarea, [tabindex]');
    this.redraw();
  });

  override ngAfterViewInit(): void {
    super.ngAfterViewInit();
    // The blocks of the trigger load one after another, and a box becomes a link only with its data.
    const { nativeElement } = this.trigger;
    this.watcher.observe(nativeElement, { childList: true, subtree: true, attributeFilter: ['tabindex'] });
    // Closes the dialog when a link in it opens another screen, which would lie behind it.
    this.subscriptions.add(screenEvent(nativeElement, 'ionViewWillLeave').subscribe(() => this.dialog.close()));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.watcher.disconnect();
  }

  protected press(event: Event): void {
    // A key that is pressed on a button in the trigger belongs to that button.
    if (event.target !== event.currentTarget) return;
    event.preventDefault();
    this.dialog.open();
  }
}
