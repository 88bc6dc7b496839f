import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { DocumentFacadeService, DocumentLoadError, toAcceptedDocuments } from '~/data/documents';
import { PersonProfileFacadeService } from '~/mobile-platform';
import { filterDefinedValues, ROUTES } from '~/util';

/** Asks a member to accept the newest legal documents before they go on to where they were going. */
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

  protected readonly documents = inject(DocumentFacadeService);
  protected readonly newest = toSignal(this.documents.newestDocumentsV2$, { requireSync: true });
  protected readonly missing = toSignal(this.documents.missing$, { requireSync: true });
  protected readonly DocumentLoadError = DocumentLoadError;
  protected readonly documentsAcceptanceCheckbox = new FormControl(false, { nonNullable: true });

  protected async saveButtonHandler(): Promise<void> {
    if (!this.documentsAcceptanceCheckbox.value) return;
    const { urlToRedirectAfterward = `/${ROUTES.DEFAULT.PATH}` } = (this.location.getState() ?? {}) as {
      urlToRedirectAfterward?: string;
    };
    // Without documents there is nothing to accept, and what was accepted before stays.
    if (this.newest().length) await this.accept();
    await this.router.navigateByUrl(urlToRedirectAfterward, { replaceUrl: true });
  }

  private async accept(): Promise<void> {
    const { metadata } = await firstValueFrom(this.profile.current$.pipe(filterDefinedValues()));
    this.profile.patchCurrentMetadata({ ...metadata, acceptedDocs: toAcceptedDocuments(this.newest()) });
    await firstValueFrom(this.profile.isLoading$.pipe(filter(isLoading => !isLoading)));
  }
}
