import {
  type AfterViewChecked,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { merge } from 'rxjs';
import { taps, TwoStateControlDirective } from '~/ui/core';
import { KvrClickService, KvrTouchService } from '../foundation';

export class KvrSlideToggleChange {
  constructor(
    readonly source: KvrSlideToggleComponent,
    readonly checked: boolean,
  ) {}
}

let count = 0;

/** A switch with its label. A change leaves a ring around the thumb, until the member clicks or taps elsewhere. */
@Component({
  selector: 'ostrel-slide-toggle',
  standalone: false,
  templateUrl: './slide-toggle.component.html',
  styleUrl: './slide-toggle.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KvrSlideToggleComponent, multi: true }],
  // The `id` goes to the inner `<input>`, so the host must not keep it.
  host: { '[attr.id]': 'null' },
})
export class KvrSlideToggleComponent extends TwoStateControlDirective implements AfterViewChecked {
  @ViewChild('input', { static: true }) protected readonly native!: ElementRef<HTMLInputElement>;
  @ViewChild('toggleBar', { static: true }) private readonly bar!: ElementRef<HTMLElement>;
  @ViewChild('text', { static: true }) private readonly text!: ElementRef<HTMLElement>;
  protected readonly defaultId = `kvr-c-slide-toggle-${++count}`;
  focused = false;

  @Input() id = this.defaultId;
  @Input() ariaLabel: string | null = null;
  @Input() ariaLabelledby: string | null = null;
  @Input() theme = 'primary';
  @Input() textTheme = 'accent2-alt';

  /** Existing callers rely on this: a bare `disabled` attribute, an empty text, does not disable the toggle. */
  @Input()
  override get disabled(): boolean {
    return super.disabled;
  }
  override set disabled(disabled: boolean) {
    super.disabled = disabled;
  }

  @Output() readonly change = new EventEmitter<KvrSlideToggleChange>();

  constructor() {
    super();
    merge(inject(KvrClickService).clickObservable$, taps(inject(KvrTouchService)))
      .pipe(takeUntilDestroyed())
      .subscribe(({ target }) => {
        if (!this.focused || this.bar.nativeElement.contains(target as Node)) return;
        this.focused = false;
        this.changes.markForCheck();
      });
  }

  /** Runs after components inside the label have rendered their text. */
  ngAfterViewChecked(): void {
    const isBare = !this.text.nativeElement.textContent?.trim();
    this.bar.nativeElement.classList.toggle('kvr-c-slide-toggle__bar-no-side-margin', isBare);
  }

  protected changed(event: Event): void {
    // The native `change` event would bubble up to the listeners of this component's own `change`.
    event.stopPropagation();
    this.focused = true;
    this.choose(!this.checked, () => this.change.emit(new KvrSlideToggleChange(this, this.checked)));
  }

  /** Existing callers rely on this: the toggle never marks its form control as touched. */
  protected override touched(): void {}
}
