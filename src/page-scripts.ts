import { steadyImport } from './steady-import';

// Designed pages need large scripts of their own. If the address leads to such a page, this fetches them right after the app's own scripts,
// while the app is still starting, instead of when the page is opened.
const leadsToPage = /^\/(login-verify|page)\b/.test(location.pathname);
/** The script of the app. The build lists the scripts of pages in its attribute `data-pages`. */
const main = document.querySelector<HTMLScriptElement>('script[data-pages]');

if (main && leadsToPage && !window.frameElement) {
  new PerformanceObserver((files, observer) => {
    if (!files.getEntriesByName(main.src).length) return;
    observer.disconnect();
    // All at once, since the busy start of the app would delay a later request by seconds. A failure is reported when the page is opened.
    for (const name of main.dataset['pages']!.split(' ')) steadyImport(name).catch(() => undefined);
  }).observe({ type: 'resource', buffered: true });
}
