import { Directive, inject, Injector, Input, type OnInit, signal, type Type } from '@angular/core';
import { LoaderService, LostScriptService } from '~/mobile-platform';
import { type SolvanceControlDirective, ValueControlDirective } from '~/ui/core';
import { nextSolvanceId, SOLVANCE_FORM_FIELD } from '~/ui/solvance';

/** A form control that shows its value as a line of text, and opens a sheet to pick another. `mp-picker-frame` draws both. */
@Directive()
export abstract class PickerFieldDirective<T> extends ValueControlDirective implements OnInit, SolvanceControlDirective {
  private readonly loader = inject(LoaderService);
  private readonly injector = inject(Injector);
  private readonly field = inject(SOLVANCE_FORM_FIELD, { optional: true });

  @Input() id = nextSolvanceId('solvance-picker');
  /** The name of a field that has no label. */
  @Input() ariaLabel?: string;

  abstract value: T | null;
  /** The value as the member reads it; empty while there is none. */
  abstract readonly text: string;
  /** The text that is shown while there is no value. */
  abstract readonly hint: string;
  abstract readonly icon: { name: string; sheet: string };

  /** Loads the component of the sheet, which is too large to come with the page. */
  protected loadSheet?(): Promise<Type<unknown>>;
  readonly sheet = signal<Type<unknown> | undefined>(undefined);

  isOpen = false;

  get empty(): boolean {
    return !this.text;
  }

  /** The ids of label and value, which together name the field for screen readers. */
  get nameIds(): string | null {
    return this.field?.labelId ? `${this.field.labelId} ${this.id}` : null;
  }

  /** The name of the sheet, which lies elsewhere in the page and can't refer to the label. */
  get name(): string {
    return this.ariaLabel ?? document.querySelector(`#${this.field?.labelId} solvance-label`)?.textContent.trim() ?? '';
  }

  ngOnInit(): void {
    // A failure is ignored here, since opening the sheet tries again.
    this.fetchSheet().catch(() => undefined);
  }

  open(): void {
    if (this.disabled || this.readonly || this.isOpen) return;
    this.isOpen = true;
    this.changes.markForCheck();
    this.show().catch(() => {
      this.close();
      // Created only now, since it needs the app's texts, which not every page with such a field has.
      void this.injector.get(LostScriptService).explain();
    });
  }

  close(): void {
    this.isOpen = false;
    this.changes.markForCheck();
  }

  closed(): void {
    this.close();
    this.notifyTouched();
  }

  left(): void {
    this.focused = false;
    // While the sheet is open, it has the focus: the member has not left the field yet.
    if (!this.isOpen) this.notifyTouched();
  }

  onContainerClick({ target }: MouseEvent): void {
    // A click on the button itself opens the sheet already.
    if (!(target as Element).closest('button')) this.open();
  }

  /** Loads the sheet, which then opens. A field without a sheet overrides this to open something else. */
  protected async show(): Promise<void> {
    const letGo = this.loader.hold();
    await this.fetchSheet().finally(() => letGo());
  }

  private async fetchSheet(): Promise<void> {
    this.sheet.set(await this.loadSheet?.());
  }

  protected pick(value: T): void {
    if (value === this.value) return;
    this.value = value;
    this.notifyForm(value);
    this.stateChanges.next();
  }

  writeValue(value: T | null): void {
    this.value = value;
    this.stateChanges.next();
    this.changes.markForCheck();
  }
}
