import { enableProdMode } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '~/app/app.module';
import '~/auth/device-print';
import { environment } from '~/environments';

if (environment.production) enableProdMode();

// In a frame of its own, the app is only where a sign-in ends: the page around reads the address, which has to stay as it is.
if (!window.frameElement) {
  platformBrowser()
    .bootstrapModule(AppModule)
    .catch((error: unknown) => console.error(error));
}
