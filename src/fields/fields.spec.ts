import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { ToastService } from '~/mobile-platform';
import { render } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { SolvanceFormFieldModule } from '~/ui/solvance';
import { ChoiceFieldComponent } from './choice-field';
import { FieldsModule } from './fields.module';
import { pickedInstant } from './picked-instant';
import { WheelPickerService } from './wheel-picker';

const setup = {
  imports: [FieldsModule, ReactiveFormsModule, SolvanceFormFieldModule],
  providers: [importProvidersFrom(PlatformTestingModule), provideIonicAngular({ animated: false })],
};
const shown = (selector: string, text: string) =>
  vi.waitFor(() => {
    const elements = [...document.querySelectorAll<HTMLElement>(selector)];
    const found = elements.find(({ textContent }) => textContent?.trim() === text);
    if (!found) throw new Error(`No ${text} yet.`);
    return found;
  });

/** A sheet takes no answer before it is up. */
const sheetIsUp = () => new Promise(resolve => document.addEventListener('ionModalDidPresent', resolve, { once: true }));

afterEach(() => {
  for (const sheet of document.querySelectorAll('ion-modal')) sheet.remove();
});

it('lets the member pick from a list, where 0 is a choice like any other', async () => {
  const day = new FormControl<number | null>(null, Validators.required);
  const options = ['Sunday', 'Monday'].map((text, value) => ({ text, value }));
  const { host, fixture } = render(
    `<solvance-control>
      <solvance-label>Day</solvance-label>
      <app-choice-field [formControl]="day" [options]="options" placeholder="Select" />
    </solvance-control>`,
    { day, options },
    setup,
  );
  fixture.autoDetectChanges();
  const field = host.querySelector<HTMLElement>('.picker-field')!;
  expect(field.textContent?.trim()).toBe('Select');
  expect(host.querySelector('label')?.control).toBe(field);

  const up = sheetIsUp();
  // Any click inside the frame opens the sheet.
  host.querySelector<HTMLElement>('.solvance-control__infix')?.click();
  await up;
  (await shown('[role=option]', 'Sunday')).click();
  await expect.poll(() => day.touched).toBe(true);
  expect(day.value).toBe(0);
  expect(field.textContent?.trim()).toBe('Sunday');
});

it('marks a field as touched only once its sheet is closed, which waits for choices that are on their way', async () => {
  const name = new FormControl('', Validators.required);
  const { host, fixture } = render(`<app-choice-field [formControl]="name" [options]="[]" />`, { name }, setup);
  fixture.autoDetectChanges();
  const field = host.querySelector<HTMLElement>('.picker-field')!;
  await expect.poll(() => host.querySelector('ion-modal')?.className).toContain('hydrated');
  const sheet = host.querySelector('ion-modal')!;
  const up = sheetIsUp();
  field.focus();
  field.click();
  await up;
  expect(sheet.querySelector('ion-spinner')).not.toBeNull();
  field.blur();
  expect(name.touched).toBe(false);
  await sheet.dismiss();
  await expect.poll(() => name.touched).toBe(true);
});

it('closes its sheet when another page opens over its own', async () => {
  const name = new FormControl('');
  const { host, fixture } = render(`<app-choice-field [formControl]="name" [options]="[]" />`, { name }, setup);
  fixture.autoDetectChanges();
  const up = sheetIsUp();
  host.querySelector<HTMLElement>('.picker-field')!.click();
  await up;
  expect(name.touched).toBe(false);
  await TestBed.inject(Router).navigateByUrl('/');
  await expect.poll(() => name.touched).toBe(true);
});

it('says when its sheet could not be fetched, and tries again at the next tap', async () => {
  const load = vi.spyOn(ChoiceFieldComponent.prototype as unknown as { loadSheet: () => Promise<unknown> }, 'loadSheet');
  load.mockRejectedValueOnce('offline').mockRejectedValueOnce('offline');
  const { host, fixture } = render(`<app-choice-field [options]="[]" />`, {}, setup);
  const tell = vi.spyOn(TestBed.inject(ToastService), 'error').mockResolvedValue(undefined as never);
  fixture.autoDetectChanges();
  const field = host.querySelector<HTMLElement>('.picker-field')!;
  field.click();
  await expect.poll(() => tell).toHaveBeenCalledOnce();
  const up = sheetIsUp();
  field.click();
  await up;
  expect(tell).toHaveBeenCalledOnce();
});

it('tells what all wheels show, and by which button the member left', async () => {
  TestBed.configureTestingModule(setup);
  const counts = [1, 2, 3].map(value => ({ text: `${value}`, value }));
  const units = ['D', 'W'].map(value => ({ text: value, value }));
  const up = sheetIsUp();
  const result = TestBed.inject(WheelPickerService).open(
    [
      { name: 'count', options: counts, selectedIndex: 2 },
      { name: 'unit', options: units },
    ],
    [{ text: 'OK', role: 'ok' }],
    'Frequency',
  );
  await up;
  const sliders = () =>
    [...document.querySelectorAll('ion-picker-column')].map(wheel => wheel.shadowRoot?.querySelector('[role=slider]')?.ariaLabel);
  await expect.poll(sliders).toEqual(['Frequency', 'Frequency']);
  const weekly = await shown('ion-picker-column-option', 'W');
  await vi.waitFor(() => {
    weekly.shadowRoot?.querySelector<HTMLElement>('[role=button]')?.click();
    expect([...document.querySelectorAll('ion-picker-column')].map(({ value }) => value)).toEqual([2, 1]);
  });
  (await shown('app-wheel-picker button', 'OK')).click();
  expect(await result).toEqual({ role: 'ok', data: { count: 3, unit: 'W' } });
});

it('keeps an instant that was filled in elsewhere, until its day or its time is picked anew', () => {
  const stored = new Date(2030, 0, 5, 15, 30, 20).toISOString();
  // The day and the time as they were shown in a time zone some hours away.
  const [day, time] = ['2030-01-04', '23:30'].map(text => new FormControl(text, { nonNullable: true }));
  expect(pickedInstant(day, time, stored)).toBe(stored);
  time.setValue('08:00');
  time.markAsDirty();
  expect(pickedInstant(day, time, stored)).toBe(new Date(2030, 0, 4, 8).toISOString());
});
