import { Location } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { SpyLocation } from '@angular/common/testing';
import { ApplicationInitStatus } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AppVersion } from '~/device';
import { DimensionService, PersonProfileFacadeService, UserDimensionsModule } from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import { type Agent, AnalyticsModule } from './analytics-agent';
import { PendoService } from './pendo.service';

const page = window as Window & { pendo?: Agent };
afterEach(() => delete page.pendo);

const guest = { visitor: expect.objectContaining({ id: 'GuestID' }), account: { id: 'GuestAccountID' } };
const profile = {
  _id: 'ann',
  email: 'Ann@Acme.example',
  metadata: { firstName: 'Ann', lastName: '', company: { code: 'ACME' }, country: { code: 'US' } },
};
const industry = { region: 'EMEA', industry: 'Retail', employeeCountRange: '100-500', employeeCountNumber: 250 };

// An address for which no browser sends a request.
const script = 'data:text/javascript,//{key}';

function start(version = '', isLate = false) {
  const told: [string, object][] = [];
  const hear = (operation: string) => (identity: object) => void told.push([operation, identity]);
  const agent = { initialize: hear('initialize'), identify: hear('identify'), updateOptions: hear('update') };
  if (!isLate) page.pendo = agent;
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, UserDimensionsModule, AnalyticsModule.forRoot({ key: isLate ? 'a' : '', script })],
    providers: [{ provide: AppVersion, useValue: { getVersionNumber: async () => version } }],
  });
  const service = TestBed.inject(PendoService);
  const http = TestBed.inject(HttpTestingController);
  const signIn = (member: object, data: object) => {
    TestBed.inject(PersonProfileFacadeService).loadCurrent();
    http.expectOne(({ url }) => url.endsWith('/person-profile/current')).flush(member);
    TestBed.inject(DimensionService).loadUserDimensions();
    http.expectOne(({ url }) => url.endsWith('/dimensions')).flush({ company: { customData: [{ uid: 'industry-info', data }] } });
  };
  return { service, told, signIn, agent };
}

it('names a guest first, then the member with their company, and each of them once', async () => {
  const { service, told, signIn } = start('2.1');
  service.identifyGuest();
  await service.initialize();
  expect(told.splice(0)).toEqual([
    ['identify', guest],
    ['initialize', guest],
  ]);

  signIn(profile, industry);
  signIn({ ...profile }, industry);
  const visitor = { id: 'ann', memberID: 'ann@acme.example', environment: 'local', email: 'Ann@Acme.example', name: 'Ann' };
  const account = { id: 'acme', country: 'us', region: 'emea', industry: 'retail', employeeCountRange: '100-500' };
  expect(told).toEqual([
    ['update', { visitor: { ...visitor, appVersion: '2.1' }, account: { ...account, employeeCountNumber: 250 } }],
  ]);
});

it('tells an agent that arrives late who the member is', async () => {
  const { service, told, signIn, agent } = start('2.1', true);
  service.identifyGuest();
  await service.initialize();
  signIn(profile, industry);
  expect(told).toEqual([]);
  page.pendo = agent;
  await expect.poll(() => told.map(([operation]) => operation)).toEqual(['identify', 'initialize', 'update']);
  expect(told.at(-1)?.[1]).toMatchObject({ visitor: { id: 'ann' } });
});

it('calls unknown what it does not know', () => {
  const { told, signIn } = start();
  signIn({ _id: 'x', metadata: {} }, { employeeCountNumber: 0 });
  const [, { visitor, account }] = told[0] as [string, { visitor: object; account: object }];
  expect(visitor).toMatchObject({ memberID: 'Unknown', email: 'Unknown', name: 'Unknown', appVersion: 'Web' });
  expect(new Set(Object.values(account))).toEqual(new Set(['Unknown']));
});

it('keeps the agent away from an address with tokens, and lets the app open meanwhile', async () => {
  const location = new SpyLocation();
  location.setInitialPath('/login-verify?token=secret');
  TestBed.configureTestingModule({
    imports: [AnalyticsModule.forRoot({ key: 'late', script })],
    providers: [{ provide: Location, useValue: location }],
  });
  const isAsked = () => !!document.head.querySelector('script[src="data:text/javascript,//late"]');
  await TestBed.inject(ApplicationInitStatus).donePromise;
  location.replaceState('/osso/reset-password-verify?VerificationID=secret');
  expect(isAsked()).toBe(false);
  location.replaceState('/');
  expect(isAsked()).toBe(true);
});

it.each([
  { title: 'the agent is there', after: (script: HTMLElement) => script.dispatchEvent(new Event('load')), ms: 100, agent: true },
  { title: 'its script cannot be loaded', after: (script: HTMLElement) => script.dispatchEvent(new Event('error')), ms: 0 },
  { title: 'it takes too long', after: () => undefined, ms: 3000 },
])('opens the app once $title', async ({ after, ms, agent }) => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ imports: [AnalyticsModule.forRoot({ key: 'a b', script })] });
  const status = TestBed.inject(ApplicationInitStatus);
  const element = document.head.querySelector<HTMLElement>('script[src="data:text/javascript,//a%20b"]');
  expect(element).not.toBeNull();
  after(element!);
  if (agent) page.pendo = {} as Agent;
  if (ms) {
    await vi.advanceTimersByTimeAsync(ms - 1);
    expect(status.done).toBe(false);
  }
  await vi.advanceTimersByTimeAsync(1);
  expect(status.done).toBe(true);
  element?.remove();
  vi.useRealTimers();
});
