/*
 * Mounts the page with given route parameters and answers its company request by hand, to see
 * which address for help it offers. The helper open replaces the route and the navigation and
 * collects the requests sent while mounting, which the tests with a company code then answer. The
 * cases go from a company with its own contact down to a failed lookup and no code at all.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { of } from 'rxjs';
import { DimensionsStoreModule, I18nFacadeService } from '~/mobile-platform';
import { mount } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { InvalidAccountComponent } from './invalid-account.component';
import { InvalidAccountModule } from './invalid-account.module';

const contacts = (email: string) => [{ uid: 'contacts', data: { email } }];

function open(parameters: Record<string, string>) {
  const back = vi.fn();
  const page = mount(
    InvalidAccountComponent,
    {},
    {
      imports: [PlatformTestingModule, DimensionsStoreModule, InvalidAccountModule],
      providers: [
        { provide: ActivatedRoute, useValue: { paramMap: of(convertToParamMap(parameters)) } },
        { provide: NavController, useValue: { back } },
      ],
    },
  );
  TestBed.inject(I18nFacadeService).isReady$.next(true);
  // The component subscribes while it is created, so its request is already there after mounting;
  // without a company code the list is empty.
  const companies = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('/proxy/company/data'));
  const link = () => {
    // Draws again first, as an answer reaches the template only with the next change detection.
    page.show();
    return page.host.querySelector('a')?.getAttribute('href');
  };
  return { ...page, back, companies, link };
}

// The first case has both addresses and so proves the order: the company's wins over the
// country's.
it.each([
  [
    "the company's address",
    { customData: contacts('help@acme.example'), country: { customData: contacts('us@ostrel.example') } },
    'mailto:help@acme.example',
  ],
  ["else the country's", { customData: [], country: { customData: contacts('us@ostrel.example') } }, 'mailto:us@ostrel.example'],
  ['or none', { country: {} }, undefined],
])('offers %s', (_, company, expected) => {
  const { companies, link, back } = open({ email: 'ada@acme.example', companyCode: 'ACME', registration: 'false' });
  companies[0].flush(company);
  expect(link()).toBe(expected);
  expect(back).not.toHaveBeenCalled();
});

it('says what is wrong though the company is unknown, and steps back when a new member has sorted it out', () => {
  const { companies, back, link, host } = open({ email: 'ada@acme.example', companyCode: 'GONE', registration: 'true' });
  // The failed lookup may cost the page its link, but not its text.
  companies[0].flush({}, { status: 404, statusText: 'Not found' });
  expect(link()).toBeUndefined();
  expect(host.textContent).toContain('ada@acme.example');
  // Nothing may step back before the button is pressed.
  expect(back).not.toHaveBeenCalled();
  host.querySelector('button')?.click();
  expect(back).toHaveBeenCalledOnce();
});

it('stays without a company', () => {
  const { companies, back, link } = open({ email: 'ada@acme.example' });
  expect([companies.length, back.mock.calls.length, link()]).toEqual([0, 0, undefined]);
});
