import { TestBed } from '@angular/core/testing';
import { ClinicFacadeService, type Clinic } from '~/data/clinics';
import { Phone, Position } from '~/device';
import { tryPage } from '~/testing/feature';
import { ClinicsModule } from '../clinics.module';
import { ClinicComponent } from './clinic.component';

const north: Clinic = {
  id: 'north',
  clinicName: 'North & Co',
  address: 'Main Street\n42',
  phone: '+1 555 0100',
  workTime: { 'Monday to Friday': '8 – 6', Saturday: '9 – 1' },
  geolocation: { lat: 51.5, lng: -0.12 },
  provider: { extSourceId: '10', title: 'Health' },
};

async function open(clinic: Partial<Clinic>, phone: Partial<Phone> = {}, position = Promise.resolve({ lat: 51.5, lng: -0.12 })) {
  TestBed.configureTestingModule({
    providers: [
      { provide: Phone, useValue: phone },
      { provide: Position, useValue: { getCurrentPosition: () => position } },
    ],
  });
  const page = tryPage(ClinicsModule, ClinicComponent, { id: 'north' });
  await position.catch(() => {});
  vi.advanceTimersByTime(101);
  page.take('GET')[0].flush({ ...north, ...clinic });
  page.show();
  const texts = [...page.host.querySelectorAll('h1, p, button, a')].map(({ textContent }) =>
    textContent?.trim().replace(/\s+/g, ' '),
  );
  return { ...page, texts };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('tells all about a clinic', async () => {
  const full = await open({});
  expect(full.texts).toEqual([
    'North & Co',
    '0.0 clinics: km-away',
    'Main Street 42',
    'Monday to Friday 8 – 6',
    'Saturday 9 – 1',
    '+1 555 0100',
  ]);
  expect(full.host.querySelector('a')?.getAttribute('href')).toBe('tel:+1 555 0100');
});

it('leaves out what it does not know', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { texts } = await open({ phone: '', workTime: undefined }, {}, Promise.reject(new Error('refused')));
  expect(texts).toEqual(['North & Co', '', 'Main Street 42']);
});

it('shows nothing in place of another clinic', async () => {
  expect((await open({ id: 'south' })).host.textContent).toBe('');
});

it('keeps its clinic when the page of another one is left', async () => {
  const { host, show, take } = await open({});
  const clinics = TestBed.inject(ClinicFacadeService);
  clinics.loadClinic('south');
  vi.advanceTimersByTime(101);
  take('GET')[0].flush({ ...north, id: 'south' });
  clinics.resetClinicData('south');
  show();
  expect(host.querySelector('h1')?.textContent).toBe('North & Co');
});

it.each([
  ['an iPhone', { isPhoneApp: true, isIos: true }, [['maps://?q=51.5,-0.12', '_system']]],
  ['an Android phone', { isPhoneApp: true, isIos: false }, [['geo:0,0?q=51.5,-0.12(North %26 Co)', '_system']]],
  ['a desktop', { isPhoneApp: false, isIos: false }, []],
])('shows the way in the map of %s', async (_, phone, opened) => {
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  const { host } = await open({}, phone);
  host.querySelector<HTMLElement>('.app-clinic__address')?.click();
  expect(openWindow.mock.calls).toEqual(opened);
});
