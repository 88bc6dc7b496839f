import { DOCUMENT, inject, makeEnvironmentProviders, provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';

/** The mobile kit, as its own `provideIonicAngular` sets it up, but without the dialogs that no first screen opens. */
export const provideMobileKit = () =>
  makeEnvironmentProviders([
    AngularDelegate,
    { provide: ConfigToken, useValue: {} },
    provideComponentInputBinding(),
    provideAppInitializer(() => {
      // The kit hides its elements until they are drawn by a server, unless this class says that there is none.
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize({});
    }),
  ]);
