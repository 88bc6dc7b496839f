import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AUTHENTICATION_CONFIG, AuthFacade, injectLabels } from '~/auth/core';
import { KvrConfigService } from '~/ui/ostrelos';

/** The card around every sign-in page: put the page into `container-body` and its buttons into `container-footer`. */
@Component({
  selector: 'auth-container',
  standalone: false,
  templateUrl: './auth-container.component.html',
  styleUrl: './auth-container.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthContainerComponent {
  private readonly facade = inject(AuthFacade);
  private readonly router = inject(Router);
  private readonly loginRoute = inject(AUTHENTICATION_CONFIG).common.loginRoute;
  private readonly library = inject(KvrConfigService);

  /** Shows the way back on narrow screens, where there is no Cancel button. */
  @Input() goBackButton = false;
  /** The route to which Back and Cancel lead instead of the login page. */
  @Input() goBackOverride?: string;
  @Input() hideCancelButton = false;

  protected readonly labels = injectLabels('COMMON_LABELS');
  /** Whether the older form styles apply. Read once, so that an open page keeps its look. */
  protected readonly isFirstLook = !this.library.isFormV2Enabled;
  private readonly loggedIn = toSignal(this.facade.loggedIn$);

  protected picture(name: string): string {
    return `url(${this.library.assetUrl}img/${name}.png)`;
  }

  protected _goBack(): void {
    if (this.loggedIn() && this.router.url.startsWith('/mfa/')) this.facade.logout();
    else void this.router.navigate([this.goBackOverride || this.loginRoute]);
  }
}
