/*
 * Collects the address and the consent, and puts the address through three checks in turn: the
 * blacklist, the company's domain and an existing account. Each entry of the page loads the
 * documents anew behind the loader; the subscription in the constructor hides it when loading ends
 * and decides whether consent is required. Submitting runs the checks in RegistrationAttempt, so a
 * refusal throws the text of its toast, and the data is stored only at the step that leads on to
 * the names page.
 */
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, computed, inject, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular/common';
import { NavController } from '@ionic/angular/nav-controller';
import { catchError, combineLatest, EMPTY, filter, firstValueFrom } from 'rxjs';
import { BlackListService } from '~/auth/app';
import { type CompanyInfoVisibility, CompanyService } from '~/data/company';
import { DocumentFacadeService, toAcceptedDocuments } from '~/data/documents';
import { CompanyCustomDataKey, DimensionService, I18nFacadeService, ImagePipe, LoaderService } from '~/mobile-platform';
import { emailPattern, ROUTES } from '~/util';
import { RegistrationAttempt } from '../attempt.service';
import { RegistrationService } from '../registration.service';

/** Asks for the e-mail address and for consent to the company's legal documents. */
@Component({
  selector: 'app-registration-enter-email',
  standalone: false,
  templateUrl: './enter-email.component.html',
  styleUrl: './registration-page.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RegistrationEnterEmailComponent implements ViewWillEnter {
  private readonly attempt = inject(RegistrationAttempt);
  private readonly blackList = inject(BlackListService);
  private readonly companies = inject(CompanyService);
  private readonly documents = inject(DocumentFacadeService);
  private readonly loader = inject(LoaderService);
  private readonly navigation = inject(NavController);
  private readonly registration = inject(RegistrationService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly texts = this.i18n.featureGetter('registration');

  /**
   * The route's guard has made sure that variation and company code are set before the component
   * is created.
   */
  private readonly variation = this.registration.registrationData$.value.variation;
  private readonly companyCode = this.registration.registrationData$.value.companyCode;

  protected readonly form = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.pattern(emailPattern)] }),
    areDocumentsAccepted: new FormControl(
      { value: false, disabled: true },
      { nonNullable: true, validators: Validators.requiredTrue },
    ),
  });

  private readonly documentTypes = toSignal(this.documents.documentTypesV2$, { requireSync: true });
  protected readonly documentLinks = computed(() =>
    this.documentTypes().map(({ code: type }) => ({ type, variation: this.variation })),
  );

  /**
   * Reading a signal from toSignal throws once its stream has failed. EMPTY ends the stream
   * quietly instead, and company stays undefined if nothing came before.
   */
  protected readonly company = toSignal(this.companies.getCompanyDataByCode$(this.companyCode).pipe(catchError(() => EMPTY)));
  protected readonly logo$ = inject(ImagePipe).tryImage(this.companies.getCompanyLogoUrl(this.companyCode));
  private readonly dimensions = inject(DimensionService);
  private readonly visibility = computed(() => {
    const uid = CompanyCustomDataKey.companyInfoVisibility;
    return this.dimensions.findCustomData<{ companyVisibility?: CompanyInfoVisibility }>(this.company()?.customData, uid)
      ?.companyVisibility;
  });
  protected readonly showLogo = computed(() => this.companies.isLogoVisible(this.visibility()));
  protected readonly showName = computed(() => this.companies.isNameVisible(this.visibility()));

  /** "Email address is invalid." */
  protected get emailError(): string {
    return `${this.texts.get('email-label')} ${this.i18n.get('invalid-account', 'is-invalid')}`;
  }

  constructor() {
    const changes = inject(ChangeDetectorRef);
    const { areDocumentsAccepted } = this.form.controls;
    combineLatest([this.documents.isLoading$, this.documents.newestDocumentsV2$])
      .pipe(
        filter(([isLoading]) => !isLoading),
        takeUntilDestroyed(),
      )
      .subscribe(([, newest]) => {
        void this.loader.hide();
        // Some companies have no documents. The checkbox is disabled then, so that it is not required.
        if (newest.length) areDocumentsAccepted.enable();
        else areDocumentsAccepted.disable();
        // Enabling a control changes neither an input nor a signal, so this OnPush view has to be
        // marked by hand.
        changes.markForCheck();
      });
  }

  /**
   * Ionic can keep a page alive and calls this again on a return, when the constructor does not
   * run.
   */
  ionViewWillEnter(): void {
    this.loader.show();
    this.documents.loadDocumentV2Types(this.variation);
    this.documents.loadNewestDocumentsV2(this.variation);
  }

  protected async submit(): Promise<void> {
    if (this.form.invalid) return;
    const email = this.form.getRawValue().email.trim().toLowerCase();
    const acceptedDocuments = toAcceptedDocuments(await firstValueFrom(this.documents.newestDocumentsV2$));
    await this.attempt.run(async () => {
      // There are three outcomes: true refuses, false goes on, and anything else ends quietly on
      // this page.
      const isBlacklisted = await this.blackList.isInBlacklist(email, this.variation);
      if (isBlacklisted) return () => this.refuse(email);
      // Without an answer, nobody may go on.
      if (isBlacklisted !== false) return undefined;
      // Only a clear false refuses; another answer, such as undefined, lets the address go on to
      // the next check.
      if ((await this.registration.validateCompanyDomain(email)) === false) {
        throw new Error(this.texts.get('invalid-company-domain'));
      }
      if (await this.registration.checkAccountExistence(email)) throw new Error(this.texts.get('email-account-exists'));
      // Stored here and not earlier, so that a member who left during the checks leaves the
      // registration data untouched.
      return () => {
        this.registration.setRegistrationData({ email, acceptedDocuments });
        return this.navigation.navigateForward(ROUTES.REGISTRATION.NAMES.PATH);
      };
    });
  }

  /**
   * The navigation is started but not awaited, because RegistrationAttempt shows the thrown text
   * only while the member still counts as being on this page.
   */
  private refuse(email: string): never {
    const parameters = { email, registration: true, companyCode: this.companyCode };
    void this.navigation.navigateForward([ROUTES.INVALID_ACCOUNT.PATH, parameters]);
    throw new Error(this.texts.get('email-blacklisted'));
  }
}
