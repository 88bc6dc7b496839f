import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular/common';
import { NotesFacadeService, NotesSort } from '~/data/notes';
import { I18nFacadeService } from '~/mobile-platform';
import { HeaderService, ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { linkTo, ROUTES } from '~/util';
import { combineLatest, map, of, scan, startWith, switchMap, timer } from 'rxjs';

/** How long a search waits for further letters, in milliseconds. */
const typingPause = 500;

/** The member's notes, to be searched and sorted. */
@Component({
  selector: 'app-notes',
  standalone: false,
  templateUrl: './notes.component.html',
  styles: `
    /* Between the search field and the list, which stays in its place. */
    .searching {
      display: flex;
      align-items: center;
      height: var(--small-5);
      margin: calc(-1 * var(--small-5)) var(--small-5) 0;
      color: var(--helper-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotesComponent implements ViewWillEnter {
  private readonly header = inject(HeaderService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly texts = inject(I18nFacadeService).featureGetter('notes');
  protected readonly notes = inject(NotesFacadeService);

  protected readonly searchInputControl = inject(NonNullableFormBuilder).control('');
  private _currentSortValue = NotesSort.Asc;

  /** Whether there are notes to search. While a list is loading, the search field stays as it is, since the member may be typing. */
  protected readonly hasSearch$ = combineLatest([
    this.searchInputControl.valueChanges.pipe(startWith('')),
    this.notes.notes$,
    this.notes.notesIsLoading$,
  ]).pipe(scan((shown, [text, notes, isLoading]) => !!text || (isLoading ? shown : !!notes?.length), false));

  /** Whether a search takes long enough to be told, in place of the loader. */
  protected readonly isSearching$ = this.notes.notesIsLoading$.pipe(
    switchMap(isLoading => (isLoading && this.searchInputControl.dirty ? timer(200).pipe(map(() => true)) : of(false))),
  );

  protected readonly linkToNew = linkTo(ROUTES.NOTES.ADD);

  constructor() {
    this.searchInputControl.valueChanges
      .pipe(
        switchMap(text => (text ? timer(typingPause).pipe(map(() => text)) : of(text))),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.load());
  }

  /** Starts over with the newest note first and without a search. */
  ionViewWillEnter(): void {
    this._currentSortValue = NotesSort.Asc;
    this.searchInputControl.reset();
    this.header.addIcons([{ icon: 'e-add-outline', collection: 'action', pos: 1, link: this.linkToNew }]);
  }

  protected load(): void {
    const { value, dirty } = this.searchInputControl;
    this.notes.loadNotes(this._currentSortValue, value, dirty);
  }

  protected async chooseSort(): Promise<void> {
    const { Cancel, SortByNewest, SortByOldest } = ModalDialogButtonAction;
    const look = (sort: NotesSort) => {
      const current = sort === this._currentSortValue;
      return { size: 'xlarge', variant: current ? 'basic' : 'outline', current } as const;
    };
    const { action } = await this.dialogs.open({
      title: this.texts.get('sort-notes'),
      buttons: [
        { text: this.texts.get('sort-by-newest'), ...look(NotesSort.Asc), action: SortByNewest },
        { text: this.texts.get('sort-by-oldest'), ...look(NotesSort.Desc), action: SortByOldest },
        { text: this.texts.get('close'), size: 'xlarge', variant: 'basic-reverse', action: Cancel },
      ],
    });
    if (action !== SortByNewest && action !== SortByOldest) return;
    this._currentSortValue = action === SortByNewest ? NotesSort.Asc : NotesSort.Desc;
    this.load();
  }
}
