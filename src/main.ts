import { enableProdMode } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '~/app/app.module';
import '~/auth/device-print';
import { environment } from '~/environments';

if (environment.production) enableProdMode();

/** Styles that are written at run time go into the app's sheet, which the first script is just moving. */
async function awaitStyles(): Promise<void> {
  const sheet = document.querySelector('body > link[rel=stylesheet]') && document.querySelector('head > link[rel=stylesheet]');
  if (sheet) await new Promise(done => ['load', 'error'].forEach(outcome => sheet.addEventListener(outcome, done)));
}

// Inside a frame, the app is only the page on which a sign-in ends. The page around it reads the address: a started app would change it.
if (!window.frameElement) {
  awaitStyles()
    .then(() => platformBrowser().bootstrapModule(AppModule))
    .catch((error: unknown) => console.error(error));
}
