import { TestBed } from '@angular/core/testing';
import { NotesFacadeService, type NoteChange } from '~/data/notes';
import { ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { tryPage } from '~/testing/feature';
import { typeInto } from '~/testing/page';
import { NoteDetailsComponent } from './details/note-details.component';
import { NoteEditComponent } from './form/note-edit.component';
import { NotesComponent } from './list/notes.component';
import { NotesModule } from './notes.module';

const note: NoteChange = {
  _id: 'rest',
  title: 'Rest',
  body: 'A lot',
  provider: '',
  familyMemberId: 'mia',
  diagnosis: 'Flu',
  recommendedTests: '',
  recommendedRx: '',
  recommendedTreatments: 'Tea',
};
const stored = { ...note, updatedAt: '2030-01-05T15:30:00.000Z' };

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('the list', () => {
  function list() {
    const dialogs = { open: vi.fn() };
    TestBed.configureTestingModule({ providers: [{ provide: ModalDialogService, useValue: dialogs }] });
    const page = tryPage(NotesModule, NotesComponent);
    /** The requests that the page sends within some milliseconds, answered with `answer` if it is given. */
    const asks = (within: number, answer?: object[]) => {
      vi.advanceTimersByTime(within);
      const requests = page.take('GET');
      if (answer) requests.forEach(request => request.flush(answer));
      page.show();
      return requests.map(({ request }) => `${request.params.get('search')} ${request.params.get('sort')}`);
    };
    return {
      ...page,
      asks,
      search: () => page.host.querySelector<HTMLInputElement>('[type=search]'),
      says: () => page.host.querySelector('.no-data__note, app-load-failed p')?.textContent?.trim(),
      async sort(action: ModalDialogButtonAction) {
        dialogs.open.mockResolvedValueOnce({ action });
        page.host.querySelector<HTMLElement>('[aria-label="notes: sort-notes"]')!.click();
        await vi.advanceTimersByTimeAsync(0);
      },
    };
  }

  it('waits for a pause in the typing, but not for one after the text is gone', () => {
    const { component, asks, search, says } = list();
    expect([search(), says()]).toEqual([null, undefined]);
    component.ionViewWillEnter();
    expect(asks(101, [stored])).toEqual([' -1']);

    for (const text of ['f', 'fl', 'flu']) {
      typeInto(search()!, text);
      expect(asks(499)).toEqual([]);
    }
    expect(asks(102, [])).toEqual(['flu -1']);
    expect(says()).toBe('notes: no-search-results-found-title');

    typeInto(search()!, 'flu shot');
    typeInto(search()!, '');
    expect(asks(101)).toEqual([' -1']);
    // The search field stays, since the member is still typing.
    expect(search()).not.toBeNull();
    expect(asks(1000)).toEqual([]);
  });

  it('tells of a slow search without the loader, which would take the keyboard', () => {
    const { component, asks, host, noticed, search } = list();
    component.ionViewWillEnter();
    asks(101, [stored]);
    expect(noticed()).toEqual(['wait', 'go on']);
    typeInto(search()!, 'flu');
    asks(801);
    expect(noticed()).toEqual([]);
    expect(host.querySelector('[role=status]')?.textContent).toBe('notes: please-wait');
  });

  it('keeps the search when the order changes, and starts over when it is entered again', async () => {
    const { component, asks, search, sort } = list();
    component.ionViewWillEnter();
    asks(101, [stored]);
    typeInto(search()!, 'flu');
    asks(601, [stored]);
    await sort(ModalDialogButtonAction.SortByOldest);
    expect(asks(101, [stored])).toEqual(['flu 1']);
    await sort(ModalDialogButtonAction.Cancel);
    expect(asks(101)).toEqual([]);
    component.ionViewWillEnter();
    expect(asks(1000, [stored])).toEqual([' -1']);
    expect(search()?.value).toBe('');
  });

  it('says that there are none only when it is known', () => {
    const { component, asks, says, search, take, show } = list();
    component.ionViewWillEnter();
    vi.advanceTimersByTime(101);
    take('GET')[0].flush('', { status: 500, statusText: 'broken' });
    show();
    expect(says()).toBe('notes: something-went-wrong');
    component.ionViewWillEnter();
    asks(101, []);
    expect([says(), search()]).toEqual(['notes: no-results-found-title', null]);
    component.ionViewWillEnter();
    asks(101, [stored]);
    typeInto(search()!, 'flu');
    vi.advanceTimersByTime(601);
    take('GET')[0].flush('', { status: 500, statusText: 'broken' });
    show();
    expect([says(), search()?.value]).toEqual(['notes: something-went-wrong', 'flu']);
  });

  it('stays as it is when a note could not be loaded', () => {
    const { component, asks, says, take, show } = list();
    component.ionViewWillEnter();
    asks(101, [stored]);
    TestBed.inject(NotesFacadeService).loadNote('rest');
    vi.advanceTimersByTime(101);
    take('GET')[0].flush('', { status: 500, statusText: 'broken' });
    show();
    expect(says()).toBeUndefined();
  });
});

it.each([
  { whose: 'mia', people: ['Mia'] },
  { whose: '', people: [] },
  { whose: null, people: [] },
])('shows what a note holds, and about whom it is ($whose)', ({ whose, people }) => {
  const { host, show, take } = tryPage(NotesModule, NoteDetailsComponent, { id: 'rest' });
  for (const answer of [
    { ...stored, familyMemberId: whose },
    { _id: 'mia', firstName: 'Mia' },
  ]) {
    vi.advanceTimersByTime(101);
    take('GET')[0]?.flush(answer);
    show();
  }
  const texts = [...host.querySelectorAll('.tc-c-preview-content-field__text')].map(({ textContent }) => textContent);
  expect(texts).toEqual(['Rest', 'A lot', ...people, 'Flu', 'Tea']);
});

it('keeps its note when the page of another one is left', () => {
  const { host, show, take } = tryPage(NotesModule, NoteDetailsComponent, { id: 'rest' });
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(stored);
  const notes = TestBed.inject(NotesFacadeService);
  notes.loadNote('tea');
  vi.advanceTimersByTime(101);
  take('GET')[0].flush({ ...stored, _id: 'tea' });
  notes.resetNoteData('tea');
  show();
  expect(host.textContent).toContain('A lot');
});

describe('the form', () => {
  function form(id?: string) {
    const page = tryPage(NotesModule, NoteEditComponent, id ? { id } : {});
    const save = async () => {
      page.host.querySelector<HTMLElement>('app-bottom-zone [tabindex]')!.click();
      await vi.advanceTimersByTimeAsync(0);
      return [...page.take('POST'), ...page.take('PATCH')];
    };
    return { ...page, save };
  }

  it('says what is missing, then sends a new note once', async () => {
    const { component, host, noticed, save, show } = form();
    expect(await save()).toEqual([]);
    show();
    expect(noticed()).toContain('bad notes: fill-required');
    expect(host.querySelectorAll('.solvance-control--invalid')).toHaveLength(2);
    component.form.patchValue({ title: ' Rest ', body: 'A lot' });
    expect((await save())[0].request.body).toMatchObject({ title: ' Rest ', body: 'A lot', provider: '', familyMemberId: null });
    expect(await save()).toEqual([]);
  });

  it('changes a note once it has come, and keeps what was typed when it comes again and after a refusal', async () => {
    const { host, save, show, take } = form('rest');
    const answer = (title: string) => {
      vi.advanceTimersByTime(101);
      const load = take('GET').find(({ request }) => request.url.endsWith('/note'))!;
      load.flush({ ...stored, title });
      show();
    };
    expect(host.querySelector('form, app-bottom-zone')).toBeNull();
    answer('Rest');
    typeInto(host.querySelector('textarea')!, 'A little');
    TestBed.inject(NotesFacadeService).loadNote('rest');
    answer('Sleep');
    const changed = { ...note, title: 'Sleep', body: 'A little' };
    const [refused] = await save();
    expect(refused.request.body).toEqual(changed);
    refused.flush('', { status: 500, statusText: 'broken' });
    expect((await save())[0].request.body).toEqual(changed);
  });
});
