import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { filter, takeUntil } from 'rxjs';
import { I18nFacadeService, MaintenanceService, PersonProfileFacadeService, ToastService } from '~/mobile-platform';
import { ErrorCode, watchVisit } from '~/util';

/** Runs the one task of a page, such as saving a change: only once, however often its button is tapped, and then closes the page. */
@Injectable()
export class PageTask {
  private readonly location = inject(Location);
  private readonly nav = inject(NavController);
  private readonly maintenance = inject(MaintenanceService);
  private readonly signedOut$ = inject(PersonProfileFacadeService).current$.pipe(filter(profile => !profile));
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  isSaving = false;

  /** False once the member has left the page: a change that has not gone out by then is no longer wanted. */
  isPageOpen = (): boolean => true;

  /**
   * Steps back once `work` says that it has succeeded, unless the member has left the page meanwhile. `work` itself tells of a
   * failure, but not of an outage: that is told here, once it is over.
   */
  async run(work: () => Promise<boolean>): Promise<void> {
    if (this.isSaving) return;
    this.isSaving = true;
    this.isPageOpen = watchVisit(this.location);
    try {
      const hasSucceeded = await work();
      if (hasSucceeded && this.isPageOpen()) this.nav.back();
      if (!hasSucceeded && this.maintenance.isMaintenance$.value) this.tellAfterOutage();
    } finally {
      this.isSaving = false;
    }
  }

  /** The form still holds the change then, and looks as if it were saved. */
  private tellAfterOutage(): void {
    this.maintenance.backAgain$
      .pipe(takeUntil(this.signedOut$))
      .subscribe(() => void this.toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong)));
  }
}
