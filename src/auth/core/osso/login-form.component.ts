import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  Output,
  ViewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { filter } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthValidators } from './auth-validators';
import { AuthFacade } from '../session/auth.facade';
import { LoginFacade } from './login.facade';
import { OssoService } from './osso.service';

type Text = FormControl<string | null>;

let created = 0;

/** The form around a login page's own inputs for user name and password. It posts them to the identity provider. */
@Component({
  selector: 'ostrel-login-form',
  standalone: false,
  templateUrl: './login-form.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelLoginFormComponent implements OnChanges {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly facade = inject(LoginFacade);
  private readonly auth = inject(AuthFacade);
  private readonly osso = inject(OssoService);
  private readonly view = inject(ChangeDetectorRef);

  @Input() id = `login-form-${created++}`;
  /** The host's form, whose controls take the place of this form's own. */
  @Input() formGroup?: FormGroup;
  /** Emits instead of posting when single sign-on is switched off: the host then signs the member in itself. */
  @Output() readonly bypassedLogin = new EventEmitter<{ username: string | null; password: string | null }>();

  @ViewChild('form') private readonly form?: ElementRef<HTMLFormElement>;

  protected readonly loginUrl = this.facade.loginUrl;

  readonly loginForm = new FormGroup({
    username: new FormControl<string | null>(null, AuthValidators.email),
    password: new FormControl<string | null>(null),
    applicationName: new FormControl(this.config.common.appName ?? null),
    rpid: new FormControl(this.config.osso.rpid ?? null),
    failureUrl: new FormControl(this.config.osso.ossoFailureUrl ?? null),
    relayState: new FormControl(this.config.osso.relayState ?? null),
  });

  constructor() {
    this.facade.resetUserType();
    this.facade.isBranded$.pipe(filter(Boolean), takeUntilDestroyed()).subscribe(() => {
      const { password } = this.loginForm.controls;
      password.addValidators(Validators.required);
      password.updateValueAndValidity();
    });
  }

  ngOnChanges(): void {
    // Set directly, since `setControl` would remove the controls from the host's form.
    this.loginForm.controls = { ...this.loginForm.controls, ...(this.formGroup?.controls as Record<string, Text> | undefined) };
  }

  /** Finds out whether the member signs in here or with another organisation. */
  preLogin(): void {
    const { username } = this.loginForm.controls;
    username.setValue(username.value);
    const name = username.value ?? '';

    if (this.config.osso.bypassOsso) this.emitBypass();
    else if (this.config.common.devMode) this.auth.devLogin(name);
    else this.facade.defaultLogin(name);
  }

  formSubmit(): void {
    if (this.config.osso.bypassOsso) {
      this.emitBypass();
      return;
    }
    const typed: string | undefined = this.formGroup?.get('username')?.value;
    if (typed && !this.osso.getEmailToken()) this.facade.createAndSetEmailToken(typed);

    const { phoneApp, phoneBrowserTesting } = this.config.common;
    if (phoneApp && !phoneBrowserTesting) {
      this.facade.inAppBrandedSubmit(this.loginForm);
    } else {
      this.view.detectChanges();
      this.form?.nativeElement.submit();
    }
  }

  /** Signs in members of other organisations only. */
  federatedLogin(username: string): void {
    if (this.config.common.devMode) {
      this.auth.devLogin(username);
      return;
    }
    this.facade.federatedLogin(username);
    this.loginForm.controls.username.setErrors({ invalidEmail: true });
  }

  private emitBypass(): void {
    const { username, password } = this.loginForm.getRawValue();
    this.bypassedLogin.emit({ username, password });
  }
}
