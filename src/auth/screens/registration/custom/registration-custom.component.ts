/*
 * Shows a page laid out by the company and leads an employee through it to an account. The
 * renderer draws the layout with the values in data, and reports inputs, form state and clicks
 * back. Inputs are collected in entries; the confirm button looks them up in the register, checks
 * the address for an existing account and stores the result in RegistrationService. The
 * registration data must hold company code and variation before the component is created, since
 * both are used at once.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import {
  catchError,
  combineLatest,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  map,
  type Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { AuthenticationConfigService } from '~/auth/app';
import { CompanyService } from '~/data/company';
import { DocumentFacadeService, toAcceptedDocuments } from '~/data/documents';
import { type AcceptedDocument, I18nFacadeService, LoaderService, MpLoggerService, ToastService } from '~/mobile-platform';
import { awaitedLayout, QuarlConfigLoaderService } from '~/page-builder';
import { ErrorCode, MAINTENANCE_ERROR, ROUTES } from '~/util';
import { QuarlManifestManagerService, type Block, type BlockEvent, type FormState } from '~/widget-core';
import { RegistrationAttempt } from '../attempt.service';
import { RegistrationService } from '../registration.service';
import { CustomRegistrationService, type EmployeeLookup, type RegistrationLookupResult } from './custom-registration.service';

/** The data to which the blocks of the company's page can be bound. */
interface RegistrationPageData {
  /**
   * True until the documents are accepted and the form is valid; after the start, only
   * checkValidity works it out.
   */
  isInvalid: boolean;
  emailExists: boolean;
  invalidDataProvided: boolean;
  /** The addresses of the terms of use and of the privacy policy. */
  tou: string;
  pp: string;
}

/** Registers employees on a page that their company has configured, and finds them in the company's own register. */
@Component({
  selector: 'app-registration-custom',
  standalone: false,
  template: `
    <solvance-auth-container [goBackButton]="false">
      @if (widgetsFailure()) {
        <p class="failure" solvanceType="title-3" role="alert">{{ 'something-went-wrong' | i18n }}</p>
      } @else if (layout(); as layout) {
        <quarl-renderer
          [slotConfig]="layout"
          [data]="data()"
          (formStateChange)="formStateChange($event)"
          (writeDataChange)="onInputsUpdate($event)"
          (blockEvent)="onButtonClickEvent($event)"
        />
      }
    </solvance-auth-container>
  `,
  // No margin on a phone, since the company's page brings its own.
  styles: `
    solvance-auth-container {
      --auth-margin: 0px;
    }

    quarl-renderer {
      display: block;
    }

    .failure {
      padding: var(--medium-2) var(--small-5);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RegistrationCustomComponent {
  private readonly attempt = inject(RegistrationAttempt);
  private readonly authConfig = inject(AuthenticationConfigService);
  private readonly companies = inject(CompanyService);
  private readonly layouts = inject(QuarlConfigLoaderService);
  private readonly loader = inject(LoaderService);
  private readonly logger = inject(MpLoggerService).getInstance('RegistrationCustomComponent');
  private readonly navigation = inject(NavController);
  private readonly register = inject(CustomRegistrationService);
  private readonly registration = inject(RegistrationService);
  private readonly texts = inject(I18nFacadeService).featureGetter('registration');
  private readonly toasts = inject(ToastService);

  /** Without the list of widgets, no block can be drawn. The service that loads the list tries again. */
  protected readonly widgetsFailure = toSignal(inject(QuarlManifestManagerService).failure$);
  /**
   * toSignal subscribes at once, so load may run while the fields are still being set. The
   * services and texts that it uses have to be declared above this line.
   */
  protected readonly layout = toSignal(this.layout$());
  protected readonly data = signal<RegistrationPageData>({
    isInvalid: true,
    emailExists: false,
    invalidDataProvided: false,
    tou: '',
    pp: '',
  });

  private entries: EmployeeLookup = { email: '', dob: '', employeeId: '' };
  private isDocumentsAccepted = false;
  private isFormValid = true;
  private acceptedDocuments: AcceptedDocument[] = [];

  constructor() {
    const { variation } = this.registration.registrationData$.value;
    const documents = inject(DocumentFacadeService);
    documents.newestDocumentsV2$.pipe(takeUntilDestroyed()).subscribe(newest => {
      // A link is given only for a type that is among the newest documents. With the variation
      // 'v1' it ends in ';variation=v1', a matrix parameter of the route; a missing type gives an
      // empty string.
      const link = (wanted: string): string =>
        newest.some(({ type }) => type === wanted)
          ? `/${ROUTES.REGISTRATION.REGISTRATION_SINGLE_DOCUMENT.PATH.replace(':id', wanted)};variation=${variation}`
          : '';
      this.acceptedDocuments = toAcceptedDocuments(newest);
      this.update({ tou: link('terms-of-use'), pp: link('privacy-policy') });
    });
    documents.loadDocumentV2Types(variation);
    documents.loadNewestDocumentsV2(variation);
  }

  protected formStateChange({ state }: FormState): void {
    this.isFormValid = state.valid;
  }

  protected onInputsUpdate(written: unknown): void {
    // The written data has no fixed type, so a missing or null field becomes '' and a number such
    // as 42 becomes '42'.
    const text = (key: keyof EmployeeLookup): string => String((written as Partial<EmployeeLookup>)[key] ?? '');
    this.entries = { email: text('email'), dob: text('dob'), employeeId: text('employeeId') };
    this.update({ emailExists: false });
    this.checkValidity();
  }

  protected onButtonClickEvent({ eventTypeUnique }: BlockEvent): void {
    if (eventTypeUnique === 'button:buttonClick:confirmDetails') {
      void this.attempt.run(() => this.confirm());
    } else if (eventTypeUnique === 'button:buttonClick:tosCheckbox') {
      // The event is read for its name only, so each click flips the flag: true after the first,
      // false after the second. It matches the checkbox as long as both start unchecked.
      this.isDocumentsAccepted = !this.isDocumentsAccepted;
      this.checkValidity();
    }
  }

  /**
   * Returns undefined to stay on the page without a toast, as for an employee who was not found.
   * An existing account sets its flag and throws as well, so that RegistrationAttempt also shows
   * the text in a toast.
   */
  private async confirm(): Promise<(() => unknown) | undefined> {
    this.update({ invalidDataProvided: false, emailExists: false });
    // Read before the first await, as lookUp does too, so that the address checked and stored is
    // the one looked up, even if the inputs change meanwhile.
    const { email, dob, employeeId } = this.entries;
    const employee = await this.lookUp();
    if (!employee) {
      this.update({ invalidDataProvided: true });
      return undefined;
    }
    if (await this.registration.checkAccountExistence(email)) {
      this.update({ emailExists: true });
      throw new Error(this.texts.get('email-account-exists'));
    }

    const [firstName, lastName, gender] = [employee.firstName ?? '', employee.lastName ?? '', employee.gender ?? ''];
    const { acceptedDocuments } = this;
    this.registration.setRegistrationData({
      firstName,
      lastName,
      gender,
      email,
      employeeNumber: employeeId,
      acceptedDocuments,
      dob,
    });
    // The register may lack a name. With 'Ana' and '' the member goes to the names page, which
    // creates the profile itself on submit. The address had to be stored first, since that page's
    // guard demands it.
    if (!firstName || !lastName) return () => this.navigation.navigateForward(ROUTES.REGISTRATION.NAMES.PATH);
    await this.registration.createOnboardingProfile();
    return () => this.registration.redirectToSetPasswordPage();
  }

  /** Gives null for somebody who was not found, for whatever reason: the company's page shows that. */
  private async lookUp(): Promise<RegistrationLookupResult | null> {
    const proxy = this.authConfig.config?.registration?.lookupProxy?.trim();
    if (!proxy) {
      this.logger.error('Proxy not provided in authentication configuration');
      return null;
    }
    // "plugin:employees" is the path "plugin/employees"; further colons belong to the path.
    return firstValueFrom(this.register.validate(proxy.replace(':', '/'), this.entries).pipe(catchError(() => of(null))));
  }

  private layout$(): Observable<Block[] | undefined> {
    const companyCode$ = this.registration.registrationData$.pipe(
      map(({ companyCode }) => companyCode),
      distinctUntilChanged(),
    );
    // switchMap drops a load under way when the configuration or the code changes, so an older
    // layout cannot replace a newer one. Without a featureId there is nothing to load, and no
    // loader is shown.
    return combineLatest([this.authConfig.cachedConfig$, companyCode$]).pipe(
      switchMap(([config, companyCode]) => {
        const featureId = config?.registration?.featureId;
        return featureId ? this.load(featureId, companyCode) : of(undefined);
      }),
    );
  }

  /**
   * The loader stays up while only awaitedLayout has come, since that value is filtered out.
   * catchError stands before the tap, so that the undefined it puts in place of a failure hides
   * the loader too.
   */
  private load(featureId: string, companyCode: string): Observable<Block[] | undefined> {
    this.loader.show();
    return this.layouts.getQuarlConfig(featureId, this.companies.secretByCode(companyCode)).pipe(
      filter(layout => layout !== awaitedLayout),
      catchError((error: unknown) => {
        if (error !== MAINTENANCE_ERROR) void this.toasts.error(this.texts.get(ErrorCode.somethingWentWrong));
        this.logger.error('The registration page could not be loaded', error);
        return of(undefined);
      }),
      tap(() => void this.loader.hide()),
    );
  }

  private checkValidity(): void {
    this.update({ isInvalid: !this.isDocumentsAccepted || !this.isFormValid });
  }

  /**
   * Makes a new object, since a signal tells its readers nothing of a change made inside the old
   * one.
   */
  private update(change: Partial<RegistrationPageData>): void {
    this.data.update(data => ({ ...data, ...change }));
  }
}
