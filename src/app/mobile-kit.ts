import { DOCUMENT, inject, makeEnvironmentProviders, provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';

/** Sets up Ionic as `provideIonicAngular` does, but without the dialogs that no first screen opens. */
export const provideMobileKit = () =>
  makeEnvironmentProviders([
    AngularDelegate,
    { provide: ConfigToken, useValue: {} },
    provideComponentInputBinding(),
    provideAppInitializer(() => {
      // By default, Ionic hides elements that are not hydrated. This class says that there is no hydration here.
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize({});
    }),
  ]);
