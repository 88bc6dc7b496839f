import {
  booleanAttribute,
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
import { placesOf } from '~/ui/core';
import { KvrClickService } from '../foundation';

/** A frame around a part of the page, over which a panel slides in from the right. */
@Component({
  selector: 'ostrel-aside',
  standalone: false,
  templateUrl: './aside.component.html',
  styleUrl: './aside.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(window:keydown)': 'closeByKey($event)' },
})
export class KvrAsideComponent implements OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = inject(ChangeDetectorRef);
  private readonly clicks = inject(KvrClickService).clickObservable$.subscribe(event => {
    // Looks at the event's path, since a click handler may have removed the target from the page.
    if (this.autoclose && this.closeOutside && !placesOf(event).includes(this.host)) this.close();
  });

  /** When false, none of the three inputs below closes the panel. */
  @Input({ transform: booleanAttribute }) autoclose = true;
  @Input({ transform: booleanAttribute }) closeOutside = true;
  @Input({ transform: booleanAttribute }) closeOnOverlay = true;
  @Input({ transform: booleanAttribute }) closeOnEscape = true;

  @Output() readonly asideOpen = new EventEmitter<void>();
  @Output() readonly asideClose = new EventEmitter<void>();
  /** The slide animation has ended. */
  @Output() readonly asideOpened = new EventEmitter<void>();
  @Output() readonly asideClosed = new EventEmitter<void>();

  @ViewChild('panel') private readonly panel?: ElementRef<HTMLElement>;

  _showAside = false;
  /** Whether the panel is in the page: from its opening to the end of the closing animation. */
  protected isPresent = false;
  /** The element that had the focus when the panel was opened; closing gives it back. */
  private opener?: Element | null;

  ngOnDestroy(): void {
    this.clicks.unsubscribe();
  }

  open(): void {
    if (this._showAside) return;
    this.toggle();
    this.asideOpen.emit();
  }

  close(): void {
    if (!this._showAside) return;
    this.toggle();
    this.asideClose.emit();
  }

  toggle(): void {
    this._showAside = !this._showAside;
    if (this._showAside) {
      this.isPresent = true;
      this.opener = document.activeElement;
    } else if (this.panel?.nativeElement.contains(document.activeElement)) {
      (this.opener as HTMLElement | null)?.focus();
    }
    this.changes.markForCheck();
  }

  protected closeByKey({ key }: KeyboardEvent): void {
    if (this.autoclose && this.closeOnEscape && (key === 'Escape' || key === 'Esc')) this.close();
  }

  protected rest({ target, currentTarget }: Event): void {
    if (target !== currentTarget) return;
    this.isPresent = this._showAside;
    const panel = currentTarget as HTMLElement;
    // Only after the animation: focusing a panel that is still outside the frame would scroll the frame to it.
    if (this._showAside && !panel.contains(document.activeElement)) panel.focus();
    (this._showAside ? this.asideOpened : this.asideClosed).emit();
  }
}
