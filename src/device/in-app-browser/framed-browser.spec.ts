/*
 * Opens real frames in the test's own document and checks what their windows report, answer and
 * leave behind. The pages are blob addresses, which carry the test's origin, so a window can read
 * their location and run scripts in them.
 */
import { FramedBrowser } from './framed-browser';

const page = (html: string): string => URL.createObjectURL(new Blob([html], { type: 'text/html' }));
const frames = (): HTMLIFrameElement[] => [...document.querySelectorAll('iframe')];

it('watches a page, asks it and closes it', async () => {
  const address = page('<script>var jwt = "token", error = "";</script>');
  const window = new FramedBrowser(document).open(address);
  const seen: (string | undefined)[][] = [];
  window.events$.subscribe(({ type, url }) => seen.push([type, url]));
  // The frame loads later, so the list is polled; one load yields both events, in this order.
  await expect
    .poll(() => seen)
    .toEqual([
      ['loadstart', address],
      ['loadstop', address],
    ]);
  expect(await window.evaluate('({jwt,error})')).toEqual({ jwt: 'token', error: '' });
  await expect(window.evaluate('missing')).rejects.toThrow('missing');
  window.close();
  expect(frames()).toEqual([]);
});

it('lets the member close what they see, and shows nothing of a hidden page', () => {
  const browser = new FramedBrowser(document);
  const hidden = browser.open(page(''), { hidden: true });
  expect(frames()[0].checkVisibility()).toBe(false);
  // Takes the first panel away, so the button found below belongs to the second window.
  hidden.close();

  const seen: string[] = [];
  browser.open(page('')).events$.subscribe(({ type }) => seen.push(type));
  document.querySelector<HTMLButtonElement>('button[aria-label=Close]')?.click();
  expect(seen).toEqual(['exit']);
  expect(frames()).toEqual([]);
});
