import {
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  Output,
  ViewEncapsulation,
} from '@angular/core';

/** A message between other content, which shows once it is opened, and which its reader may close. */
@Component({
  selector: 'ostrel-alert',
  standalone: false,
  templateUrl: './alert.component.html',
  styleUrl: './alert.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAlertComponent implements OnChanges {
  private readonly changes = inject(ChangeDetectorRef);

  @Input() icon = 'info_outline';
  @Input() theme?: string;
  @Input() iconTheme?: string;
  @Input({ transform: booleanAttribute }) showCloseButton = true;

  @Output() readonly onOpen = new EventEmitter<true>();
  @Output() readonly onClose = new EventEmitter<true>();
  @Output() readonly onChange = new EventEmitter<true>();

  isVisible = false;

  ngOnChanges(): void {
    this.onChange.emit(true);
  }

  open(): void {
    this.isVisible = true;
    this.changes.markForCheck();
    this.onOpen.emit(true);
  }

  close(): void {
    this.isVisible = false;
    this.changes.markForCheck();
    this.onClose.emit(true);
  }

  toggle(): void {
    if (this.isVisible) this.close();
    else this.open();
  }
}
