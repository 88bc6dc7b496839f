import { enableProdMode } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '~/app/app.module';
import '~/auth/device-print';
import { environment } from '~/environments';

if (environment.production) enableProdMode();

/** The built page has its style sheet behind the first picture. Components write theirs into the head, and expect it before them. */
async function moveStyles(): Promise<void> {
  const late = document.querySelector('body > link[rel=stylesheet]');
  if (!late) return;
  const sheet = document.createElement('link');
  const isLoaded = new Promise<boolean>(done => {
    sheet.onload = () => done(true);
    sheet.onerror = () => done(false);
  });
  sheet.rel = 'stylesheet';
  sheet.href = (late as HTMLLinkElement).href;
  document.head.append(sheet);
  ((await isLoaded) ? late : sheet).remove();
}

// Inside a frame, the app is only the page on which a sign-in ends. The page around it reads the address: a started app would change it.
if (!window.frameElement) {
  moveStyles()
    .then(() => platformBrowser().bootstrapModule(AppModule))
    .catch((error: unknown) => console.error(error));
}
