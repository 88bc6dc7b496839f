import { inject, Injectable } from '@angular/core';
import type { AuthToast, ToastManagerService } from '~/auth/core';
import { KvrToastService } from '~/ui/ostrelos';
import { AuthToastContentComponent } from './auth-toast-content.component';

/** Shows the sign-in library's toasts. */
@Injectable({ providedIn: 'root' })
export class AuthToastManager implements ToastManagerService {
  private readonly toasts = inject(KvrToastService);

  /** Equal messages share one toast. It stays until it is closed, unless `autoDismiss` is set. */
  open({ type = 'info', title, message = '', autoDismiss }: Partial<AuthToast>): void {
    this.toasts.open(
      AuthToastContentComponent,
      { title, message, id: message },
      {
        stackable: true,
        theme: `${type}-light`,
        showCloseButton: true,
        locationY: 'top',
        locationX: 'center',
        autoDismiss,
      },
    );
  }

  removeAll(): void {
    this.toasts.removeAll();
  }
}

/** The name under which the newer screens use this service. */
export { AuthToastManager as SolvanceAuthToastService };
