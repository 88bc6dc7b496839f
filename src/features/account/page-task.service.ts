import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/** What a page is for, such as a change to be saved: done once however often its button is tapped, and then the page closes. */
@Injectable()
export class PageTask {
  private readonly location = inject(Location);
  private readonly nav = inject(NavController);
  private isRunning = false;

  /** Steps back once `work` says that it has succeeded, unless the member has left the page meanwhile. */
  async run(work: () => Promise<boolean>): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    const page = this.location.path();
    try {
      if ((await work()) && this.location.path() === page) this.nav.back();
    } finally {
      this.isRunning = false;
    }
  }
}
