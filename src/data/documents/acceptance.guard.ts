import { inject, Injectable } from '@angular/core';
import {
  RedirectCommand,
  Router,
  type ActivatedRouteSnapshot,
  type CanActivateChild,
  type RouterStateSnapshot,
} from '@angular/router';
import { ErrorCode, filterDefinedValues, getCountryFromVariation, MAINTENANCE_ERROR, ROUTES } from '~/util';
import { isEqual } from 'es-toolkit';
import { filter, firstValueFrom, ignoreElements, map, merge, tap } from 'rxjs';
import {
  type AcceptedDocument,
  I18nFacadeService,
  PersonProfileFacadeService,
  type ProfileMetadata,
  ToastService,
} from '~/mobile-platform';
import { DocumentFacadeService } from './documents.facade';
import type { NewestDocument } from './documents.store';

/** The newest documents in the form in which a profile records their acceptance. */
export function toAcceptedDocuments(documents: NewestDocument[]): AcceptedDocument[] {
  return documents.map(({ type, version, variation }) => ({
    type,
    version: String(version),
    country: getCountryFromVariation(variation),
  }));
}

/** Opens the members' pages once the newest legal documents are accepted, and otherwise leads to the page for accepting them. */
@Injectable({ providedIn: 'root' })
export class DocumentsAcceptanceGuard implements CanActivateChild {
  private readonly documents = inject(DocumentFacadeService);
  private readonly profile = inject(PersonProfileFacadeService);
  private readonly router = inject(Router);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);

  async canActivateChild(_: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean | RedirectCommand> {
    const { acceptedDocs } = await this.metadata();
    await firstValueFrom(this.documents.isLoading$.pipe(filter(isLoading => !isLoading)));
    const newest = await firstValueFrom(this.documents.newestDocumentsV2$);
    if (!newest.length || isEqual(toAcceptedDocuments(newest), acceptedDocs)) return true;

    const acceptance = this.router.parseUrl(ROUTES.DOCUMENTS_ACCEPTANCE.PATH);
    return new RedirectCommand(acceptance, { replaceUrl: true, state: { urlToRedirectAfterward: url } });
  }

  /** Waits for the profile. If it can't be loaded, the member sees a notice and may try again. */
  private metadata(): Promise<ProfileMetadata> {
    const known$ = this.profile.current$.pipe(
      map(profile => profile?.metadata),
      filterDefinedValues(),
    );
    const failed$ = this.profile.errors$.pipe(
      // After an outage the profile is loaded again by itself.
      filter(error => error !== MAINTENANCE_ERROR),
      tap(() => this.offerToTryAgain()),
      ignoreElements(),
    );
    return firstValueFrom(merge(known$, failed$));
  }

  private offerToTryAgain(): void {
    const tryAgain = { text: this.i18n.get('auth', 'try-again-button'), handler: () => this.profile.loadCurrent() };
    void this.toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong), { duration: 0, buttons: [tryAgain] });
  }
}
