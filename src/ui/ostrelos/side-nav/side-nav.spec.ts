import { provideRouter } from '@angular/router';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrSideNavComponent } from './side-nav.component';

const setup = { imports: [OstrelOSModule.forRoot()], providers: [provideRouter([])] };

it('tells what was asked of it, but not that its drawer was left', async () => {
  const heard: string[] = [];
  const { fixture, host } = render(
    `<ostrel-side-nav (onOpen)="log('open')" (onClose)="log('close')" (onDestroy)="log('gone')" />`,
    { log: (event: string) => heard.push(event) },
    setup,
  );
  fixture.autoDetectChanges();
  const nav = fixture.debugElement.children[0].componentInstance as KvrSideNavComponent;
  const rest = () => new Promise(resolve => setTimeout(resolve, 110));
  nav.close();
  nav.open();
  nav.open();
  nav.close();
  expect(heard, 'too early to close').toEqual(['open']);
  await rest();
  host.querySelector<HTMLElement>('.kvr-c-side-nav__close a')!.click();
  expect(heard).toEqual(['open', 'close']);
  await rest();
  nav.open();
  await rest();
  document.querySelector<HTMLElement>('.kvr-u-backdrop')!.click();
  await expect.poll(() => host.querySelector('.kvr-c-drawer__open')).toBeNull();
  fixture.destroy();
  expect(heard).toEqual(['open', 'close', 'open', 'gone']);
});

it.each([
  ['/tasks', '/tasks'],
  ['//help.example', '//help.example'],
  ['https://help.example/a', 'https://help.example/a'],
  ['javascript://%0aalert(1)', 'unsafe:javascript://%0aalert(1)'],
])('links to %s', (link, href) => {
  const { host, show } = render('<ostrel-side-nav-group-item [link]="link" itemTitle="Go" />', { link }, setup);
  expect(host.querySelector('a')!.getAttribute('href')).toBe(href);
  show({ link: '' });
  expect(host.querySelector('a')!.getAttribute('href')).toBe(href);
});

it.each([
  [true, true],
  [1, true],
  [false, false],
  [0, false],
  [undefined, false],
])('marks the current entry by %s: %s', (active, marked) => {
  const { host } = render('<ostrel-side-nav-group-item link="/" [active]="active" />', { active }, setup);
  expect(host.querySelector('a')!.matches('.kvr-c-side-nav__item-active')).toBe(marked);
});
