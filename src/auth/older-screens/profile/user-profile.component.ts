import { ChangeDetectionStrategy, Component, computed, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  AUTHENTICATION_CONFIG,
  AuthenticationFacade,
  AuthFacade,
  injectLabels,
  type KeyValue,
  UserProfileFacade,
} from '~/auth/core';

/** The data that single sign-on has of a member, who can ask here for a new password and for further ways to receive codes. */
@Component({
  selector: 'osso-user-profile',
  standalone: false,
  templateUrl: './user-profile.component.html',
  styleUrl: './user-profile.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoUserProfileComponent {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly authentication = inject(AuthenticationFacade);
  private readonly profiles = inject(UserProfileFacade);
  private readonly router = inject(Router);

  protected readonly labels = injectLabels('USER_PROFILE');
  protected readonly profile = toSignal(this.profiles.userProfile$);
  private readonly countries = toSignal(this.authentication.countryList$);
  private readonly languages = toSignal(this.authentication.languageList$);
  protected readonly country = computed(() => nameOf(this.profile()?.countryCode, this.countries()));
  protected readonly language = computed(() => nameOf(this.profile()?.languageCode, this.languages()));

  protected readonly mfaEnabled = !this.config.mfa.bypassMfa;
  protected readonly isFederated = toSignal(inject(AuthFacade).isFederatedOrWhitelisted$);

  constructor() {
    this.profiles.getAuthProfile();
    this.authentication.getCountryList();
    this.authentication.getLanguageList();
  }

  protected goBack(): void {
    void this.router.navigate([this.config.common.userProfileReturnRoute]);
  }

  protected updateMFAContacts(): void {
    this.authentication.openUpdateContactsModal();
  }

  protected _requestResetPassword(username: string): void {
    this.profiles.resetUserProfilePassword(username);
  }
}

function nameOf(code: string | undefined, entries: KeyValue[] = []): string | undefined {
  return entries.find(({ key }) => key === code)?.value;
}
