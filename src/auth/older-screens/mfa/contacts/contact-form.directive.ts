/*
 * Holds an email form and a phone form side by side, with a select that decides which of them is
 * active. An email address is emitted as soon as it is saved, a phone number only after the back
 * end has confirmed it. At most one such check runs: a change, a cancel or a new attempt drops the
 * one before. Subclasses supply the templates and decide through `choice` whether their select
 * works with a string or a list.
 */
import { ChangeDetectorRef, DestroyRef, Directive, EventEmitter, inject, Output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { merge, type Subscription } from 'rxjs';
import {
  accountEmail,
  AUTHENTICATION_CONFIG,
  AuthNotifications,
  AuthToastService,
  type Contact,
  injectLabels,
  MfaFacade,
  MfaService,
  PhoneNumberValidator,
} from '~/auth/core';
import type { ContactKind, SavedContact } from './contact-set';

const requiredText = () => new FormControl('', { nonNullable: true, validators: Validators.required });

/** What the forms for one contact have in common: an address or a phone number, which the back end checks, and a description. */
@Directive()
export abstract class ContactFormDirective {
  private readonly mfa = inject(MfaService);
  private readonly notifications = inject(AuthNotifications);
  private readonly store = inject(Store);
  private readonly toasts = inject(AuthToastService);
  private readonly destroyed = inject(DestroyRef);

  @Output() readonly save = new EventEmitter<SavedContact>();
  @Output() readonly cancel = new EventEmitter<void>();

  protected readonly labels = injectLabels('CONTACT_INPUT');
  /**
   * Must have a value at once, because `presetCode` reads it while the phone form below is being
   * built. `requireSync` throws if the stream does not emit immediately.
   */
  protected readonly knownCodes = toSignal(inject(MfaFacade).countryCodes$, { requireSync: true });
  protected readonly kinds = [
    { value: 'phoneList', name: 'Phone' },
    { value: 'emailList', name: 'Email' },
  ] as const;

  /**
   * Calls `choice` before the fields of a subclass are initialized, so an implementation must not
   * rely on them.
   */
  readonly contactType = new FormControl<unknown>(this.choice('emailList'), Validators.required);
  readonly emailForm = new FormGroup({
    emailAddress: new FormControl('', { nonNullable: true, validators: accountEmail }),
    label: requiredText(),
  });
  readonly phoneForm = new FormGroup({
    phone: new FormGroup(
      { countryCode: new FormControl<unknown>(this.choice(this.presetCode()), Validators.required), phoneNumber: requiredText() },
      inject(PhoneNumberValidator).validate(),
    ),
    label: requiredText(),
  });
  currentContactType: ContactKind = 'emailList';
  /**
   * Stays undefined for a new contact, as only `fill` sets it.
   */
  private _initialContactType?: ContactKind;
  private checking?: Subscription;

  constructor() {
    const changes = inject(ChangeDetectorRef);
    this.contactType.valueChanges.pipe(takeUntilDestroyed()).subscribe(value => this.handleTypeChange(value));
    // Cancels the check of a number that has been changed since.
    merge(this.contactType.valueChanges, this.phoneForm.valueChanges)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.checking?.unsubscribe());
    // The status can change without an event in the template, and an OnPush view would then go on
    // showing the old one.
    this.phoneForm.statusChanges.pipe(takeUntilDestroyed()).subscribe(() => changes.markForCheck());
  }

  get activeForm(): FormGroup {
    return this.currentContactType === 'phoneList' ? this.phoneForm : this.emailForm;
  }

  /**
   * Accepts both forms of a choice: `'phoneList'` and `['phoneList']` give the same string, while
   * an empty list gives an empty one and leaves the type as it was.
   */
  handleTypeChange(value: unknown): void {
    // The select may have no choice for a moment between two choices.
    if (String(value)) this.currentContactType = String(value) as ContactKind;
  }

  handleCancel(): void {
    // Comes first, so that a late answer cannot save what the member has given up.
    this.checking?.unsubscribe();
    this.cancel.emit();
  }

  handleSave(): void {
    if (this.activeForm.invalid) return;
    this.checking?.unsubscribe();
    // Removes the messages about the last attempt, which say nothing about this one.
    this.toasts.removeAuthToasts();
    if (this.currentContactType === 'emailList') {
      this.saved({ contactType: 'emailList', ...this.emailForm.getRawValue() });
      return;
    }
    // Reads the description now, together with the number that is sent for checking. A country
    // code of `'1'` or `['1']` yields `+1` before the number.
    const { phone, label } = this.phoneForm.getRawValue();
    this.checking = this.mfa
      .validatePhoneNumber(`+${phone.countryCode}${phone.phoneNumber}`)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: ({ body }) => {
          if (!body?.valid || !body.countryCode || !body.nationalNumber) return;
          // Saves the number as the back end split it, not as it was typed.
          const { countryCode, nationalNumber: phoneNumber } = body;
          this.saved({ contactType: 'phoneList', countryCode: String(countryCode), phoneNumber, label });
        },
        error: error => this.store.dispatch(this.notifications.failure('An error has occurred', error)),
      });
  }

  /** The value with which a select of this form represents a choice, or none. */
  protected abstract choice(value: string): unknown;

  protected saved(contact: SavedContact): void {
    // Passes on the original kind as well, since an edit may turn an email address into a phone
    // number and the receiver then has to know both lists.
    this.save.emit({ initialContactType: this._initialContactType, ...contact });
  }

  protected fill(contact: Contact): void {
    this._initialContactType = 'emailAddress' in contact ? 'emailList' : 'phoneList';
    // Also updates `currentContactType` through the subscription in the constructor, so that the
    // active form matches the contact.
    this.contactType.setValue(this.choice(this._initialContactType));
    if ('emailAddress' in contact) {
      this.emailForm.patchValue(contact);
    } else {
      const { countryCode, phoneNumber, label } = contact;
      // `setValue` demands a value for every control, hence the object in the exact shape of the
      // form.
      this.phoneForm.setValue({ phone: { countryCode: this.choice(String(countryCode)), phoneNumber }, label });
    }
  }

  /**
   * Can only run during construction, because it calls `inject`. A configured code that is not
   * among the known ones is dropped, and the select starts without a choice.
   */
  private presetCode(): string {
    const { phoneCountryCode } = inject(AUTHENTICATION_CONFIG).mfa;
    return this.knownCodes().includes(phoneCountryCode) ? phoneCountryCode : '';
  }
}
