/*
 * Takes the manage page through waiting, an empty answer and a full one, then folds the inactive
 * medications out and in again. The profile is faked, and the requests are answered by hand under
 * a fake clock.
 */
import { TestBed } from '@angular/core/testing';
import { PersonProfileFacadeService } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { of } from 'rxjs';
import { MedicationsModule } from '../medications.module';
import { MedicationsManageComponent } from './medications-manage.component';

/**
 * The name doubles as the id, and the frequency sits on the medication itself, without a plan
 * around it.
 */
const medication = (name: string, active: boolean) => ({
  _id: name,
  name,
  dosage: 1.5,
  dosageUnits: 'MG',
  active,
  frequency: { value: 3, units: 'D' },
});

afterEach(() => vi.useRealTimers());

it('lists the medications of everybody who is there, those in use first', () => {
  vi.useFakeTimers();
  const profile = { _id: 'ann', metadata: { firstName: 'Ann', lastName: 'Lee' } };
  TestBed.configureTestingModule({ providers: [{ provide: PersonProfileFacadeService, useValue: { current$: of(profile) } }] });
  const { component, host, show, take } = tryPage(MedicationsModule, MedicationsManageComponent);
  const texts = (selector: string) => [...host.querySelectorAll(selector)].map(({ textContent }) => textContent?.trim());
  // Calls the page's enter hook directly, as that is what loads the list, and moves the clock on
  // before taking the request.
  const ask = () => {
    component.ionViewWillEnter();
    vi.advanceTimersByTime(101);
    return take('GET')[0];
  };
  const first = ask();
  // With no answer yet, the page must not claim that there are no medications.
  expect(host.textContent).not.toContain('no-medications-at-all');
  first.flush([]);
  show();
  expect(host.textContent).toContain('no-medications-at-all');

  // The entry with a null id is the member. Tom has no medications and Max is deleted, so neither
  // may appear.
  ask().flush([
    { _id: null, deleted_at: null, medications: [medication('Old', false)] },
    {
      _id: 'mia',
      first_name: 'Mia',
      last_name: '',
      deleted_at: null,
      medications: [medication('B', false), medication('A', true)],
    },
    { _id: 'tom', first_name: 'Tom', last_name: 'Lee', deleted_at: null, medications: [] },
    { _id: 'gone', first_name: 'Max', last_name: 'Lee', deleted_at: '2030-01-01', medications: [medication('C', true)] },
  ]);
  show();
  expect(texts('h2')).toEqual(['medications: myself', 'Mia']);
  expect(texts('.app-multiline-button__headers')).toEqual(['A, 1.5 medications: MG3 medications: daily']);

  // The first toggle is the member's, so it reveals Old while Mia's inactive B stays hidden.
  const toggle = host.querySelector<HTMLElement>('[aria-expanded]');
  toggle?.click();
  show();
  expect(texts('.app-multiline-button__main-text')).toEqual(['Old', 'A, 1.5 medications: MG']);
  toggle?.click();
  show();
  expect(texts('.app-multiline-button__main-text')).toEqual(['A, 1.5 medications: MG']);
});
