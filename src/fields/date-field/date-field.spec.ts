import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideIonicAngular } from '@ionic/angular/provide';
import { I18nFacadeService } from '~/mobile-platform';
import { render, type Mounted } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { DateFieldModule } from './date-field.module';

function draw(value: string, attributes = ''): Mounted<{ control: FormControl }> {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('en-US');
  const scope = { control: new FormControl(value) };
  return render(`<mp-date-field [formControl]="control" ${attributes} />`, scope, {
    imports: [ReactiveFormsModule, DateFieldModule],
    providers: [importProvidersFrom(PlatformTestingModule), provideIonicAngular({ animated: false })],
  });
}

/** Opens the sheet and waits until it is up, since it takes no answer before. */
async function openSheet(host: HTMLElement): Promise<void> {
  const isUp = new Promise(resolve => document.addEventListener('ionModalDidPresent', resolve, { once: true }));
  host.querySelector('button')?.click();
  await isUp;
}

afterEach(() => {
  vi.restoreAllMocks();
  for (const sheet of document.querySelectorAll('ion-modal')) sheet.remove();
});

it.each([
  ['', '', 'MM/DD/YYYY'],
  ['', 'presentation="time" placeholder="--:--"', '--:--'],
  ['2026-03-07', '', '03/07/2026'],
  ['2026-03-07T15:30:00', 'displayFormat="D MMMM"', '7 March'],
  ['15:30', 'presentation="time"', '3:30 PM'],
  ['soon', '', 'MM/DD/YYYY'],
  [new Date(2026, 2, 7, 15, 30).toISOString(), 'presentation="time"', '3:30 PM'],
])('%j with %j reads "%s"', (value, attributes, text) => {
  expect(draw(value, attributes).host.querySelector('button')?.textContent?.trim()).toBe(text);
});

it('opens a picker, and takes its value only when the member confirms it', async () => {
  const { host, component, fixture } = draw('2026-03-07', 'doneText="Ready"');
  fixture.autoDetectChanges();
  const sheetButton = (text: string) =>
    vi.waitFor(() => {
      const buttons = [...document.querySelectorAll<HTMLElement>('ion-datetime button')];
      const button = buttons.find(({ textContent }) => textContent?.trim() === text);
      if (!button) throw new Error(`No button ${text} yet.`);
      return button;
    });
  const day = (label: string) =>
    vi.waitFor(() => {
      const button = document.querySelector('ion-datetime')?.shadowRoot?.querySelector<HTMLElement>(`[aria-label*="${label}"]`);
      if (!button) throw new Error(`No day ${label} yet.`);
      return button;
    });

  await openSheet(host);
  (await day('March 12')).click();
  (await sheetButton('Cancel')).click();
  await expect.poll(() => document.querySelector('ion-datetime')).toBeNull();
  expect(component.control.value).toBe('2026-03-07');
  expect(component.control.touched).toBe(true);

  await openSheet(host);
  (await day('March 12')).click();
  (await sheetButton('Ready')).click();
  await expect.poll(() => component.control.value).toBe('2026-03-12T12:00:00');
  expect(host.querySelector('button')?.textContent?.trim()).toBe('03/12/2026');
});

it.each([
  { limits: '', taken: new Date().toLocaleDateString('sv') },
  { limits: 'max="2020-05-06"', taken: '2020-05-06' },
  { limits: 'min="2090-05-06"', taken: '2090-05-06' },
])('takes the day that it marks, even if the member picks none ($limits)', async ({ limits, taken }) => {
  const { host, component, fixture } = draw('', limits);
  fixture.autoDetectChanges();
  await openSheet(host);
  await document.querySelector('ion-datetime')!.confirm(true);
  await expect.poll(() => component.control.value).toBe(`${taken}T12:00:00`);
});

it('takes the time that the wheels show, even if the member turns none', async () => {
  const { host, component, fixture } = draw('', 'presentation="time"');
  fixture.autoDetectChanges();
  await openSheet(host);
  await expect.poll(() => document.querySelector('ion-datetime')?.shadowRoot?.querySelector('ion-picker-column')).toBeTruthy();
  await document.querySelector('ion-datetime')!.confirm(true);
  await expect.poll(() => component.control.value).toMatch(/T\d\d:\d\d/);
});

it.each(['15:30', '2026-03-07T15:30:00'])('keeps the form of the time %s', async time => {
  const { host, component, fixture } = draw(time, 'presentation="time"');
  fixture.autoDetectChanges();
  const changes: string[] = [];
  component.control.valueChanges.subscribe(value => changes.push(value));
  await openSheet(host);
  await expect.poll(() => document.querySelector('ion-datetime')?.shadowRoot?.querySelector('ion-picker-column')).toBeTruthy();
  const picker = document.querySelector('ion-datetime')!;
  const changed = time.replace('15:30', '08:05');
  picker.value = changed;
  await picker.confirm(true);
  await expect.poll(() => changes).toEqual([changed]);
});

it.each([
  ['2026-03-07T09:15:00', ''],
  ['2026-03-07', 'min="2030-01-05"'],
  ['2026-03-07T09:15:00', 'max="2001-12-31"'],
  ['15:30', 'presentation="time"'],
])('leaves %s as it was when the member confirms it (%s)', async (value, attributes) => {
  const { host, component, fixture } = draw(value, attributes);
  fixture.autoDetectChanges();
  await openSheet(host);
  await expect
    .poll(() => document.querySelector('ion-datetime')?.shadowRoot?.querySelector('button, ion-picker-column'))
    .toBeTruthy();
  await document.querySelector('ion-datetime')!.confirm(true);
  await expect.poll(() => component.control.touched).toBe(true);
  expect(component.control).toMatchObject({ value, pristine: true });
});

it('names the parts of its calendar in the language of the app', async () => {
  const { host, fixture } = draw('2026-03-07');
  TestBed.inject(I18nFacadeService).currentLanguage$.next('de');
  fixture.autoDetectChanges();
  await openSheet(host);
  const find = (selector: string) => [...document.querySelector('ion-datetime')!.shadowRoot!.querySelectorAll(selector)];
  const names = (elements: (Element | null | undefined)[]) => elements.map(element => element?.ariaLabel);
  await expect
    .poll(() => names(find('ion-button').map(arrow => arrow.shadowRoot?.querySelector('button'))))
    .toEqual(['letzten Monat', 'nächsten Monat']);
  const [month] = find('.calendar-month-year-toggle') as HTMLElement[];
  expect([month.ariaLabel, month.textContent]).toEqual(['', 'März 2026']);
  month.click();
  await expect.poll(() => names(find('ion-picker-column'))).toEqual(['Monat', 'Jahr']);
  expect(month.ariaLabel).toBe('');
});

it('names the wheels for a time in the language of the app', async () => {
  const { host, fixture } = draw('15:30', 'presentation="time"');
  TestBed.inject(I18nFacadeService).currentLanguage$.next('de');
  fixture.autoDetectChanges();
  await openSheet(host);
  const wheels = () => [...document.querySelector('ion-datetime')!.shadowRoot!.querySelectorAll('ion-picker-column')];
  await expect.poll(() => wheels().map(({ ariaLabel }) => ariaLabel)).toEqual(['Stunde', 'Minute', 'Tageshälfte']);
});
