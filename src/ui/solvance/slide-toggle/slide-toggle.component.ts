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
    // The names belong to the native input.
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
  @ViewChild('native', { static: true }) protected readonly native!: ElementRef<HTMLInputElement>;
  protected readonly defaultId = nextSolvanceId('solvance-slide-toggle');
  focused = false;

  @Input() id = this.defaultId;
  @Input('aria-label') ariaLabel: string | null = null;
  @Input('aria-labelledby') ariaLabelledby: string | null = null;
  @Input('aria-describedby') ariaDescribedby: string | null = null;
  @Output() readonly change = new EventEmitter<SolvanceSlideToggleChange>();

  protected changed(event: Event): void {
    // Only the record goes out; the native event would reach the same listeners.
    event.stopPropagation();
    this.choose(this.native.nativeElement.checked, () => {
      this.change.emit(new SolvanceSlideToggleChange(this, this.checked));
    });
  }
}
