import {
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnDestroy,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AuthFacade, injectLabels, MfaComponentService, SUPPORT_EMAIL_SERVICE } from '~/auth/core';
import { HardwareBack } from '~/device';
import { SolvanceMediaQueryWatcherService } from '~/ui/solvance';
import { SOLVANCE_AUTHENTICATION_CONFIG } from '../config';

/** The page around every sign-in screen: the back button above the screen, and the address for help below it. */
@Component({
  selector: 'solvance-auth-container',
  standalone: false,
  templateUrl: './auth-container.component.html',
  styleUrl: './auth-container.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'auth-container', role: 'main' },
})
export class SolvanceAuthContainerComponent implements OnDestroy {
  private readonly facade = inject(AuthFacade);
  private readonly mfa = inject(MfaComponentService);
  private readonly router = inject(Router);
  private readonly media = inject(SolvanceMediaQueryWatcherService);
  private readonly config = inject(SOLVANCE_AUTHENTICATION_CONFIG);
  private readonly support = inject(SUPPORT_EMAIL_SERVICE, { optional: true });

  @Input() goBackButton = true;
  /** With this, going back is left to the screen, which listens to `goBack`. */
  @Input({ transform: booleanAttribute }) stepBack = false;
  @Input({ transform: booleanAttribute }) showMfaSupport = false;
  @Input({ transform: booleanAttribute }) showOssoSupport = false;
  /** The route to which the back button leads instead of the login page. */
  @Input() goBackOverride?: string;

  @Output() readonly goBack = new EventEmitter<void>();

  protected readonly labels = injectLabels('COMMON_LABELS');
  private readonly loggedIn = toSignal(this.facade.loggedIn$);
  private readonly mfaAddress = this.support?.mfaSupportEmail$ && toSignal(this.support.mfaSupportEmail$);
  private readonly ossoAddress = this.support?.ossoSupportEmail$ && toSignal(this.support.ossoSupportEmail$);

  constructor() {
    const changes = inject(ChangeDetectorRef);
    this.media.connect(this, () => changes.detectChanges());

    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The phone's back button does the same as the button of the page, such as logging out. Pages behind others stay alive and
    // must not react.
    const onPhone = inject(HardwareBack).handle(10, next => {
      if (this.goBackButton && !host.closest('.ion-page-hidden')) this.back();
      else next();
    });
    inject(DestroyRef).onDestroy(() => onPhone.unsubscribe());
  }

  ngOnDestroy(): void {
    this.media.disconnect(this);
  }

  protected get isPhone(): boolean {
    return this.media.mobileQuery.matches;
  }

  protected get mfaSupportEmail(): string | undefined {
    return this.mfaAddress?.() || this.config.mfa.mfaSupportEmail;
  }

  protected get ossoSupportEmail(): string | undefined {
    return this.ossoAddress?.() || this.config.osso.ossoSupportEmail;
  }

  protected back(): void {
    if (this.stepBack) this.goBack.emit();
    else if (this.loggedIn() && this.router.url.startsWith('/mfa/')) this.facade.logout();
    else void this.router.navigate([this.goBackOverride || this.config.common.loginRoute]);
  }

  protected requestSupport(): void {
    this.mfa.requestSupport();
  }
}
