// Runs before the rest of the app. Pages take much code: when the app was opened on the way to one, it loads while the app starts.
const leadsToPage = /^\/(login-verify|page)\b/.test(location.pathname);

if (leadsToPage && !window.frameElement) {
  // Whoever draws the page hears of a failure.
  for (const code of [import('./frame'), import('./widget-loading/page-modules')]) code.catch(() => undefined);
}
