// Designed pages need large scripts of their own. If the address leads to such a page, this fetches them right after the app's own scripts,
// while the app is still starting, instead of when the page is opened.
const leadsToPage = /^\/(login-verify|page)\b/.test(location.pathname);
/** The script of the app. The build lists the scripts of pages in its attribute `data-pages`. */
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
      // A failure is reported when the page is opened.
      await import(/* @vite-ignore */ address).catch(() => undefined);
      await fetchOthers();
    };
    // Two at a time: browsers open few connections, and the sign-in's own requests must not wait.
    void fetchOthers();
    void fetchOthers();
  }).observe({ type: 'resource', buffered: true });
}
