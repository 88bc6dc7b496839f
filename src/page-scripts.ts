// Pages take much code. When the app was opened on the way to one, it follows once the app's own has come, and loads while that starts.
const leadsToPage = /^\/(login-verify|page)\b/.test(location.pathname);
/** The build names there what pages need. */
const main = document.querySelector<HTMLScriptElement>('script[data-pages]');

if (main && leadsToPage && !window.frameElement) {
  new PerformanceObserver((files, observer) => {
    if (!files.getEntriesByName(main.src).length) return;
    observer.disconnect();
    const names = main.dataset['pages']!.split(' ');
    const fetchOthers = async (): Promise<void> => {
      const name = names.shift();
      if (!name) return;
      const address = new URL(name, main.src).href;
      // Whoever draws the page hears of a failure.
      await import(/* @vite-ignore */ address).catch(() => undefined);
      await fetchOthers();
    };
    // Two at a time: browsers open few connections, and the sign-in's own requests must not wait.
    void fetchOthers();
    void fetchOthers();
  }).observe({ type: 'resource', buffered: true });
}
