import { EventEmitter, inject, Injectable, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { ImagePipe, PersonProfileFacadeService } from '~/mobile-platform';
import {
  HeaderService,
  ModalDialogButtonAction,
  ModalDialogService,
  type HeaderAvatarButton,
  type ModalDialogMultilineButton,
} from '~/shared';
import { linkTo, outdated$, ROUTES } from '~/util';
import {
  BehaviorSubject,
  catchError,
  combineLatest,
  EMPTY,
  filter,
  firstValueFrom,
  map,
  startWith,
  Subject,
  switchMap,
  take,
  takeUntil,
  tap,
  type Observable,
} from 'rxjs';
import { MedicationTextsService } from '../medication-texts.service';
import { describePerson } from '../people';
import { MedicationsFacade, type FamilyMedicationStatus } from '~/data/medications';

/** The id of the chosen person is kept in the local storage, where all open pages find it. */
const storageKey = 'medications-list-familyMemberId';
/** The id of the member's own row in the sheet, where an empty one would count as no choice. */
const ownRow = '0';
const addPage = linkTo(ROUTES.ACCOUNT.FAMILY_MEMBERS.FAMILY_MEMBER_ADD);

interface Person extends ReturnType<typeof describePerson> {
  /** Empty for the member. */
  id: string;
  /** Today's doses; absent until they are known. */
  status?: FamilyMedicationStatus['status'];
}

/** The choice of the person whose doses a page shows: an avatar in the header, which opens a sheet with all people. */
@Injectable()
export class FamilySwitchService implements OnDestroy {
  private readonly medications = inject(MedicationsFacade);
  private readonly family = inject(FamilyMembersFacadeService);
  private readonly images = inject(ImagePipe);
  private readonly header = inject(HeaderService);
  private readonly texts = inject(MedicationTextsService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly router = inject(Router);

  private readonly isShown$ = new BehaviorSubject(false);
  private readonly id$ = new BehaviorSubject('');
  private readonly avatarTapped = new EventEmitter<void>();
  /** Only the member until the others are loaded. */
  private readonly people$: Observable<Person[]> = combineLatest([
    this.medications.statusByFamilyMembers$,
    inject(PersonProfileFacadeService).current$,
  ]).pipe(
    map(([people, profile]) =>
      people
        ? people.map(person => ({ id: person._id ?? '', status: person.status, ...describePerson(person, profile?.metadata) }))
        : [{ id: '', ...describePerson({ _id: null }, profile?.metadata) }],
    ),
  );

  readonly person$ = combineLatest([this.people$, this.id$]).pipe(map(([people, id]) => people.find(person => person.id === id)));
  /** Emits when the member has chosen a person. */
  readonly chosen$ = new Subject<void>();
  /** Emits when the doses on the page may be those of another day, or when the network is back. */
  readonly outdated$ = this.isShown$.pipe(
    switchMap(isShown => (isShown ? outdated$ : EMPTY)),
    tap(() => this.medications.loadStatusByFamilyMembers(true)),
  );

  constructor() {
    // A page that was opened from somebody's list shows the same person, any other begins with the member.
    const { familyMemberId = '' } = this.router.currentNavigation()?.extras.state ?? {};
    localStorage.setItem(storageKey, familyMemberId);
    combineLatest([this.isShown$, this.people$, this.person$])
      .pipe(
        // Drops the picture of a person who is no longer chosen, and all pictures once the page is left.
        switchMap(([isShown, people, person]) => (isShown ? this.avatarOf(person, people) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(avatar => this.header.addAvatarButton(avatar));
    this.avatarTapped.subscribe(() => this.choosePerson());
    // A chosen person who was deleted elsewhere is replaced by the member.
    this.medications.statusByFamilyMembers$
      .pipe(
        filter(people => !!this.familyMemberId && !!people && !people.some(({ _id }) => _id === this.familyMemberId)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.choose(''));
  }

  ngOnDestroy(): void {
    localStorage.removeItem(storageKey);
  }

  /** Empty for the member. */
  get familyMemberId(): string {
    return this.id$.value;
  }

  /** To be called when the page is about to be shown. */
  enter(): void {
    // A page that was in front of this one removes the stored choice when it closes: this page then keeps its own.
    this.id$.next(localStorage.getItem(storageKey) ?? this.familyMemberId);
    this.isShown$.next(true);
    this.medications.loadStatusByFamilyMembers();
    const before = this.router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl;
    if (before?.toString() === addPage) this.openWithNewMember();
  }

  leave(): void {
    this.isShown$.next(false);
  }

  /** Opens the sheet again for a member who left through it to add a person. */
  private openWithNewMember(): void {
    combineLatest([this.family.familyMembersIsLoading$, this.medications.statusByFamilyMembersIsLoading$])
      .pipe(
        filter(loading => !loading.includes(true)),
        take(1),
        takeUntil(this.isShown$.pipe(filter(isShown => !isShown))),
      )
      .subscribe(() => this.avatarTapped.emit());
  }

  private avatarOf(person: Person | undefined, people: Person[]): Observable<HeaderAvatarButton> {
    return this.images.loadImage(person?.picture).pipe(
      catchError(() => EMPTY),
      startWith(undefined),
      map(imageUrl => ({
        name: person?.fullName,
        initials: person?.initials,
        imageUrl,
        emitter: this.avatarTapped,
        showNotificationCircle: people.some(({ status }) => status?.notTaken),
      })),
    );
  }

  private async choosePerson(): Promise<void> {
    const people = await firstValueFrom(this.people$);
    const { action, row } = await this.dialogs.open(
      {
        title: this.texts.get('select-family-member'),
        multilineButtons: people.map(person => this.rowOf(person)),
        buttons: [
          {
            text: this.texts.get('add-family-member'),
            size: 'xlarge',
            variant: 'outline',
            icon: 'e-add-outline',
            iconCollection: 'action',
            url: addPage,
            action: ModalDialogButtonAction.Add,
          },
          { text: this.texts.get('apply'), size: 'xlarge', variant: 'basic', action: ModalDialogButtonAction.Agree },
        ],
      },
      'large',
    );
    if (action !== ModalDialogButtonAction.Agree || !row) return;
    this.choose(row === ownRow ? '' : row);
  }

  private choose(id: string): void {
    localStorage.setItem(storageKey, id);
    this.id$.next(id);
    this.chosen$.next();
  }

  private rowOf({ id, fullName, initials, picture, status }: Person): ModalDialogMultilineButton {
    return {
      id: id || ownRow,
      mainText: fullName,
      avatarTitle: initials,
      avatarUrl: picture,
      ...this.dosesLeftToday(status),
      returnOnClickedEvent: true,
      iconName: 'check-outline',
      iconCollection: 'status',
      iconColor: 'var(--primary-surface)',
    };
  }

  private dosesLeftToday(status: Person['status']): Partial<ModalDialogMultilineButton> {
    if (status === undefined) return {};
    if (!status) return { subText: this.texts.get('no-scheduled-medications-today') };
    const { notTaken } = status;
    if (!notTaken) return { subText: this.texts.get('completed'), subTextColor: '--success' };
    const doses = this.texts.get(notTaken === 1 ? 'dose' : 'doses');
    return { subTextContent: `${notTaken} ${this.texts.get('more')} ${doses} ${this.texts.get('today').toLowerCase()}.` };
  }
}
