/*
 * Wraps a native input as a switch that also serves as a form control. When the native input
 * changes, `changed` stops that event, passes the new state to the base class's `choose`, and
 * supplies a callback that emits the component's own `change`.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  Input,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TwoStateControlDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';

/**
 * Carries the toggle along with its state, so one listener can serve several toggles.
 */
export class SolvanceSlideToggleChange {
  constructor(
    readonly source: SolvanceSlideToggleComponent,
    readonly checked: boolean,
  ) {}
}

/** A switch with its label. Works by itself and in forms. */
@Component({
  selector: 'solvance-slide-toggle',
  standalone: false,
  templateUrl: './slide-toggle.component.html',
  styleUrl: './slide-toggle.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SolvanceSlideToggleComponent, multi: true }],
  host: {
    class: 'solvance-slide-toggle',
    '[attr.id]': 'id',
    // The ARIA names go to the native input, so the host must not keep them.
    '[attr.aria-label]': 'null',
    '[attr.aria-labelledby]': 'null',
    '[attr.aria-describedby]': 'null',
    '[class.solvance-slide-toggle--checked]': 'checked',
    '[class.solvance-slide-toggle--focused]': 'focused',
    '[class.solvance-slide-toggle--disabled]': 'disabled',
    '[class.solvance-slide-toggle--align-end]': 'labelPosition === "before"',
  },
})
export class SolvanceSlideToggleComponent extends TwoStateControlDirective {
  /**
   * A static query resolves before the first check, so the input must not stand inside a
   * conditional block of the template.
   */
  @ViewChild('native', { static: true }) protected readonly native!: ElementRef<HTMLInputElement>;
  /**
   * Must stay above `id`, because field initializers run in order and `id` starts out with this
   * value.
   */
  protected readonly defaultId = nextSolvanceId('solvance-slide-toggle');
  focused = false;

  @Input() id = this.defaultId;
  @Input('aria-label') ariaLabel: string | null = null;
  @Input('aria-labelledby') ariaLabelledby: string | null = null;
  @Input('aria-describedby') ariaDescribedby: string | null = null;
  @Output() readonly change = new EventEmitter<SolvanceSlideToggleChange>();

  protected changed(event: Event): void {
    // The native `change` event would bubble up to the listeners of this component's own `change`.
    event.stopPropagation();
    // The state is read from the native input, which the browser has already switched by the time
    // this event fires.
    this.choose(this.native.nativeElement.checked, () => {
      this.change.emit(new SolvanceSlideToggleChange(this, this.checked));
    });
  }
}
