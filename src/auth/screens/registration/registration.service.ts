import { inject, Injectable, NgModule } from '@angular/core';
import { NavigationEnd, NavigationError, Router } from '@angular/router';
import { BehaviorSubject, filter, firstValueFrom, type Observable } from 'rxjs';
import { AuthPackageLabelsService } from '~/auth/app';
import { AuthFacade } from '~/auth/core';
import { type AcceptedDocument, ApiService, I18nFacadeService } from '~/mobile-platform';
import { MAINTENANCE_ERROR, unread } from '~/util';

/** The data that somebody has entered during the registration. */
export interface RegistrationData {
  email: string;
  firstName: string;
  lastName: string;
  acceptedDocuments: AcceptedDocument[];
  language: string;
  country: string;
  variation: string;
  companyCode: string;
  /** Only companies with a register of their employees ask for these. */
  gender?: string;
  employeeNumber?: string;
  dob?: string;
}

export const DEFAULT_REGISTRATION_DATA: RegistrationData = {
  email: '',
  firstName: '',
  lastName: '',
  acceptedDocuments: [],
  language: 'English (United States)',
  country: 'United States',
  variation: '',
  companyCode: '',
};

export enum RegistrationError {
  FAILED_ACCOUNT_CHECK = 'failed-account-check',
  FAILED_CREATING_ONBOARDING_PROFILE = 'failed-creating-onboarding-profile',
}

/** Keeps the data of a registration from page to page, and checks them. The messages of its errors are texts for the member. */
@Injectable()
export class RegistrationService {
  private readonly api = inject(ApiService);
  private readonly auth = inject(AuthFacade);
  private readonly labels = inject(AuthPackageLabelsService);
  private readonly router = inject(Router);
  private readonly texts = inject(I18nFacadeService).featureGetter('registration');

  readonly registrationData$ = new BehaviorSubject(DEFAULT_REGISTRATION_DATA);

  /** Begins a new registration with a company code: nothing of an earlier one may reach the next person's profile. */
  begin(companyCode: string, variation: string): void {
    this.registrationData$.next({ ...DEFAULT_REGISTRATION_DATA, companyCode, variation });
  }

  setRegistrationData(partial: Partial<RegistrationData>): void {
    this.registrationData$.next({ ...this.registrationData$.value, ...partial });
  }

  async checkAccountExistence(email: string): Promise<boolean> {
    const answer$ = this.api.getRecord<{ exists: boolean }>('mp-osso/user/validate', 'exists', { params: { email } });
    return (await this.answer(answer$, RegistrationError.FAILED_ACCOUNT_CHECK)).exists;
  }

  /** Whether people with an address of that domain may join the company. */
  validateCompanyDomain(email: string): Promise<boolean> {
    const { variation } = this.registrationData$.value;
    return this.answer(
      this.api.get('proxy/plugin/blacklist/is-allowed-domain', { params: { email }, variation }),
      RegistrationError.FAILED_ACCOUNT_CHECK,
    );
  }

  async createOnboardingProfile(): Promise<void> {
    const { email, variation, firstName, lastName, companyCode, dob, employeeNumber, gender, ...data } =
      this.registrationData$.value;
    const profile = {
      timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
      email,
      variation,
      metadata: { firstName, lastName, companyCode, acceptedDocs: data.acceptedDocuments, dob, employeeNumber, gender },
    };
    await this.answer(
      this.api.post('proxy/create-onboarding-profile', profile).pipe(unread()),
      RegistrationError.FAILED_CREATING_ONBOARDING_PROFILE,
    );
  }

  /** Hands over to the sign-in screens, which ask for a password and create the account, and ends when they are open. */
  async redirectToSetPasswordPage(): Promise<void> {
    const { country, language, firstName, lastName, email: username } = this.registrationData$.value;
    this.labels.updateAuthPackageLabels();
    const opened = firstValueFrom(
      this.router.events.pipe(filter(event => event instanceof NavigationEnd || event instanceof NavigationError)),
    );
    this.auth.enterPrefilledRegistration({ country, language, firstName, lastName, username });
    await opened;
  }

  private async answer<T>(request$: Observable<T>, textKey: RegistrationError): Promise<T> {
    try {
      return await firstValueFrom(request$);
    } catch (error) {
      throw error === MAINTENANCE_ERROR ? error : new Error(this.texts.get(textKey), { cause: error });
    }
  }
}

/** For the root of the app: the login page and the registration pages, which load later, share one record. */
@NgModule({ providers: [RegistrationService] })
export class RegistrationServiceModule {
  constructor() {
    if (inject(RegistrationServiceModule, { optional: true, skipSelf: true })) {
      throw new Error('RegistrationServiceModule is already loaded. Import it in the AppModule only');
    }
  }
}
