import { enableProdMode } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '~/app/app.module';
import '~/auth/device-print';
import { environment } from '~/environments';

if (environment.production) enableProdMode();

/**
 * Switches on the style sheet, which `media=print` has kept from blocking the first paint, and waits until it has loaded: the
 * first page needs it.
 */
async function takeStyles(): Promise<void> {
  const sheet = document.querySelector<HTMLLinkElement>('link[media=print]');
  if (!sheet) return;
  sheet.media = '';
  if (sheet.sheet) return;
  // The file may have failed to load. Browsers request it again when the element is put into the page once more.
  document.head.append(sheet);
  await new Promise(done => ['load', 'error'].forEach(outcome => sheet.addEventListener(outcome, done)));
}

// The app doesn't start inside a frame, which shows only the page on which a sign-in ends: the page around it reads the frame's
// address, and the app would change that.
if (!window.frameElement) {
  takeStyles()
    .then(() => platformBrowser().bootstrapModule(AppModule))
    .catch((error: unknown) => console.error(error));
}
