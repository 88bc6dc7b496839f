import { inject, Injectable, type Signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { BehaviorSubject, combineLatest, type Observable } from 'rxjs';
import { selectAuthLabels, selectCommonLabels, selectLabelGroup } from '../store/authentication.reducer';
import type { LabelGroup } from '../config/label-table';
import { SupportAddresses } from './support-addresses';

/** The texts of the sign-in screens as streams. Each group also contains the common texts. */
@Injectable({ providedIn: 'root' })
export class LabelService {
  private readonly store = inject(Store);
  private readonly addresses = inject(SupportAddresses);

  readonly _labels$ = this.store.select(selectAuthLabels);
  readonly _commonLabels$ = this.store.select(selectCommonLabels);
  readonly _mfaSupportLabel$ = new BehaviorSubject<string | null>(null);
  readonly _ossoSupportLabel$ = new BehaviorSubject<string | null>(null);

  constructor() {
    combineLatest([this._commonLabels$, this.addresses.mfa$, this.addresses.osso$])
      .pipe(takeUntilDestroyed())
      .subscribe(([{ CONTACT_SUPPORT_LINK: text }, mfa, osso]) => {
        this._mfaSupportLabel$.next(withAddress(text, mfa));
        this._ossoSupportLabel$.next(withAddress(text, osso));
      });
  }

  getLabels(labelGroup: string): Observable<LabelGroup> {
    return this.store.select(selectLabelGroup({ labelGroup }));
  }
}

/** The texts of a group as a signal. To be called in an injection context, such as a constructor. */
export function injectLabels(labelGroup: string): Signal<LabelGroup> {
  return toSignal(inject(LabelService).getLabels(labelGroup), { requireSync: true });
}

function withAddress(text: string, address = ''): string {
  return text.replaceAll('{support_email}', () => address);
}
