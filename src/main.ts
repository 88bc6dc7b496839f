import { enableProdMode } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '~/app/app.module';
import '~/auth/device-print';
import { environment } from '~/environments';

if (environment.production) enableProdMode();

/** The first picture didn't wait for the app's styles. The first page does. */
async function takeStyles(): Promise<void> {
  const sheet = document.querySelector<HTMLLinkElement>('link[media=print]');
  if (!sheet) return;
  sheet.media = '';
  if (sheet.sheet) return;
  // It may have been lost: put in its place again, it is asked for once more.
  document.head.append(sheet);
  await new Promise(done => ['load', 'error'].forEach(outcome => sheet.addEventListener(outcome, done)));
}

// Inside a frame, the app is only the page on which a sign-in ends. The page around it reads the address: a started app would change it.
if (!window.frameElement) {
  takeStyles()
    .then(() => platformBrowser().bootstrapModule(AppModule))
    .catch((error: unknown) => console.error(error));
}
