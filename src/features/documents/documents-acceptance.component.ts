/*
 * Lets the member go on only after the box is ticked and, if there are newest documents, after
 * their acceptance is stored in the profile. The button handler reads the target address from the
 * navigation state, waits for accept() and then navigates. If storing fails, the member stays on
 * the page and can press again.
 */
import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { DocumentFacadeService, DocumentLoadError, toAcceptedDocuments } from '~/data/documents';
import { I18nFacadeService, LoaderService, PersonProfileFacadeService, ToastService } from '~/mobile-platform';
import { ErrorCode, filterDefinedValues, MAINTENANCE_ERROR, ROUTES } from '~/util';

/** Asks a member to accept the newest legal documents, and then opens the page that they wanted. */
@Component({
  selector: 'app-documents-acceptance',
  standalone: false,
  templateUrl: './documents-acceptance.component.html',
  styleUrl: './documents-acceptance.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentsAcceptanceComponent {
  private readonly profile = inject(PersonProfileFacadeService);
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly loader = inject(LoaderService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);

  protected readonly documents = inject(DocumentFacadeService);
  /**
   * With requireSync the stream has to emit during construction, otherwise toSignal throws. In
   * return the signal never holds undefined.
   */
  protected readonly newest = toSignal(this.documents.newestDocumentsV2$, { requireSync: true });
  protected readonly missing = toSignal(this.documents.missing$, { requireSync: true });
  protected readonly DocumentLoadError = DocumentLoadError;
  protected readonly documentsAcceptanceCheckbox = new FormControl(false, { nonNullable: true });

  protected async saveButtonHandler(): Promise<void> {
    if (!this.documentsAcceptanceCheckbox.value) return;
    // The state is missing when the page was opened directly, for instance, and the default page
    // is the target then.
    const { urlToRedirectAfterward = `/${ROUTES.DEFAULT.PATH}` } = (this.location.getState() ?? {}) as {
      urlToRedirectAfterward?: string;
    };
    // Without documents there is nothing to accept, and what was accepted before stays.
    if (this.newest().length && !(await this.accept())) return;
    // Replaces the history entry, so that going back does not lead to the acceptance page again.
    await this.router.navigateByUrl(urlToRedirectAfterward, { replaceUrl: true });
  }

  /** Stores the acceptance and gives whether that has worked. A failure is shown to the member. */
  private async accept(): Promise<boolean> {
    const { metadata } = await firstValueFrom(this.profile.current$.pipe(filterDefinedValues()));
    const letGo = this.loader.hold();
    const acceptedDocs = toAcceptedDocuments(this.newest());
    // The present metadata is sent along, so that other fields such as the name are kept. A
    // failure comes back as a value, not as an exception.
    const error = await this.profile.patchCurrentMetadata({ ...metadata, acceptedDocs });
    letGo(!error);
    // A maintenance error gets no toast here, but still counts as a failure and keeps the member
    // on the page.
    if (error && error !== MAINTENANCE_ERROR) void this.toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong));
    return !error;
  }
}
