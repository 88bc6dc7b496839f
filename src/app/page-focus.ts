const pages = 'ion-router-outlet > .ion-page';
/** Pages from the server begin with any. */
const headings = 'h1, h2, h3, [role="heading"]';
/** What has the focus until the member moves on. */
const untouched = `body, ion-loading, ${pages}`;
/** In a text field the phone's keyboard would come up, and a button that was only tapped would look pressed. */
const unwelcome = 'input, textarea, .solvance-button:not(:focus-visible)';

/**
 * Screen readers learn of a page by the focus: it goes to the heading of a new one, and after a step back to what was followed.
 * The mobile kit would do so too, but misses headings that come with a late answer, and takes what was followed out of the order
 * of Tab.
 */
export function focusPages(document: Document): void {
  const followed = new WeakMap<Element, HTMLElement>();
  let shown: HTMLElement;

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
    const active = document.activeElement as HTMLElement;
    if (page.contains(active) && !active.matches(unwelcome)) followed.set(page, active);
  };

  const focusHeading = (): void => {
    const isUntouched = document.activeElement?.matches(untouched);
    const heading = [...shown.querySelectorAll<HTMLElement>(headings)].find(({ textContent }) => textContent.trim());
    if (heading && isUntouched) focus(heading);
    if (heading || !isUntouched) lateHeading.disconnect();
  };
  const lateHeading = new MutationObserver(focusHeading);

  // Sheets have these events, too. They don't bubble.
  const hear = (event: string, answer: (page: HTMLElement) => void): void =>
    document.addEventListener(
      event,
      ({ target }) => (target as HTMLElement).matches(pages) && answer(target as HTMLElement),
      true,
    );
  hear('ionViewWillLeave', leave);
  hear('ionViewDidEnter', enter);
}

function focus(element: HTMLElement): void {
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
}
