import { MediaMatcher } from '@angular/cdk/layout';
import { ChangeDetectionStrategy, Component, ElementRef, inject, signal, ViewChild, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { ViewDidEnter, ViewDidLeave } from '@ionic/angular/common';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { debounceTime, filter, fromEvent, map, merge } from 'rxjs';
import {
  AuthenticationType,
  AuthPackageLabelsService,
  AuthService,
  BlackListService,
  CredentialStoreService,
  isOssoConfig,
} from '~/auth/app';
import { LoginFacade, OstrelLoginFormComponent } from '~/auth/core';
import { environment } from '~/environments';
import { LoaderService, ToastService } from '~/mobile-platform';
import { ROUTES } from '~/util';
import { isKnownMember, rememberMember } from '../known-member';
import { OneAttempt } from '../one-attempt.service';
import { BiometricSignInService } from './biometric-sign-in.service';

enum Tab {
  Login = 0,
  Register = 1,
}

const devMode: boolean = environment.authComponents.devModeEnabled;
const staffAddress = `@${environment.authComponents.staffEmailDomain.toLowerCase()}`;

/** The start of the app: members sign in here, others register. */
@Component({
  selector: 'app-login',
  standalone: false,
  templateUrl: './login-page.component.html',
  styleUrl: './login-page.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(window:pageshow)': '$event.persisted ? startAfresh() : takeUpFilledIn()' },
})
export class LoginPageComponent implements ViewDidEnter, ViewDidLeave {
  private readonly attempt = inject(OneAttempt);
  private readonly auth = inject(AuthService);
  private readonly labels = inject(AuthPackageLabelsService);
  private readonly facade = inject(LoginFacade);
  private readonly blackList = inject(BlackListService);
  private readonly credentials = inject(CredentialStoreService);
  private readonly biometrics = inject(BiometricSignInService);
  private readonly loader = inject(LoaderService);
  private readonly toasts = inject(ToastService);
  private readonly navigation = inject(NavController);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  @ViewChild(OstrelLoginFormComponent) private readonly ostrelLoginForm?: OstrelLoginFormComponent;
  @ViewChild('username', { read: ElementRef }) private readonly username?: ElementRef<HTMLInputElement>;

  protected readonly loginForm = new FormGroup({
    username: new FormControl<string | null>(null, Validators.required),
    password: new FormControl<string | null>(null, Validators.required),
  });
  protected readonly isOsso = toSignal(this.auth.authConfig$.pipe(map(isOssoConfig)), { requireSync: true });
  protected readonly selectedTab = signal(Tab.Login);

  // Measured once: the keyboard makes the page lower, which must not hide the logos.
  protected readonly showLogo = !inject(MediaMatcher).matchMedia('(max-height: 607px)').matches;
  protected readonly showBrand = !inject(MediaMatcher).matchMedia('(max-height: 667px)').matches;

  constructor() {
    this.chooseRegisterOrLoginTab();
    this.freeStoppedPage();
  }

  ionViewDidEnter(): void {
    this.chooseRegisterOrLoginTab();
    this.takeUpFilledIn();
    if (!this.isOsso() && !this.auth.waitsForTap) this.login();
    this.allowSwipeBack(false);
  }

  ionViewDidLeave(): void {
    this.allowSwipeBack(true);
    this.loginForm.reset();
  }

  /** When a browser restores this page from its cache, the loader is still up and the password is still filled in. */
  protected startAfresh(): void {
    void this.loader.hide();
    this.loginForm.reset();
  }

  /** When the member comes back, the browser fills in the address again, but fires no event from which the form would learn it. */
  protected takeUpFilledIn(): void {
    const typed = this.username?.nativeElement.value;
    if (typed) this.loginForm.controls.username.setValue(typed);
  }

  protected login(): void {
    rememberMember();
    if (this.auth.authenticatorType !== AuthenticationType.osso) {
      this.auth.login();
      return;
    }
    void this.attempt.run(() => (devMode ? this.devModeLogin() : this.prodModeLogin()));
    this.labels.updateAuthPackageLabels();
  }

  protected navigateToForgotPassword(): void {
    rememberMember();
    this.labels.updateAuthPackageLabels();
    void this.navigation.navigateForward(ROUTES.OSSO.FORGOT_PASSWORD.PATH);
  }

  protected loginUsingBiometrics(): Promise<void> {
    return this.attempt.run(async () => {
      const credentials = await this.biometrics.askForCredentials();
      if (!credentials) return;
      this.loginForm.setValue(credentials);
      if (!(await this.isBlacklisted(credentials.username))) this.ostrelLoginForm?.formSubmit();
    });
  }

  private async prodModeLogin(): Promise<void> {
    if (this.loginForm.invalid) return;
    const { username, password } = this.loginForm.getRawValue();
    this.facade.createAndSetEmailToken(username ?? '');
    const email = this.getFormEmail();
    void this.credentials.saveUnverifiedCredentials(email, password);
    if (await this.isBlacklisted(email)) return;
    if (!email.endsWith(staffAddress)) this.ostrelLoginForm?.preLogin();
    this.ostrelLoginForm?.formSubmit();
  }

  private async devModeLogin(): Promise<void> {
    if (!(await this.isBlacklisted(this.getFormEmail()))) this.ostrelLoginForm?.preLogin();
  }

  private getFormEmail(): string {
    const { username } = this.loginForm.controls;
    const email = (username.value ?? '').trim().toLowerCase();
    username.setValue(email);
    return email;
  }

  /** True when the attempt must stop. Otherwise the loader stays up for what follows. */
  private async isBlacklisted(email: string): Promise<boolean> {
    this.loader.show('');
    // Held, so that the failure of another request doesn't take the loader down.
    this.loader.hold();
    try {
      const answer = await this.blackList.checkBlacklist(email);
      if (answer && !answer.isBlacklisted) return false;
      await this.loader.hide();
      if (answer) {
        const { companyCode } = answer;
        await this.navigation.navigateForward([ROUTES.INVALID_ACCOUNT.PATH, { email, ...(companyCode && { companyCode }) }]);
      }
    } catch (error) {
      void this.toasts.error((error as Error).message);
      await this.loader.hide();
    }
    return true;
  }

  /** Shows the registration to people who are new on this phone. */
  private chooseRegisterOrLoginTab(): void {
    const isKnown = this.auth.hasRegistered || this.auth.hasLoggedIn || isKnownMember();
    this.selectedTab.set(isKnown ? Tab.Login : Tab.Register);
  }

  /** Takes the loader down when the member stops the browser (Escape, or its Stop button) before the identity provider has answered. */
  private freeStoppedPage(): void {
    // Older browsers lack the Navigation API.
    const { navigation } = window as { navigation?: EventTarget };
    if (!navigation) return;
    merge(fromEvent(navigation, 'navigate'), fromEvent(navigation, 'navigateerror'))
      .pipe(
        // A new navigation also fails the pending one, just before its own event.
        debounceTime(0),
        filter(({ type }) => type === 'navigateerror'),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.loader.hide());
  }

  private allowSwipeBack(allowed: boolean): void {
    if (this.outlet) this.outlet.swipeGesture = allowed;
  }
}
