import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { MenuDirective } from '~/ui/core';
import { KvrClickService, KvrTouchService } from '../foundation';

/** A label that opens a list of entries, rendered at the end of the page, where no element around the label can clip it. */
@Component({
  selector: 'ostrel-dropdown',
  standalone: false,
  templateUrl: './dropdown.component.html',
  styleUrl: './dropdown.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrDropdownComponent extends MenuDirective {
  protected readonly clicks = inject(KvrClickService);
  protected readonly touches = inject(KvrTouchService);
  protected readonly block = 'kvr-c-dropdown';
  protected override readonly holdsFocus = false;

  @Input() theme = 'default';

  @Input({ transform: booleanAttribute })
  get dropdownVisible(): boolean {
    return this.visible;
  }
  set dropdownVisible(visible: boolean) {
    this.visible = visible;
  }

  @Output() readonly formUpdated = new EventEmitter<boolean>();

  /** To be called by a form inside an entry. */
  formChanged(_change?: unknown): void {
    this.formUpdated.emit(true);
  }
}
