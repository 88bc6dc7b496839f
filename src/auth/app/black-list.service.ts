import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { firstValueFrom, map, type Observable } from 'rxjs';
import { ApiService, I18nFacadeService } from '~/mobile-platform';
import { ErrorCode, MAINTENANCE_ERROR } from '~/util';

export interface BlacklistAnswer {
  isBlacklisted: boolean;
  /** The company that the address belongs to. */
  companyCode: string;
}

/** Checks whether an address may use the app. Gives undefined in an outage, which the maintenance overlay shows. */
@Injectable({ providedIn: 'root' })
export class BlackListService {
  private readonly api = inject(ApiService);
  private readonly texts = inject(I18nFacadeService).featureGetter('blacklist');

  /**
   * The check for a sign-in. An unknown address gives the same error as a wrong password, so that nobody can find out which
   * addresses exist.
   */
  checkBlacklist(email: string, variation?: string): Promise<BlacklistAnswer | undefined> {
    const answer$ = this.api.getRecord<BlacklistAnswer>('proxy/login/blacklist', 'isBlacklisted', {
      params: { email },
      variation,
    });
    return this.answer(answer$, error =>
      error.status === 404 ? ErrorCode.invalidUsernamePassword : ErrorCode.somethingWentWrong,
    );
  }

  isInBlacklist(email: string, variation?: string): Promise<boolean | undefined> {
    const answer$ = this.api.get<unknown>('proxy/plugin/blacklist/is-in-blacklist', { params: { email }, variation }).pipe(
      map(answer => {
        if (typeof answer === 'boolean') return answer;
        throw new TypeError('The blacklist gave neither yes nor no.');
      }),
    );
    return this.answer(answer$, () => ErrorCode.somethingWentWrong);
  }

  private async answer<T>(answer$: Observable<T>, textKey: (error: HttpErrorResponse) => ErrorCode): Promise<T | undefined> {
    try {
      return await firstValueFrom(answer$);
    } catch (error) {
      if (error === MAINTENANCE_ERROR) return undefined;
      throw new Error(this.texts.get(textKey(error as HttpErrorResponse)), { cause: error });
    }
  }
}
