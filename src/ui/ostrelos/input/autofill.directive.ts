import { type AutofillEvent, AutofillMonitor } from '@angular/cdk/text-field';
import { type AfterViewInit, Directive, ElementRef, EventEmitter, NgZone, type OnDestroy, Output, inject } from '@angular/core';

/** Tells when a value has come into its input without typing. */
@Directive({
  selector: '[kvrAutofill]',
  standalone: false,
  host: { '(input)': 'checkInputType($event)', '(keydown)': 'checkInputType($event)' },
})
export class KvrAutofillDirective implements AfterViewInit, OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly monitor = inject(AutofillMonitor);
  private readonly zone = inject(NgZone);
  private userDidInput = false;
  private timer?: ReturnType<typeof setTimeout>;

  /** Emits the event of the `AutofillMonitor`, or nothing where only an input without a key press gives the autofill away. */
  @Output() readonly kvrAutofilled = new EventEmitter<AutofillEvent | undefined>();

  ngAfterViewInit(): void {
    this.monitor.monitor(this.host).subscribe(event => {
      if (event.isAutofilled) this.emit(event);
    });
  }

  ngOnDestroy(): void {
    this.monitor.stopMonitoring(this.host);
    clearTimeout(this.timer);
  }

  protected checkInputType({ type }: Event): void {
    if (this.userDidInput) return;
    if (type === 'keydown') {
      this.userDidInput = true;
      return;
    }
    this.zone.runOutsideAngular(() => {
      this.timer = setTimeout(() => {
        if (!this.userDidInput) this.emit();
      });
    });
  }

  private emit(event?: AutofillEvent): void {
    this.userDidInput = true;
    this.kvrAutofilled.emit(event);
  }
}
