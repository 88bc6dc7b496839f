// Pages take much code. When the app was opened on the way to one, it follows once the app's own has come, and loads while that starts.
const leadsToPage = /^\/(login-verify|page)\b/.test(location.pathname);
/** The build names there what pages need. */
const main = document.querySelector<HTMLScriptElement>('script[data-pages]');

if (main && leadsToPage && !window.frameElement) {
  new PerformanceObserver((files, observer) => {
    if (!files.getEntriesByName(main.src).length) return;
    observer.disconnect();
    // Whoever draws the page hears of a failure.
    for (const name of main.dataset['pages']!.split(' ')) {
      const address = new URL(name, main.src).href;
      import(/* @vite-ignore */ address).catch(() => undefined);
    }
  }).observe({ type: 'resource', buffered: true });
}
