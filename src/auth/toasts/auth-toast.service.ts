import { inject, Injectable } from '@angular/core';
import type { AuthToast, ToastManagerService } from '~/auth/core';
import { KvrToastService } from '~/ui/ostrelos';
import { AuthToastContentComponent } from './auth-toast-content.component';

/** Shows the sign-in library's toasts. */
@Injectable({ providedIn: 'root' })
export class AuthToastManager implements ToastManagerService {
  private readonly toasts = inject(KvrToastService);

  /** The same message is the same toast. It stays until it is closed, unless it asks to go by itself. */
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

/** As the newer screens call it. */
export { AuthToastManager as SolvanceAuthToastService };
