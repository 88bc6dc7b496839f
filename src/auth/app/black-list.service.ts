import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ApiService, I18nFacadeService } from '~/mobile-platform';
import { ErrorCode, MAINTENANCE_ERROR } from '~/util';

export interface BlacklistAnswer {
  isBlacklisted: boolean;
  /** The company that the address belongs to. */
  companyCode: string;
}

/** Asks whether an address may use the app. Without an answer the back end can't be reached, and the maintenance overlay is up. */
@Injectable({ providedIn: 'root' })
export class BlackListService {
  private readonly api = inject(ApiService);
  private readonly texts = inject(I18nFacadeService).featureGetter('blacklist');

  /** For a sign-in. An unknown address fails as a wrong one does, so nobody learns which addresses exist. */
  checkBlacklist(email: string, variation?: string): Promise<BlacklistAnswer | undefined> {
    return this.ask<BlacklistAnswer>('proxy/login/blacklist', email, variation, error =>
      error.status === 404 ? ErrorCode.invalidUsernamePassword : ErrorCode.somethingWentWrong,
    );
  }

  isInBlacklist(email: string, variation?: string): Promise<boolean | undefined> {
    return this.ask<boolean>('proxy/plugin/blacklist/is-in-blacklist', email, variation, () => ErrorCode.somethingWentWrong);
  }

  private async ask<T>(
    path: string,
    email: string,
    variation: string | undefined,
    textKey: (error: HttpErrorResponse) => ErrorCode,
  ): Promise<T | undefined> {
    try {
      return await firstValueFrom(this.api.get<T>(path, { params: { email }, variation }));
    } catch (error) {
      if (error === MAINTENANCE_ERROR) return undefined;
      throw new Error(this.texts.get(textKey(error as HttpErrorResponse)), { cause: error });
    }
  }
}
