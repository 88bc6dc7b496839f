import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import { FormControl } from '@angular/forms';

/** A search box with a gear beside it. The screen does the searching, and opens its options. */
@Component({
  selector: 'app-search',
  standalone: false,
  template: `
    <div class="row tc-c-page-search">
      <div class="column tc-c-page-search__input-wrapper">
        <solvance-control>
          <solvance-prefix class="tc-c-page-search__search-icon">
            <solvance-icon icon="search-outline" iconSheet="action" size="small-5" color="primary" ariaHidden="true" />
          </solvance-prefix>
          <input
            solvanceInput
            type="search"
            [formControl]="searchControl"
            [placeholder]="placeholderText ?? ''"
            [attr.aria-label]="placeholderText"
          />
        </solvance-control>
      </div>
      <div class="column shrink">
        <button
          type="button"
          class="tc-c-page-search__settings-icon"
          [attr.aria-label]="settingsText"
          (click)="settingsButtonHandler()"
        >
          <solvance-icon icon="gear-outline" iconSheet="toggle" size="small-5" color="primary" ariaHidden="true" />
        </button>
      </div>
    </div>
  `,
  styleUrl: './search.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchComponent {
  @Input() placeholderText?: string;
  /** Names the gear for a screen reader. */
  @Input() settingsText = 'Options';
  @Input() searchControl = new FormControl<string | null>('');

  @Output() readonly settingsButtonClicked = new EventEmitter<void>();

  protected settingsButtonHandler(): void {
    this.settingsButtonClicked.emit();
  }
}
