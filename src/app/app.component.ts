import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { SolvanceThemeService } from '~/ui/solvance';

/** The app's frame: one outlet for all screens. */
@Component({
  selector: 'app-root',
  standalone: false,
  template: '<ion-app><ion-router-outlet></ion-router-outlet></ion-app>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent {
  constructor() {
    const themes = inject(SolvanceThemeService);
    themes.setThemeContainerElement(inject(DOCUMENT).body);
    themes.setActiveTheme('solvanceLight');
  }
}
