import { Directive, inject, Input, type OnInit, signal, type Type } from '@angular/core';
import { LoaderService, LostScriptService } from '~/mobile-platform';
import { type SolvanceControlDirective, ValueControlDirective } from '~/ui/core';
import { nextSolvanceId, SOLVANCE_FORM_FIELD } from '~/ui/solvance';

/** A form control that shows its value as a line of text, and opens a sheet to pick another. `mp-picker-frame` draws both. */
@Directive()
export abstract class PickerFieldDirective<T> extends ValueControlDirective implements OnInit, SolvanceControlDirective {
  private readonly loader = inject(LoaderService);
  private readonly lostScripts = inject(LostScriptService);
  private readonly field = inject(SOLVANCE_FORM_FIELD, { optional: true });

  @Input() id = nextSolvanceId('solvance-picker');
  /** Names a field that has no label. */
  @Input() ariaLabel?: string;

  abstract value: T | null;
  /** The value as the member reads it; empty while there is none. */
  abstract readonly text: string;
  /** Stands in for the value. */
  abstract readonly hint: string;
  abstract readonly icon: { name: string; sheet: string };

  /** The code of the sheet comes after the page, since it is much. */
  protected loadSheet?(): Promise<Type<unknown>>;
  readonly sheet = signal<Type<unknown> | undefined>(undefined);

  isOpen = false;

  get empty(): boolean {
    return !this.text;
  }

  /** Names the field by its label and its value. */
  get nameIds(): string | null {
    return this.field?.labelId ? `${this.field.labelId} ${this.id}` : null;
  }

  /** Names the sheet, which can't refer to the label. */
  get name(): string {
    return this.ariaLabel ?? document.querySelector(`#${this.field?.labelId} solvance-label`)?.textContent.trim() ?? '';
  }

  ngOnInit(): void {
    // Opening the sheet tries again.
    this.fetchSheet().catch(() => undefined);
  }

  open(): void {
    if (this.disabled || this.readonly || this.isOpen) return;
    this.isOpen = true;
    this.changes.markForCheck();
    this.show().catch(() => {
      this.close();
      void this.lostScripts.explain();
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
    // The sheet takes the focus: the member has not left yet.
    if (!this.isOpen) this.notifyTouched();
  }

  onContainerClick({ target }: MouseEvent): void {
    // The line of text opens the sheet itself.
    if (!(target as Element).closest('button')) this.open();
  }

  /** Fetches the sheet, which then opens. A field without one opens something else here. */
  protected async show(): Promise<void> {
    const letGo = this.loader.hold();
    await this.fetchSheet().finally(() => letGo());
  }

  private async fetchSheet(): Promise<void> {
    this.sheet.set(await this.loadSheet?.());
  }

  /** Takes over what the member picked. */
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
