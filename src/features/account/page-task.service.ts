import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { watchVisit } from '~/util';

/** Runs the one task of a page, such as saving a change: only once, however often its button is tapped, and then closes the page. */
@Injectable()
export class PageTask {
  private readonly location = inject(Location);
  private readonly nav = inject(NavController);
  isSaving = false;

  /** False once the member has left the page: a change that has not gone out by then is no longer wanted. */
  isPageOpen = (): boolean => true;

  /** Steps back once `work` says that it has succeeded, unless the member has left the page meanwhile. */
  async run(work: () => Promise<boolean>): Promise<void> {
    if (this.isSaving) return;
    this.isSaving = true;
    this.isPageOpen = watchVisit(this.location);
    try {
      if ((await work()) && this.isPageOpen()) this.nav.back();
    } finally {
      this.isSaving = false;
    }
  }
}
