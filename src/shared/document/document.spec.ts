import { importProvidersFrom } from '@angular/core';
import { OstrelOSModule } from '~/ui/ostrelos';
import { render } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { DocumentModule } from './document.module';

const long = '<a goto="2.1">Rights</a><p style="height: 900px">Text</p><h2 id="2.1">Rights</h2><p style="height: 900px">End</p>';

function draw(body: string) {
  const { host, show, fixture } = render(
    `<div style="height: 400px"><app-document [document]="document" /></div>`,
    { document: { body } },
    { imports: [DocumentModule], providers: [importProvidersFrom(PlatformTestingModule, OstrelOSModule.forRoot())] },
  );
  fixture.autoDetectChanges();
  const area = () => host.querySelector<HTMLElement>('.document__documents-wrap')!;
  const button = () => host.querySelector<HTMLElement>('.document__btn-wrap button');
  const scrollToEnd = () => area().scrollTo({ top: area().scrollHeight });
  /** The links of a document work only a moment after it was drawn. */
  const ready = () => expect.poll(() => host.querySelector('[goto]')?.role).toBe('link');
  return { host, show, area, button, scrollToEnd, ready };
}

it('follows links to ids that are no selectors', async () => {
  const { host, area, ready } = draw(long);
  await ready();
  host.querySelector<HTMLElement>('[goto]')?.click();
  const offset = () => host.querySelector('h2')!.getBoundingClientRect().top - area().getBoundingClientRect().top;
  await expect.poll(() => Math.round(offset()), { timeout: 3000 }).toBe(0);
});

it('offers the way back to the top at the end of the document', async () => {
  const { show, area, button, scrollToEnd, ready } = draw(long);
  await ready();
  expect(button()).toBeNull();
  scrollToEnd();
  await expect.poll(button).not.toBeNull();
  button()?.click();
  await expect.poll(() => area().scrollTop, { timeout: 3000 }).toBe(0);
  expect(button()).toBeNull();

  scrollToEnd();
  await expect.poll(button).not.toBeNull();
  show({ document: { body: long.replace('End', 'New end') } });
  expect(button()).toBeNull();
  await ready();
  scrollToEnd();
  await expect.poll(button).not.toBeNull();
});

it('keeps the styles of a document inside it', () => {
  const { host } = draw(
    '<style>div { color: rgb(1, 2, 3) }</style><div class="inside" style="position: fixed; top: 0">Text</div>',
  );
  const inside = host.querySelector('.inside')!;
  expect(getComputedStyle(inside).color).toBe('rgb(1, 2, 3)');
  expect(getComputedStyle(host.querySelector('.document')!).color).not.toBe('rgb(1, 2, 3)');
  expect(inside.getBoundingClientRect().top).toBe(host.querySelector('.document__documents-nested')!.getBoundingClientRect().top);
});
