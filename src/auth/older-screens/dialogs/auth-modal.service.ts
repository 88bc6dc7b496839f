import { inject, Injectable, NgModuleRef } from '@angular/core';
import type { Observable } from 'rxjs';
import type { AuthModalService, DialogContent, DialogRef } from '~/auth/core';
import { KvrModalService } from '~/ui/ostrelos';
import { OstrelSessionTimeoutWarningComponent } from './session-timeout-warning.component';

/** Shows the sign-in library's dialogs. */
@Injectable()
export class OstrelAuthModalService implements AuthModalService {
  private readonly modals = inject(KvrModalService);
  private readonly module = inject(NgModuleRef);

  openSessionTimeoutModal(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef {
    return this.modals.open<object>(
      content ?? OstrelSessionTimeoutWarningComponent,
      { timer },
      { escapable: false, dismissable: false, size: 'sm' },
      this.module,
    );
  }
}
