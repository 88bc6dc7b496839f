import { importProvidersFrom } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideIonicAngular } from '@ionic/angular/provide';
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

afterEach(() => vi.restoreAllMocks());

it.each([
  ['', '', 'MM/DD/YYYY'],
  ['', 'presentation="time" placeholder="--:--"', '--:--'],
  ['2026-03-07', '', '03/07/2026'],
  ['2026-03-07T15:30:00', 'displayFormat="D MMMM"', '7 March'],
  ['15:30', 'presentation="time"', '3:30 PM'],
  [new Date(2026, 2, 7, 15, 30).toISOString(), 'presentation="time"', '3:30 PM'],
])('%j with %j reads "%s"', (value, attributes, text) => {
  expect(draw(value, attributes).host.querySelector('button')?.textContent?.trim()).toBe(text);
});

it('opens a picker, and takes its value only when the member confirms it', async () => {
  const { host, component, fixture } = draw('2026-03-07', 'doneText="Ready"');
  fixture.autoDetectChanges();
  const sheetButton = (text: string) =>
    vi.waitFor(() => {
      const root = document.querySelector('ion-datetime')?.shadowRoot;
      const button = [...(root?.querySelectorAll('ion-button') ?? [])].find(({ textContent }) => textContent?.trim() === text);
      if (!button) throw new Error(`No button ${text} yet.`);
      return button;
    });
  const day = (label: string) =>
    vi.waitFor(() => {
      const button = document.querySelector('ion-datetime')?.shadowRoot?.querySelector<HTMLElement>(`[aria-label*="${label}"]`);
      if (!button) throw new Error(`No day ${label} yet.`);
      return button;
    });

  host.querySelector('button')?.click();
  (await day('March 12')).click();
  (await sheetButton('Cancel')).click();
  await expect.poll(() => document.querySelector('ion-datetime')).toBeNull();
  expect(component.control.value).toBe('2026-03-07');
  expect(component.control.touched).toBe(true);

  host.querySelector('button')?.click();
  (await day('March 12')).click();
  (await sheetButton('Ready')).click();
  await expect.poll(() => component.control.value).toMatch(/^2026-03-12/);
  expect(host.querySelector('button')?.textContent?.trim()).toBe('03/12/2026');
});
