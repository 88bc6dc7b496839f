import {
  type AfterContentInit,
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ContentChildren,
  inject,
  Input,
  type QueryList,
  ViewEncapsulation,
} from '@angular/core';
import { ModalDirective, ModalStack } from '~/ui/core';
import type { SolvanceSize } from '../styling';
import { SolvanceModalHeaderComponent } from './modal-parts.component';
import { SolvanceOverlayService } from './overlay.service';

const openModals = new ModalStack('solvance-text-overflow--hidden');

/** A dialog above the page: open it from a template with `open()`, or around any component with `SolvanceModalService`. */
@Component({
  selector: 'solvance-modal',
  standalone: false,
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceModalComponent extends ModalDirective implements AfterContentInit {
  protected readonly stack = openModals;
  protected readonly overlay = inject(SolvanceOverlayService);

  @Input() modalHeaderColor = 'background';
  @Input() modalContentColor = 'background';
  @Input() modalFooterColor = 'background';
  @Input() closeButtonSize: SolvanceSize | `${SolvanceSize}` = 'medium';
  @Input() closeButtonColor = 'primary';
  @Input({ transform: booleanAttribute }) closeButtonRest = true;
  @Input() closeButtonTabIndex = 1;
  @Input({ transform: booleanAttribute }) hideFooter = false;
  @Input({ transform: booleanAttribute }) footerBorder = false;
  /** A class for the wrapper, by which callers style one dialog. */
  @Input() alternateModalClass = '';
  @Input() size: 'small' | 'medium' | 'large' | 'xlarge' | '' = 'small';
  @Input({ transform: booleanAttribute }) fullScreen = false;

  @ContentChildren(SolvanceModalHeaderComponent, { descendants: true })
  protected readonly headers!: QueryList<SolvanceModalHeaderComponent>;

  /** An index above 0 would lead the keyboard from the close button into the page behind. */
  protected get closeTabIndex(): number {
    return Math.min(this.closeButtonTabIndex, 0);
  }

  ngAfterContentInit(): void {
    this.headers.changes.subscribe(() => this.changes.markForCheck());
  }
}
