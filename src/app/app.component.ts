import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The app's frame: one outlet for all screens. */
@Component({
  selector: 'app-root',
  standalone: false,
  template: '<ion-app><ion-router-outlet></ion-router-outlet></ion-app>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent {}
