import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrPreloaderComponent } from './preloader.component';

const imports = [OstrelOSModule.forRoot()];

it('covers its content until that has loaded', () => {
  const { fixture, host, show } = render('<ostrel-preloader [loading]="on">Text</ostrel-preloader>', { on: true }, { imports });
  const isCovered = () => !!host.querySelector('.kvr-c-preloader__overlay');
  const preloader = fixture.debugElement.children[0].componentInstance as KvrPreloaderComponent;
  expect([isCovered(), host.textContent]).toEqual([true, 'TextLoading…']);
  preloader.loaded();
  show();
  expect(isCovered()).toBe(false);
  preloader.load();
  show();
  expect(isCovered()).toBe(true);
  show({ on: false });
  expect(isCovered()).toBe(false);
});

it.each([true, false])('has rows in the place of the content until they have faded (with a head: %s)', async head => {
  const { fixture, host, show } = render(
    '<ostrel-table-preloader [loading]="on" [columns]="2" [rows]="3" [showTableHead]="head">Text</ostrel-table-preloader>',
    { on: false, head },
    { imports },
  );
  fixture.autoDetectChanges();
  const state = () => [host.textContent, host.querySelectorAll('tr').length];
  const animations = () => host.querySelector('table')!.getAnimations({ subtree: true });
  expect(state()).toEqual(['Text', 0]);
  show({ on: true });
  expect(state()).toEqual(['', head ? 4 : 3]);

  show({ on: false });
  show({ on: true });
  for (const animation of animations()) animation.finish();
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  expect(state()[0]).toBe('');

  show({ on: false });
  expect(animations().length).toBeGreaterThan(0);
  expect(state()[0]).toBe('');
  for (const animation of animations()) animation.finish();
  await expect.poll(state).toEqual(['Text', 0]);
});
