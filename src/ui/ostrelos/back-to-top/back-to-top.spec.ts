/*
 * Checks in a real browser that the button follows the scroll position, with its delay and its
 * exact limit.
 */
import { mount } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrBackToTopComponent } from './back-to-top.component';

const page = document.documentElement;

it('shows once the page has come to rest below its limit, and leads back up', async () => {
  // Makes the page scrollable; the height is cleared again at the end.
  document.body.style.height = '5000px';
  const { fixture, host } = mount(
    KvrBackToTopComponent,
    { titleText: 'Top!', theme: '' },
    { imports: [OstrelOSModule.forRoot()] },
  );
  fixture.autoDetectChanges();
  const button = host.querySelector<HTMLElement>('[title="Top!"]')!;
  const isShown = () => button.offsetHeight > 0;
  // Longer than the component's 100 ms debounce.
  const rest = () => new Promise(resolve => setTimeout(resolve, 150));
  expect(button.className).not.toContain('kvr-t-circle');

  page.scrollTop = 20;
  await rest();
  expect(isShown()).toBe(false);
  page.scrollTop = 21;
  // Still hidden right after scrolling, because the debounce has not run out.
  expect(isShown()).toBe(false);
  await expect.poll(isShown).toBe(true);
  button.click();
  expect(page.scrollTop).toBe(0);
  await expect.poll(isShown).toBe(false);
  document.body.style.height = '';
});
