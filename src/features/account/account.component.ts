/*
 * Shows who the member is, their company, their language and the app's version, and logs them out
 * once they confirm. Profile, company name and language reach the template as streams from shared
 * services. The constructor asks for the member's dimensions, while the version is fetched
 * whenever the page is entered.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { AuthService } from '~/auth/app';
import { CompanyService } from '~/data/company';
import { AppVersion } from '~/device';
import { DimensionService, I18nFacadeService, PersonProfileFacadeService } from '~/mobile-platform';
import { ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { fullName, ROUTES } from '~/util';

/** The tab from which the member reaches everything about themselves, and the way out. */
@Component({
  selector: 'app-account',
  standalone: false,
  templateUrl: './account.component.html',
  styleUrl: './account.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountComponent implements ViewWillEnter {
  private readonly auth = inject(AuthService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly appVersion = inject(AppVersion);
  private readonly i18n = inject(I18nFacadeService);

  protected readonly profile$ = inject(PersonProfileFacadeService).current$;
  protected readonly companyName$ = inject(CompanyService).name$;
  protected readonly language$ = this.i18n.currentLanguageName$;
  /**
   * Empty until the first answer arrives; being a signal, it refreshes the OnPush view when set.
   */
  protected readonly version = signal('');

  protected readonly routes = ROUTES.ACCOUNT;
  protected readonly fullName = fullName;

  constructor() {
    // Called in the constructor because inject works only in an injection context, not in a later
    // hook.
    inject(DimensionService).loadUserDimensions();
  }

  /** The label of the row as long as the company is not known. */
  protected get yourCompany(): string {
    return this.i18n.get('company-page', 'your-company');
  }

  /**
   * Ionic may keep a page alive and show it again, so this can run more than once for one
   * component.
   */
  async ionViewWillEnter(): Promise<void> {
    this.version.set(await this.appVersion.getVersionNumber());
  }

  protected async logOut(): Promise<void> {
    const { Agree, Cancel } = ModalDialogButtonAction;
    const text = (key: string): string => this.i18n.get('account-page', key);
    const { action } = await this.dialogs.open({
      title: text('logout'),
      subTitle: text('logout-confirmation-question'),
      buttons: [
        { text: text('logout'), size: 'xlarge', variant: 'basic', action: Agree },
        { text: text('nevermind'), size: 'xlarge', variant: 'basic-reverse', action: Cancel },
      ],
    });
    // Any outcome other than Agree leaves the member signed in.
    if (action === Agree) await this.auth.logout();
  }
}
