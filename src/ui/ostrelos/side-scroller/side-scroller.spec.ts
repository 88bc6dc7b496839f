import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/** A row of the given width inside an element that is 800 px wide, once it has been measured. */
async function scroller(width: number) {
  const { fixture, host, show } = render(
    '<div style="width: 800px"><div ostrel-side-scroller><p [style]="{ margin: 0, width: width + \'px\' }">Row</p></div></div>',
    { width },
    { imports: [OstrelOSModule.forRoot()] },
  );
  document.body.style.width = '2000px';
  const row = host.querySelector<HTMLElement>('.kvr-c-side-scroller')!;
  await expect.poll(() => row.style.width).not.toBe('');
  show();
  const arrows = () => [...row.querySelectorAll('a')].map(arrow => arrow.className.replace('kvr-c-side-scroller__', ''));
  const click = (side: string) => {
    row.querySelector<HTMLElement>(`.kvr-c-side-scroller__${side}`)!.click();
    show();
    return row.scrollLeft;
  };
  return { fixture, host, row, arrows, click, show };
}

it('scrolls by a fifth of its width, up to the end', async () => {
  const { row, arrows, click } = await scroller(1000);
  expect(row.clientWidth).toBe(Math.min(800, window.innerWidth));
  const end = 1000 - row.clientWidth;
  const jump = Math.round(row.clientWidth / 5);
  expect(arrows()).toEqual(['right']);
  expect(click('right')).toBe(Math.min(end, jump));
  while (arrows().includes('right')) click('right');
  expect(row.scrollLeft).toBe(end);
  expect(arrows()).toEqual(['left']);
});

it('keeps its arrows at its edges when the keyboard moves the row', async () => {
  const { fixture, row, arrows } = await scroller(2000);
  fixture.autoDetectChanges();
  const last = row.querySelector('p')!.appendChild(document.createElement('button'));
  last.style.marginLeft = '1900px';
  last.focus();
  expect(row.scrollLeft).toBeGreaterThan(0);
  await expect.poll(arrows).toContain('left');
  const edge = () => row.querySelector('a')!.getBoundingClientRect().left - row.getBoundingClientRect().left;
  await expect.poll(edge).toBe(0);
});

it('shows no arrow for a row that fits, even after the space around it has shrunk', async () => {
  const { host, row, arrows, show } = await scroller(100);
  expect(arrows()).toEqual([]);
  (host.firstElementChild as HTMLElement).style.width = '200px';
  window.dispatchEvent(new Event('resize'));
  await expect.poll(() => row.style.width).toBe('200px');
  show();
  expect(arrows()).toEqual([]);
});
