import { Location } from '@angular/common';
import { HTTP_INTERCEPTORS, type HttpErrorResponse, type HttpInterceptor } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { importProvidersFrom, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { catchError, of, throwError } from 'rxjs';
import { AuthenticationConfigService, AuthPackageLabelsService, type AuthProviderConfig, AuthService } from '~/auth/app';
import { AuthFacade, mergeAuthConfig } from '~/auth/core';
import { DocumentStoreModule } from '~/data/documents';
import { I18N_PIPE_FEATURE, I18nFacadeService } from '~/mobile-platform';
import { QuarlConfigLoaderService } from '~/page-builder';
import { draw } from '~/testing';
import { tryFeature } from '~/testing/feature';
import { TEST_CONFIG } from '~/testing/sign-in';
import { userOf } from '~/testing/user';
import { SolvanceModule } from '~/ui/solvance';
import { MAINTENANCE_ERROR } from '~/util';
import { DynamicComponentLoaderModule, PageComponent, QuarlManifestManagerService, QuarlModule } from '~/widget-core';
import { SolvanceAuthModule } from '../solvance-auth.module';
import { CompanyCodeModule } from './company-code/company-code.module';
import { RegistrationComponent } from './company-code/registration.component';
import { CustomRegistrationModule } from './custom';
import { RegistrationCustomComponent } from './custom/registration-custom.component';
import { RegistrationPagesModule } from './pages';
import { RegistrationEnterEmailComponent } from './pages/enter-email.component';
import { EnterNamePageComponent } from './pages/enter-name.component';
import { RegistrationService, RegistrationServiceModule } from './registration.service';

const OWN_PAGE = { type: 'osso', registration: { featureId: 'custom-registration', lookupProxy: 'plugin:employees:v2' } };
const documents = [
  { type: 'terms-of-use', version: 3, variation: 'US:ACME' },
  { type: 'privacy-policy', version: 2, variation: 'US:ACME' },
];
const accepted = [
  { type: 'terms-of-use', version: '3', country: 'US' },
  { type: 'privacy-policy', version: '2', country: 'US' },
];

const soon = { interval: 5 };

/** Fails as the app's own interceptor does after its attempts to reach the back end. */
const outages = {
  provide: HTTP_INTERCEPTORS,
  multi: true,
  useValue: {
    intercept: (request, next) =>
      next
        .handle(request)
        .pipe(catchError((error: HttpErrorResponse) => throwError(() => (error.status === 503 ? MAINTENANCE_ERROR : error)))),
  } satisfies HttpInterceptor,
};

/** Opens a page of the registration. `config` is how the company signs in. */
async function open(page: Type<unknown>, config: AuthProviderConfig | Error = { type: 'osso' }, newest = documents) {
  const went: unknown[] = [];
  const enterPrefilledRegistration = vi.fn(() => void TestBed.inject(Router).navigateByUrl('/'));
  const login = vi.fn();
  TestBed.configureTestingModule({
    imports: [CompanyCodeModule, CustomRegistrationModule, RegistrationPagesModule, RegistrationServiceModule],
    providers: [
      outages,
      SolvanceAuthModule.forRoot(mergeAuthConfig(TEST_CONFIG, {})).providers ?? [],
      importProvidersFrom(DynamicComponentLoaderModule.forRootDeferred(), QuarlModule.forRoot(), SolvanceModule.forRoot()),
      { provide: I18N_PIPE_FEATURE, useValue: 'texts' },
      { provide: NavController, useValue: { navigateForward: async (target: unknown) => void went.push(target) } },
      { provide: AuthFacade, useValue: { enterPrefilledRegistration, loggedIn$: of(false) } },
      { provide: AuthPackageLabelsService, useValue: { updateAuthPackageLabels: () => undefined } },
      { provide: AuthService, useValue: { isSupported: (_: unknown, { type }: AuthProviderConfig) => type === 'osso', login } },
      {
        provide: AuthenticationConfigService,
        useValue: {
          config,
          cachedConfig$: of(config),
          loadBySecret$: () => (config instanceof Error ? throwError(() => config) : of(config)),
        },
      },
      { provide: QuarlConfigLoaderService, useValue: { getQuarlConfig: () => of([], [{ id: 'a', type: 'label' }]) } },
    ],
  });
  const { noticed } = tryFeature(DocumentStoreModule);
  TestBed.inject(I18nFacadeService).isReady$.next(true);
  const http = TestBed.inject(HttpTestingController);
  const registration = TestBed.inject(RegistrationService);
  registration.begin('ACME', 'US:ACME');

  const answer = (path: string, body: unknown, status = 200) =>
    vi.waitFor(() => {
      const [call] = http.match(({ url }) => url.endsWith(path));
      if (!call) throw new Error(`Nobody asked for ${path}.`);
      call.flush(body as object, { status, statusText: 'answered' });
      return call.request;
    }, soon);

  const screen = draw(page);
  (screen.component as Partial<RegistrationEnterEmailComponent>).ionViewWillEnter?.();
  if (page === RegistrationEnterEmailComponent || page === RegistrationCustomComponent) {
    await answer('/documents/items', newest);
    await answer(
      '/documents/item-types',
      newest.map(({ type }) => ({ code: type })),
    );
  }
  screen.show();
  noticed();
  return {
    ...screen,
    ...userOf(screen),
    registration,
    went,
    enterPrefilledRegistration,
    login,
    http,
    answer,
    /** The toasts that show until the loader is gone. */
    async told() {
      const seen: string[] = [];
      await vi.waitFor(() => {
        seen.push(...noticed());
        expect(seen.at(-1)).toBe('go on');
      }, soon);
      screen.show();
      return seen.filter(notice => notice.startsWith('bad'));
    },
  };
}

describe('a company code', () => {
  const variation = { variation: 'US:ACME' };

  it.each([
    ['unknown', {}, 400, { type: 'osso' }, ['bad login-page: invalid-code'], []],
    ['not to be looked up now', {}, 500, { type: 'osso' }, ['bad login-page: something-went-wrong'], []],
    ['while the back end is out of reach', {}, 503, { type: 'osso' }, [], []],
    ['without a variation', {}, 200, { type: 'osso' }, [], []],
    ['whose sign-in can not be found out', variation, 200, new Error(), ['bad login-page: something-went-wrong'], []],
    ['of a company that signs in elsewhere', variation, 200, { type: 'sso' }, [], ['login']],
    ['of a usual company', variation, 200, { type: 'osso' }, [], ['registration']],
    ['of a company with a page of its own', variation, 200, OWN_PAGE, [], ['registration/custom']],
  ])('%s', async (_, body, status, config, toasts, ways) => {
    const screen = await open(RegistrationComponent, config);
    screen.type('texts: company-code', ' ACME ');
    screen.press('texts: verify');
    const { headers } = await screen.answer('/secret/variation', body, status);
    expect(headers.get('x-kvr-secret')).toBe('{"company":{"code":"ACME"}}');
    expect(await screen.told()).toEqual(toasts);
    expect([...screen.went, ...screen.login.mock.calls.map(() => 'login')]).toEqual(ways);
  });

  it('tells below the field that a code has no company, until another one is typed', async () => {
    const screen = await open(RegistrationComponent);
    const told = () => screen.host.querySelector('[role=alert]')?.textContent;
    expect(told()).toBeUndefined();
    screen.type('texts: company-code', 'EMPTY');
    screen.press('texts: verify');
    await screen.answer('/secret/variation', {});
    await screen.told();
    expect(told()).toBe('texts: invalid-code');
    expect(screen.canPress('texts: verify')).toBe(true);
    screen.type('texts: company-code', 'ACME');
    expect(told()).toBeUndefined();
  });

  it('begins anew: what an earlier attempt told stays out of the next profile', async () => {
    const screen = await open(EnterNamePageComponent);
    screen.registration.setRegistrationData({
      email: 'old@acme.example',
      dob: '1990-01-01',
      gender: 'male',
      employeeNumber: 'E1',
    });
    screen.registration.begin('PLAIN', 'US:PLAIN');
    void screen.registration.createOnboardingProfile();
    const { body } = await screen.answer('/proxy/create-onboarding-profile', {});
    expect(JSON.parse(JSON.stringify(body))).toEqual({
      timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
      email: '',
      variation: 'US:PLAIN',
      metadata: { firstName: '', lastName: '', companyCode: 'PLAIN', acceptedDocs: [] },
    });
  });
});

describe('the e-mail page', () => {
  const accept = (screen: Awaited<ReturnType<typeof open>>) => {
    screen.host.querySelector<HTMLElement>('input[type=checkbox]')!.click();
    screen.show();
  };
  const invalidAccount = ['invalid-account', { email: 'ada@acme.example', registration: true, companyCode: 'ACME' }];

  it.each([
    ['a good address', [false, true, { exists: false }], [], ['registration/names']],
    ['a blacklisted address', [true], ['bad registration: email-blacklisted'], [invalidAccount]],
    ['no answer from the blacklist', [503], [], []],
    ['no word from the blacklist', [null], ['bad blacklist: something-went-wrong'], []],
    ['a failing blacklist', [500], ['bad blacklist: something-went-wrong'], []],
    ['a foreign domain', [false, false], ['bad registration: invalid-company-domain'], []],
    ['an address in use', [false, null, { exists: true }], ['bad registration: email-account-exists'], []],
    ['a failing check', [false, true, 500], ['bad registration: failed-account-check'], []],
    ['a check that finds out nothing', [false, true, {}], ['bad registration: failed-account-check'], []],
  ])('%s', async (_, answers, toasts, ways) => {
    const screen = await open(RegistrationEnterEmailComponent);
    screen.type('texts: email-label', 'Ada@Acme.example');
    expect(screen.canPress('texts: continue')).toBe(false);
    accept(screen);
    screen.press('texts: continue');
    const paths = ['/is-in-blacklist', '/is-allowed-domain', '/user/validate'];
    for (const [at, body] of answers.entries()) {
      const { params } = await screen.answer(
        paths[at],
        typeof body === 'number' ? {} : body,
        typeof body === 'number' ? body : 200,
      );
      expect(params.get('email')).toBe('ada@acme.example');
    }
    expect(await screen.told()).toEqual(toasts);
    expect(screen.went).toEqual(ways);
    const goesOn = ways[0] === 'registration/names';
    expect(screen.registration.registrationData$.value.acceptedDocuments).toEqual(goesOn ? accepted : []);
  });

  it('leaves those alone who have stepped back during the check', async () => {
    const screen = await open(RegistrationEnterEmailComponent);
    screen.type('texts: email-label', 'ada@acme.example');
    accept(screen);
    screen.press('texts: continue');
    await screen.answer('/is-in-blacklist', false);
    TestBed.inject(Location).go('/elsewhere', '', { navigationId: 9 });
    await screen.answer('/is-allowed-domain', true);
    await screen.answer('/user/validate', { exists: false });
    expect(await screen.told()).toEqual([]);
    expect(screen.went).toEqual([]);
  });

  it.each([
    { logo: 'has come', status: 200, text: '', pictures: 1 },
    { logo: 'is lost', status: 500, text: 'Acme', pictures: 0 },
  ])('shows the logo of the company, or else its name: the logo $logo', async ({ status, text, pictures }) => {
    const screen = await open(RegistrationEnterEmailComponent);
    const customData = [{ uid: 'company-info-visibility', data: { companyVisibility: 'logo' } }];
    await screen.answer('/company/data', { name: 'Acme', customData });
    screen.show();
    const shown = () => [
      screen.host.querySelector('.registration-page__company')?.textContent?.replace('texts: your-company:', '').trim(),
      screen.host.querySelectorAll('.registration-page__company img').length,
    ];
    expect(shown()).toEqual(['', 0]);
    await screen.answer('/company/image/by-code?code=ACME', new Blob(), status);
    screen.show();
    expect(shown()).toEqual([text, pictures]);
  });

  it('asks for no logo where the company shows its name alone', async () => {
    const screen = await open(RegistrationEnterEmailComponent);
    const customData = [{ uid: 'company-info-visibility', data: { companyVisibility: 'name' } }];
    await screen.answer('/company/data', { name: 'Acme', customData });
    screen.show();
    expect(screen.host.textContent).toContain('Acme');
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('/company/image'));
  });

  it('asks nobody to accept documents that there are not', async () => {
    const screen = await open(RegistrationEnterEmailComponent, undefined, []);
    screen.type('texts: email-label', 'ada@acme');
    expect(screen.canPress('texts: continue')).toBe(false);
    screen.type('texts: email-label', 'ada@acme.example');
    expect(screen.canPress('texts: continue')).toBe(true);
  });

  it('says why it takes no address that is not whole', async () => {
    const screen = await open(RegistrationEnterEmailComponent);
    screen.type('texts: email-label', 'ada@acme');
    expect(screen.text()).toContain('registration: email-label invalid-account: is-invalid');
    screen.type('texts: email-label', 'ada@acme.example');
    expect(screen.text()).not.toContain('is-invalid');
  });

  it('links to the documents of the company', async () => {
    const screen = await open(RegistrationEnterEmailComponent);
    expect(screen.host.querySelector('app-agreement')!.textContent!.replace(/\s+/g, ' ').trim()).toBe(
      'texts: pre-agreement-text texts: privacy-policy texts: and-the texts: terms-of-use.',
    );
    expect(screen.host.querySelector('a')!.getAttribute('href')).toBe(
      '/registration/single-document/privacy-policy;variation=US:ACME',
    );
  });
});

it.each([
  ['Jürgen', true],
  ["O'Brien", true],
  ['Anne-Marie', true],
  ['مريم', true],
  ['D’Arcy Jr.', true],
  ['علی\u200cرضا', true],
  ['Gal·la', true],
  ['‘Ali', true],
  ['D´Angelo', true],
  ['Zoe2', false],
  ['  ', false],
])('takes the name %j: %s', async (name, good) => {
  const screen = await open(EnterNamePageComponent);
  screen.type('texts: lastName-label', 'Lovelace');
  screen.type('texts: firstName-label', name);
  expect(screen.text().includes('texts: firstName-pattern')).toBe(!good);
  expect(screen.canPress('texts: continue')).toBe(good);
});

it('creates the profile before it hands over to the screens that ask for a password', async () => {
  const screen = await open(EnterNamePageComponent);
  screen.registration.setRegistrationData({ email: 'ada@acme.example' });
  screen.type('texts: firstName-label', 'Ada ');
  screen.type('texts: lastName-label', '');
  expect(screen.text()).toContain('texts: lastName-required');
  screen.type('texts: lastName-label', 'Lovelace');

  screen.press('texts: continue');
  await screen.answer('/proxy/create-onboarding-profile', {}, 500);
  expect(await screen.told()).toEqual(['bad registration: failed-creating-onboarding-profile']);
  expect(screen.enterPrefilledRegistration).not.toHaveBeenCalled();

  screen.press('texts: continue');
  await screen.answer('/proxy/create-onboarding-profile', {});
  expect(await screen.told()).toEqual([]);
  expect(screen.enterPrefilledRegistration).toHaveBeenCalledExactlyOnceWith({
    country: 'United States',
    language: 'English (United States)',
    firstName: 'Ada',
    lastName: 'Lovelace',
    username: 'ada@acme.example',
  });
});

describe("a company's own page", () => {
  async function openPage(config = OWN_PAGE) {
    const screen = await open(RegistrationCustomComponent, config);
    const renderer = screen.fixture.debugElement.query(By.directive(PageComponent));
    const tell = (output: string, event: unknown) => {
      renderer.triggerEventHandler(output, event);
      screen.show();
    };
    return {
      ...screen,
      page: renderer.componentInstance as PageComponent,
      press: (id: string) => tell('blockEvent', { eventTypeUnique: `button:buttonClick:${id}` }),
      write: (entries: object) => tell('writeDataChange', entries),
      check: (valid: boolean) => tell('formStateChange', { state: { valid } }),
    };
  }

  it('says that there are no blocks to draw with, until there are', async () => {
    const { fixture, host, show } = await openPage();
    const widgets = TestBed.inject(QuarlManifestManagerService);
    const says = () => host.querySelector('[role=alert]')?.textContent;
    widgets.failLoading({ status: 500 });
    show();
    expect(says()).toBe('texts: something-went-wrong');
    widgets.doneLoading();
    show();
    expect(says()).toBeUndefined();
    expect(fixture.debugElement.query(By.directive(PageComponent))).not.toBeNull();
  });

  it('can be sent once it is filled in and the documents are accepted', async () => {
    const { page, ...screen } = await openPage();
    expect(page.data).toEqual({
      isInvalid: true,
      emailExists: false,
      invalidDataProvided: false,
      tou: '/registration/single-document/terms-of-use;variation=US:ACME',
      pp: '/registration/single-document/privacy-policy;variation=US:ACME',
    });
    screen.check(false);
    screen.press('tosCheckbox');
    expect(page.data).toMatchObject({ isInvalid: true });
    screen.check(true);
    screen.write({ email: 'a' });
    expect(page.data).toMatchObject({ isInvalid: false });
    screen.press('tosCheckbox');
    expect(page.data).toMatchObject({ isInvalid: true });
  });

  it.each([
    ['nobody', null, 200, {}, { invalidDataProvided: true }, [], []],
    ['nothing, for a failure', {}, 500, {}, { invalidDataProvided: true }, [], []],
    [
      'a member',
      { firstName: 'Ada' },
      200,
      { exists: true },
      { emailExists: true },
      ['bad registration: email-account-exists'],
      [],
    ],
    ['half a name', { firstName: 'Ada' }, 200, { exists: false }, {}, [], ['registration/names']],
  ])('finds %s', async (_, employee, status, account, shown, toasts, ways) => {
    const { page, ...screen } = await openPage();
    screen.write({ email: 'Ada@acme.example', employeeId: 100, dob: '1990-01-01' });
    screen.press('confirmDetails');
    const { body } = await screen.answer('/proxy/plugin/employees:v2', employee, status);
    expect(body).toEqual({ email: 'Ada@acme.example', employeeId: '100', dob: '1990-01-01' });
    if (employee && status === 200) await screen.answer('/user/validate', account);
    expect(await screen.told()).toEqual(toasts);
    expect(page.data).toMatchObject({ invalidDataProvided: false, emailExists: false, ...shown });
    expect(screen.went).toEqual(ways);
  });

  it('registers whom the company knows, with what it knows', async () => {
    const screen = await openPage();
    screen.write({ email: 'ada@acme.example', employeeId: 'E100', dob: '1990-01-01' });
    screen.press('confirmDetails');
    await screen.answer('/proxy/plugin/employees:v2', { firstName: 'Ada', lastName: 'Lovelace', gender: 'female' });
    await screen.answer('/user/validate', { exists: false });
    const { body } = await screen.answer('/proxy/create-onboarding-profile', {});
    expect(body).toMatchObject({
      email: 'ada@acme.example',
      metadata: { firstName: 'Ada', acceptedDocs: accepted, dob: '1990-01-01', employeeNumber: 'E100', gender: 'female' },
    });
    expect(await screen.told()).toEqual([]);
    expect(screen.enterPrefilledRegistration).toHaveBeenCalledOnce();
  });
});
