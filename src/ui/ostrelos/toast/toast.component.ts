import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { dissolveIfEmpty, groupAt, type ToastGroup } from './toast-groups';

/** The z-index of the newest open toast of the app. */
let topLevel = 100;

/** A notification strip at one of six places on the screen, alone or in a column with others. */
@Component({
  selector: 'ostrel-toast',
  standalone: false,
  templateUrl: './toast.component.html',
  styleUrl: './toast.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrToastComponent implements OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Puts the toast into a column with the others at its place. */
  @Input() stackable = false;
  @Input() locationY: 'top' | 'bottom' = 'bottom';
  @Input() locationX: 'left' | 'center' | 'right' = 'center';
  /** Only `true` closes the toast by itself, since options may contain this key with the value undefined. */
  @Input() autoDismiss?: boolean = true;
  /** In milliseconds. */
  @Input() dismissAfter = 3000;
  @Input() fullWidth = false;
  @Input() icon = 'info_outline';
  @Input() iconTheme?: string;
  @Input() theme?: string;
  @Input() position: 'fixed' | 'absolute' | 'relative' = 'fixed';
  /** Shows a close button instead of the action buttons. */
  @Input() showCloseButton = false;

  @Output() readonly onOpen = new EventEmitter<boolean>();
  @Output() readonly onClose = new EventEmitter<boolean>();

  @ViewChild('container', { static: true }) private readonly container!: ElementRef<HTMLElement>;

  isVisible = false;
  protected level = 0;
  private group?: ToastGroup;
  private dismissal?: ReturnType<typeof setTimeout>;

  ngOnDestroy(): void {
    this.resetToast();
  }

  open(): void {
    if (this.isVisible) return;
    if (this.stackable) {
      this.group = groupAt(this.location, this.position, this.host.parentElement ?? document.body);
      this.group.toasts++;
      this.group.element.append(this.container.nativeElement);
    }
    this.level = ++topLevel;
    this.isVisible = true;
    this.changes.markForCheck();
    this.onOpen.emit(true);
    if (this.autoDismiss === true) this.dismissal = setTimeout(() => this.close(), this.dismissAfter);
  }

  close(): void {
    if (!this.isVisible) return;
    clearTimeout(this.dismissal);
    if (this.group) this.group.toasts--;
    topLevel--;
    this.isVisible = false;
    this.changes.markForCheck();
    this.onClose.emit(true);
  }

  toggle(): void {
    if (this.isVisible) this.close();
    else this.open();
  }

  /** Closes the toast and takes it out of its column, which goes with its last toast. */
  resetToast(): void {
    this.close();
    if (!this.group) return;
    this.host.append(this.container.nativeElement);
    dissolveIfEmpty(this.group);
    this.group = undefined;
  }

  private get location(): string {
    return `${this.locationY}-${this.locationX}`;
  }

  protected get classes(): string {
    const place = this.stackable ? 'relative' : `${this.position || 'relative'} kvr-c-toast--${this.location}`;
    return `kvr-c-toast--${place}${this.theme ? ` kvr-t-toast--${this.theme}` : ''}`;
  }
}
