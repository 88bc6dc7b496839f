import { Injectable } from '@angular/core';
import { AuthToastManager } from '~/auth/toasts';

/** Shows the sign-in library's toasts. */
@Injectable()
export class OstrelAuthToastService extends AuthToastManager {}
