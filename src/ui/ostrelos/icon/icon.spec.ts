/*
 * Checks which references the icons carry and what the sprite service puts into the page. Requests
 * go to a mocked fetch, which notes each address and replies with whatever the current test has
 * set as the answer. The inlined sprites land in the body, outside the components under test, so
 * they are removed after each test. Icons created in one test share one service through TestBed,
 * and a preload for one reaches them all.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { mount } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrIconConfig } from './icon-config';
import { KvrIconComponent } from './icon.component';
import { KvrSvgService } from './svg.service';
import { KvrVectorIconComponent } from './vector-icon.component';

const imports = [OstrelOSModule.forRoot()];
/**
 * The service listens to the router, so it needs one; the catch-all route lets a test navigate to
 * any path.
 */
const withService = { imports, providers: [provideRouter([{ path: '**', children: [] }]), KvrSvgService] };
const references = (host: HTMLElement) => [...host.querySelectorAll('use')].map(use => use.getAttribute('xlink:href'));
/**
 * Has to run before the service is created, which reads the user agent once in its field
 * initialisers.
 */
const agent = (text: string) => vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(text);

let requested: string[];
/**
 * A function rather than a Response, because the body of a Response can be read only once.
 */
let answer: () => Response;

beforeEach(() => {
  requested = [];
  answer = () => new Response('<svg><symbol id="home" data-id="x"></symbol></svg>');
  vi.spyOn(window, 'fetch').mockImplementation(async url => {
    requested.push(String(url));
    return answer();
  });
});

afterEach(() => {
  vi.restoreAllMocks();
  // A holder left behind would keep the next test from requesting that sprite, as the service
  // skips an id that is already in the page.
  for (const holder of document.querySelectorAll('[id$="-inlined"]')) holder.remove();
});

describe('without the sprites in the page', () => {
  it('refers to the sprite files', () => {
    const { host } = mount(KvrIconComponent, { icon: 'home', badgeIcon: 'add' }, { imports });
    // No service is provided here, so the prefix is made of the asset address and the file.
    expect(references(host)).toEqual(['/ostrel-assets/icons/symbol-defs.svg#home', '/ostrel-assets/svg/svg-defs.svg#add']);
  });

  it("refers to the host's own ids if it embeds the icons", () => {
    const config = { provide: KvrIconConfig, useValue: { iconEmbeddedSvg: true, iconIdPrefix: 'app-' } };
    const { host } = mount(
      KvrIconComponent,
      { icon: 'home', badgeIcon: 'add' },
      { ...withService, providers: [...withService.providers, config] },
    );
    // The service is provided but nothing is preloaded, so the badge still refers to its file.
    expect(references(host)).toEqual(['#app-home', '/ostrel-assets/svg/svg-defs.svg#add']);
  });
});

describe('preloaded', () => {
  it('puts each sprite into the page once, under its prefix', async () => {
    const { host, show } = mount(KvrIconComponent, { icon: 'home', badgeIcon: 'add' }, withService);
    const logo = TestBed.createComponent(KvrVectorIconComponent);
    logo.componentRef.setInput('icon', 'ostrel-logo');
    TestBed.inject(KvrSvgService).preloadAll();
    show();
    // The logo was created apart from the mounted icon, so it needs a change detection of its own.
    logo.detectChanges();
    expect(references(host)).toEqual(['#kvr-icon-home', '#kvr-badge-add']);
    // The prefix for vector icons has no hyphen at its end, so it runs straight into the name.
    expect(references(logo.nativeElement)).toEqual(['#kvr-vector-iconostrel-logo']);
    // No wait is needed: the service calls fetch before its first await, so the three addresses
    // are noted by the time preloadAll returns.
    expect(requested).toEqual(
      ['icons/symbol-defs.svg', 'icons/vector-icon-defs.svg', 'svg/svg-defs.svg'].map(file => `/ostrel-assets/${file}`),
    );

    // The holders appear only after the replies have been read, hence the polling.
    await expect.poll(() => document.querySelectorAll('body > [id$="-inlined"]').length).toBe(3);
    // The replacement looks for the text id="…" wherever it stands, so the value of data-id gets
    // the prefix too.
    expect(document.querySelector('#kvr-icon--inlined symbol')!.outerHTML).toBe(
      '<symbol id="kvr-icon-home" data-id="kvr-icon-x"></symbol>',
    );
    // The three holders now exist, so the second call ends before any fetch.
    TestBed.inject(KvrSvgService).preloadAll();
    expect(requested).toHaveLength(3);
  });

  it.each([
    ['an error page', () => new Response('<h1>Gone</h1>', { status: 404 })],
    [
      'nothing',
      () => {
        // Thrown inside the async mock, this becomes a rejected promise, just as fetch reports a
        // lost connection.
        throw new TypeError('offline');
      },
    ],
  ])('asks again after %s', async (_, failure) => {
    TestBed.configureTestingModule(withService);
    const service = TestBed.inject(KvrSvgService);
    answer = failure;
    service.preloadIcons('kvr-icon-');
    await vi.waitFor(() => expect(requested).toHaveLength(1));
    await Promise.resolve();
    expect(document.getElementById('kvr-icon--inlined')).toBeNull();

    answer = () => new Response('<svg></svg>');
    // The failure left no holder in the page, so the same call sends a new request.
    service.preloadIcons('kvr-icon-');
    await expect.poll(() => document.getElementById('kvr-icon--inlined')).not.toBeNull();
  });

  it('refers to the page by its full address on an old Firefox, and to the files on an old Edge', async () => {
    agent('Firefox/52.0');
    const { host, show } = mount(KvrIconComponent, { icon: 'home' }, withService);
    TestBed.inject(KvrSvgService).preloadAll();
    show();
    const before = location.href;
    // The service takes the hash off the page's address before it appends the reference, and so
    // does the expected value.
    expect(references(host)).toEqual([`${before.split('#')[0]}#kvr-icon-home`]);
    // The end of the navigation renews the base address in the service; the icon follows without
    // another preload.
    await TestBed.inject(Router).navigateByUrl('/next');
    show();
    expect(references(host)).toEqual([`${location.href}#kvr-icon-home`]);
    // The navigation changed the real address of the test page, which later tests share.
    history.replaceState(null, '', before);

    // Destroys the first service, so that the next mount creates one that reads the Edge user
    // agent.
    TestBed.resetTestingModule();
    requested = [];
    agent('Edge/14.14393');
    const edge = mount(KvrIconComponent, { icon: 'home' }, withService);
    TestBed.inject(KvrSvgService).preloadAll();
    edge.show();
    expect(references(edge.host)).toEqual(['/ostrel-assets/icons/symbol-defs.svg#home']);
    // Version 14 is below the limit of 15, so each preload returns before it requests a file or
    // sets a prefix.
    expect(requested).toEqual([]);
  });
});

it('names itself to screen readers unless hidden from them', () => {
  const { host, show } = mount(KvrIconComponent, { icon: 'home' }, { imports });
  expect(host.querySelector('title')?.textContent).toBe('home');
  expect(host.querySelector('svg')!.hasAttribute('aria-hidden')).toBe(false);
  show({ alt: 'Go home' });
  expect(host.querySelector('title')?.textContent).toBe('Go home');
  show({ ariaHidden: true, badgeIcon: 'add' });
  const [icon, badge] = host.querySelectorAll('svg');
  expect([icon.querySelector('title'), icon.getAttribute('aria-hidden')]).toEqual([null, 'true']);
  // Hiding the icon doesn't hide its badge, which keeps a title and a role of its own.
  expect([badge.querySelector('title')?.textContent, badge.getAttribute('role')]).toEqual(['add', 'img']);
});
