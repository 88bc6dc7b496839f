/*
 * Turns a company code into the next screen of the registration. Submitting derives a secret from
 * the code, asks for the company's variation and then for its authentication configuration, which
 * decides between the login, the company's own page and the app's general pages. All of it runs
 * inside RegistrationAttempt, so the steps return a function that leads on instead of navigating
 * themselves, and it is not called once the member has left the page.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { AuthCapability, AuthenticationConfigService, AuthService, isOssoConfig } from '~/auth/app';
import { CompanyService } from '~/data/company';
import { DimensionService, I18nFacadeService, MpLoggerService } from '~/mobile-platform';
import { ErrorCode, ROUTES } from '~/util';
import { RegistrationAttempt } from '../attempt.service';
import { RegistrationService } from '../registration.service';

/** The form for the company code, with which a registration begins. The company decides how it goes on. */
@Component({
  selector: 'app-registration',
  standalone: false,
  templateUrl: './registration.component.html',
  styles: `
    solvance-hint {
      margin-bottom: 8px;
      white-space: normal;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RegistrationComponent {
  private readonly attempt = inject(RegistrationAttempt);
  private readonly auth = inject(AuthService);
  private readonly authConfig = inject(AuthenticationConfigService);
  private readonly companies = inject(CompanyService);
  private readonly dimensions = inject(DimensionService);
  private readonly registration = inject(RegistrationService);
  private readonly navigation = inject(NavController);
  private readonly logger = inject(MpLoggerService).getInstance('RegistrationComponent');
  private readonly texts = inject(I18nFacadeService).featureGetter('login-page');

  /** The last code that belongs to no company, according to the back end. */
  protected readonly unknownCode = signal<string | undefined>(undefined);
  protected readonly form = new FormGroup({
    companyCode: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  protected async submit(): Promise<void> {
    if (this.form.invalid) return;
    const companyCode = this.form.getRawValue().companyCode.trim();
    await this.attempt.run(
      () => this.enter(companyCode),
      // Only the request that looks up the code fails with a status.
      error => this.texts.get((error as { status?: number }).status === 400 ? 'invalid-code' : ErrorCode.somethingWentWrong),
    );
  }

  private async enter(companyCode: string): Promise<(() => unknown) | undefined> {
    const secret = this.companies.secretByCode(companyCode);
    const { variation } = await firstValueFrom(this.dimensions.getVariationBySecret(secret));
    // No variation is not treated as an error: the code is kept in unknownCode, and undefined
    // leaves the member here without a toast.
    if (!variation) {
      this.unknownCode.set(companyCode);
      return undefined;
    }

    const config = await firstValueFrom(this.authConfig.loadBySecret$(secret));
    // Without self-registration the member gets the login, and nothing is stored for a
    // registration.
    if (!this.auth.isSupported(AuthCapability.userRegistration, config)) {
      this.logger.info(`Registration is not supported for ${config?.type}`);
      return () => this.auth.login();
    }
    // Code and variation are handed over before the navigation, because the guards of the
    // following pages turn away anyone without them.
    this.registration.begin(companyCode, variation);
    // Both are needed, since the company's own page loads its layout by the featureId. An osso
    // configuration without one leads to the general pages.
    const hasOwnPage = isOssoConfig(config) && !!config?.registration?.featureId;
    return () => this.navigation.navigateForward(hasOwnPage ? ROUTES.REGISTRATION.CUSTOM.PATH : ROUTES.REGISTRATION.PATH);
  }
}
