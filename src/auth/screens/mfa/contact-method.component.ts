import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  computed,
  inject,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { isEqual } from 'es-toolkit';
import { catchError, combineLatest, debounceTime, of, switchMap, tap } from 'rxjs';
import {
  accountEmail,
  type Contact,
  type ContactType,
  injectLabels,
  MfaActions,
  MfaComponentService,
  MfaFacade,
  MfaService,
} from '~/auth/core';
import { ContactMethodStep } from '../config';
import { CodeSteps } from './code-steps';
import { ResendCodeTimer } from './resend-code-timer';

interface SentCode {
  contact: Contact;
  type: ContactType;
}

/** Sends a one-time code to a contact of the member's choice, and takes the code. */
@Component({
  selector: 'mfa-contact-method',
  standalone: false,
  templateUrl: './contact-method.component.html',
  styleUrl: './contact-method.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [CodeSteps, ResendCodeTimer],
  host: { class: 'mfa-contact-method' },
})
export class MfaContactMethodComponent {
  private readonly mfa = inject(MfaComponentService);
  private readonly service = inject(MfaService);
  private readonly facade = inject(MfaFacade);
  private readonly steps = inject(CodeSteps);
  private readonly timer = inject(ResendCodeTimer);
  private readonly changes = inject(ChangeDetectorRef);

  protected readonly Step = ContactMethodStep;
  protected readonly labels = injectLabels('SELECT_CONTACT');
  protected readonly wait = this.timer.remaining;

  private readonly status = toSignal(this.facade.status$);
  private readonly stored = toSignal(this.facade.contactDetails$);
  /** Members with verified contacts choose one of them; others enter their first. */
  protected readonly hasContactMethod = computed(() => this.status() === 'VERIFIED');
  protected readonly contacts = computed(() => [...(this.stored()?.emailList ?? []), ...(this.stored()?.phoneList ?? [])]);

  protected readonly isAsking = computed(() => this.mfa.isSaving() || this.mfa.isAskingForCode());

  protected readonly currentStep = this.steps.current;
  protected readonly currentContactMethod = signal<'email' | 'phone'>('email');
  /** The contact to which the next code goes. */
  protected readonly selectedContactMethod = signal<Contact | undefined>(undefined);
  protected readonly phoneType = signal<'SMS' | 'PHONE'>('SMS');
  /** The way in which the next code is sent. The form's own choice counts only until a contact was chosen. */
  protected readonly contactType = computed((): ContactType => {
    const contact = this.selectedContactMethod();
    const isPhone = contact ? 'phoneNumber' in contact : this.currentContactMethod() === 'phone';
    return isPhone ? this.phoneType() : 'EMAIL';
  });
  private asked?: SentCode;
  /** The last code that was sent. It is the one to enter, whatever was chosen since. */
  protected readonly sent = signal<SentCode | undefined>(undefined);
  /** Compares contacts by content, since the back end's answers bring new objects while the member chooses. */
  protected readonly isSame = isEqual;
  /** The contact from the form that the back end has stored by now. */
  private enrolled?: Contact;

  protected readonly emailFormGroup = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: accountEmail }),
  });
  protected readonly phoneFormGroup = new FormGroup({
    /** Set only by a successful check of the number, so that the form stays invalid without one. */
    countryCode: new FormControl('', { nonNullable: true, validators: Validators.required }),
    phoneNumber: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, ({ value }) => (value && this.isRefused ? { phoneInvalid: true } : null)],
    }),
  });
  /**
   * Kept for a validator: an error set by hand would go as soon as the form is validated again. Holds until the next check, since a
   * message that goes and comes at every letter is read out at every letter.
   */
  private isRefused = false;
  private nationalNumber = '';

  constructor() {
    const { email } = this.emailFormGroup.controls;
    combineLatest([this.facade.username$, this.facade.status$])
      .pipe(takeUntilDestroyed())
      .subscribe(([username]) => {
        if (username && email.pristine) email.setValue(username);
        this.changes.markForCheck();
      });
    this.checkPhoneNumbers();
    this.followRequests();
  }

  protected select(contact: Contact): void {
    this.selectedContactMethod.set(contact);
    this.phoneType.set('SMS');
  }

  protected enter(method: 'email' | 'phone'): void {
    this.currentContactMethod.set(method);
    this.phoneType.set('SMS');
  }

  protected handleSendCode(): void {
    if (this.isAsking()) return;
    if (!this.hasContactMethod()) {
      const contact = this.enteredContact();
      this.selectedContactMethod.set(contact);
      if (!isEqual(contact, this.enrolled)) {
        this.save(contact);
        return;
      }
    }
    this.getChosenCode();
  }

  protected handleSubmitCode(code: string): void {
    this.mfa.submitCode(code, this.sent()?.type ?? this.contactType());
  }

  /** A member whose code was sent before the page was opened has chosen no contact yet, and does so now. */
  protected handleGetNewCode(): void {
    const sent = this.sent();
    if (sent) this.getCode(sent, true);
    else this._goBackStep();
  }

  protected _goBackStep(): void {
    this.steps.back();
  }

  protected _goForwardStep(): void {
    this.steps.forward();
  }

  private getChosenCode(): void {
    const contact = this.selectedContactMethod();
    if (contact) this.getCode({ contact, type: this.contactType() });
  }

  private getCode(code: SentCode, resubmitFlag?: true): void {
    this.asked = code;
    this.mfa.getCode({ type: code.type, label: code.contact.label, ...(resubmitFlag && { resubmitFlag }) });
  }

  private enteredContact(): Contact {
    if (this.currentContactMethod() === 'email') return { label: 'Email', emailAddress: this.emailFormGroup.value.email ?? '' };
    return { label: 'Phone', countryCode: this.phoneFormGroup.value.countryCode ?? '', phoneNumber: this.nationalNumber };
  }

  private save(contact: Contact): void {
    this.mfa.saveContact(
      'phoneNumber' in contact
        ? { type: 'PHONE', contactDetails: { phoneList: [contact] } }
        : { type: 'EMAIL', contactDetails: { emailList: [contact] } },
    );
  }

  private checkPhoneNumbers(): void {
    const { countryCode, phoneNumber } = this.phoneFormGroup.controls;
    phoneNumber.valueChanges
      .pipe(
        // Drops the result of the last check, which was about another number.
        tap(() => countryCode.reset()),
        debounceTime(250),
        switchMap(text => (text ? this.service.validatePhoneNumber(text).pipe(catchError(() => of(undefined))) : of(undefined))),
        takeUntilDestroyed(),
      )
      .subscribe(answer => {
        const body = answer?.body;
        const isValid = !!body?.valid && !!body.countryCode && !!body.nationalNumber;
        this.nationalNumber = body?.nationalNumber ?? '';
        if (isValid) countryCode.setValue(body.countryCode ?? '');
        this.isRefused = !!body && !isValid;
        phoneNumber.updateValueAndValidity({ emitEvent: false });
        this.changes.markForCheck();
      });
  }

  private followRequests(): void {
    const actions = inject(Actions).pipe(takeUntilDestroyed());
    actions.pipe(ofType(MfaActions.updateUserInfoSuccess)).subscribe(() => {
      this.enrolled = this.selectedContactMethod();
      this.getChosenCode();
    });
    // The wait also starts after a refused request, or members could ask again and again.
    actions.pipe(ofType(MfaActions.challengeMethodSuccess, MfaActions.challengeMethodFail)).subscribe(({ type }) => {
      this.timer.start();
      if (type !== MfaActions.challengeMethodSuccess.type) return;
      this.sent.set(this.asked);
      this._goForwardStep();
    });
    actions.pipe(ofType(MfaActions.authenticateMethodSuccess)).subscribe(() => this.timer.stop());
  }
}
