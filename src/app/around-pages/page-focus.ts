const pages = 'ion-router-outlet > .ion-page';
/** Headings of any level, since pages from the server may begin with each of them. */
const headings = 'h1, h2, h3, [role="heading"]';
/** The elements that may have the focus before the member has moved it. */
const untouched = `body, ion-loading, ${pages}`;
/**
 * Elements that must not get the focus back: a text field would bring up the phone's keyboard, and a button that was only tapped
 * would look pressed.
 */
const unwelcome = 'input, textarea, .solvance-button:not(:focus-visible)';

/**
 * Screen readers learn of a page by the focus: it goes to the heading of a new page, and after a step back to the link that was
 * followed. Ionic has a similar feature, but it misses headings that come with a late answer, and takes the followed link out of
 * the tab order.
 */
export function focusPages(document: Document): void {
  const followed = new WeakMap<Element, HTMLElement>();
  let shown: HTMLElement;
  let lastFocused: EventTarget | null = null;

  const enter = (page: HTMLElement): void => {
    shown = page;
    if (page.contains(document.activeElement)) return;
    followed.get(page)?.focus({ preventScroll: true });
    if (page.contains(document.activeElement)) return;
    focus(page);
    lateHeading.observe(page, { childList: true, characterData: true, subtree: true });
    focusHeading();
  };

  const leave = (page: HTMLElement): void => {
    lateHeading.disconnect();
    followed.delete(page);
    const { activeElement } = document;
    // While the next page is on its way, the loader may take the focus from the link.
    const active = (activeElement?.matches('ion-loading') ? lastFocused : activeElement) as HTMLElement;
    if (page.contains(active) && !active.matches(unwelcome)) followed.set(page, active);
  };

  const renew = (page: HTMLElement): void => {
    // Those on their way in are told when they are there.
    if (page !== shown) return;
    focus(page);
    focusHeading();
    // It takes the focus, and gives it back to what the step before had.
    const loader = document.querySelector('ion-loading');
    loader?.addEventListener('ionLoadingDidDismiss', () => setTimeout(renew, 0, page), { once: true });
  };

  const focusHeading = (): void => {
    const isUntouched = document.activeElement?.matches(untouched);
    const heading = [...shown.querySelectorAll<HTMLElement>(headings)].find(({ textContent }) => textContent.trim());
    if (heading && isUntouched) focus(heading);
    if (heading || !isUntouched) lateHeading.disconnect();
  };
  const lateHeading = new MutationObserver(focusHeading);

  // In the capture phase, since these events don't bubble. Sheets fire them, too, and are left out.
  const hear = (event: string, answer: (page: HTMLElement) => void): void =>
    document.addEventListener(
      event,
      ({ target }) => (target as HTMLElement).matches(pages) && answer(target as HTMLElement),
      true,
    );
  hear('ionViewWillLeave', leave);
  hear('ionViewDidEnter', enter);
  hear('newStep', renew);
  document.addEventListener('focusout', ({ target }) => (lastFocused = target));
  // A loader gives the focus back to the element that had it before, which may belong to the page that was left.
  document.addEventListener('ionLoadingDidDismiss', () => setTimeout(() => shown && focusHeading()));
}

function focus(element: HTMLElement): void {
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
}
