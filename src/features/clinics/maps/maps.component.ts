import {
  afterNextRender,
  afterRenderEffect,
  ChangeDetectionStrategy,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  linkedSignal,
  signal,
  untracked,
  viewChild,
  ViewEncapsulation,
  type WritableSignal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { ClinicsFacadeService, type Clinic } from '~/data/clinics';
import { Position, type GeoPoint } from '~/device';
import { PersonProfileFacadeService } from '~/mobile-platform';
import type { FilterItem } from '~/shared';
import { distanceInKm } from '~/util';
import { isEqual, round, sortBy } from 'es-toolkit';
import { fromEvent, map, skipWhile } from 'rxjs';
import { ClinicsListComponent, type ListedClinic } from '../list/clinics-list.component';
import { MapViewComponent, type MapPin } from '../map-view/map-view.component';
import { getBoundsZoomLevel, getDefaultBounds } from './default-view';
import { getClinicsListAnimation, getClinicsMapAnimation, type ClinicsLayout } from './layout-states';

const ALL_CLINICS_FILTER = 'all';

/** How long the sizes of map and list are animated, in milliseconds. The map can be fitted after that. */
const animationDuration = 600;

/** The clinics that the member may go to, on a map and in a list that share the screen. */
@Component({
  selector: 'app-maps',
  standalone: false,
  templateUrl: './maps.component.html',
  styleUrl: './maps.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'app-maps' },
})
export class MapsComponent implements ViewWillEnter {
  protected readonly clinics = inject(ClinicsFacadeService);
  private readonly injector = inject(Injector);
  private readonly position = inject(Position);

  private readonly allClinics = toSignal(this.clinics.clinics$, { requireSync: true });
  /** Whether the list was loaded: an empty one means only then that there are no clinics. */
  private readonly isAnswered = toSignal(
    this.clinics.isLoading$.pipe(
      skipWhile(isLoading => !isLoading),
      map(isLoading => !isLoading),
    ),
  );
  private readonly profile = toSignal(inject(PersonProfileFacadeService).current$);
  /** Undefined as long as the member's position is not known. */
  private readonly userLocation = signal<GeoPoint | undefined>(undefined, { equal: isEqual });

  protected readonly selectedClinicFilter: string = inject(ActivatedRoute).snapshot.queryParams['clinic'] || ALL_CLINICS_FILTER;
  protected readonly chosenFilter = signal(ALL_CLINICS_FILTER);
  protected readonly allClinicsFilter = ALL_CLINICS_FILTER;

  private readonly visibleClinics = computed(() => {
    const visible = this.profile()?.metadata.visibleClinics?.map(String);
    return this.allClinics().filter(({ provider }) => visible?.includes(String(provider.extSourceId)));
  });
  /** The list of clinics without distances. State that depends on it stays when an equal list is loaded again. */
  private readonly choice = computed(() => [this.visibleClinics(), this.chosenFilter()], { equal: isEqual });
  private readonly nearestFirst = computed(() => sortByDistance(this.visibleClinics(), this.userLocation()));

  /** A chip for each provider. Keys that are numbers come first, as in every JavaScript object. */
  protected readonly providers = computed<FilterItem<string>[]>(() => {
    const titles = Object.fromEntries(this.nearestFirst().map(({ provider }) => [provider.extSourceId, provider.title]));
    return Object.entries(titles).map(([value, label]) => ({ value, label }));
  });
  protected readonly clinicList = computed(() => {
    const chosen = this.chosenFilter();
    return this.nearestFirst().filter(({ provider }) => chosen === ALL_CLINICS_FILTER || chosen === String(provider.extSourceId));
  });
  protected readonly hasClinics = computed(() => this.clinicList().length > 0);
  private readonly isEmpty = computed(() => !this.hasClinics() && !!this.isAnswered());
  protected readonly pins = computed<MapPin[]>(() =>
    this.clinicList().map(({ id, clinicName, geolocation }) => ({ id, name: clinicName, position: geolocation })),
  );

  /** Whether the map has the whole screen. */
  protected readonly expandMap = this.startingAfresh(() => this.isEmpty());
  protected readonly clickedPin = this.startingAfresh<Clinic | undefined>(() => undefined);
  protected readonly isPinHighLighted = this.startingAfresh(() => false);
  /** Whether the map is still where the page has put it, since the member has not moved it. */
  protected readonly isMapCentered = this.startingAfresh(() => true);

  protected readonly displayedClinicList = computed(() => {
    const place = this.clickedPin()?.geolocation;
    if (!place) return this.clinicList();
    return this.clinicList().filter(({ geolocation: { lat, lng } }) => lat === place.lat && lng === place.lng);
  });
  protected readonly isListShown = computed(() => this.hasClinics() && (!this.expandMap() || this.isPinHighLighted()));
  /** Whether the list has the whole screen. A new list, and one that is shown again, begins below the map. */
  protected readonly expandList = linkedSignal({ source: () => [this.choice(), this.isListShown()], computation: () => false });
  private readonly expandListNoScroll = signal(false);

  protected readonly layout = computed<ClinicsLayout>(() => ({
    isPinHighLighted: this.isPinHighLighted(),
    expandMap: this.expandMap(),
    expandList: this.expandList(),
    expandListNoScroll: this.expandListNoScroll(),
    duplicatedClinicsCount: this.isPinHighLighted() ? this.displayedClinicList().length : 0,
    filtersLength: this.providers().length + 1,
  }));
  protected readonly mapState = computed(() => getClinicsMapAnimation(this.layout()));
  protected readonly listState = computed(() => getClinicsListAnimation(this.layout()));

  private readonly mapView = viewChild.required(MapViewComponent);
  private readonly list = viewChild<unknown, ElementRef<HTMLElement>>(ClinicsListComponent, { read: ElementRef });
  protected readonly isMapVisible = signal(false);
  /** The last turn of the phone, or change of the window. */
  private readonly resized = toSignal(fromEvent(window, 'resize'));
  private mapCenteringTime = 0;

  constructor() {
    // Until the member moves the map, it is fitted anew to each new list, size, chosen pin and position of the member.
    afterRenderEffect(onCleanup => {
      this.choice();
      this.mapState();
      this.resized();
      this.clickedPin();
      this.userLocation();
      if (!this.isMapVisible() || !(this.hasClinics() || this.isEmpty())) return;
      if (!this.mapCenteringTime) untracked(() => this.setDefaultPosition());
      const timer = setTimeout(() => this.isMapCentered() && this.setDefaultPosition(), animationDuration);
      onCleanup(() => clearTimeout(timer));
    });
    afterRenderEffect(() => {
      this.choice();
      untracked(this.list)?.nativeElement.scrollTo(0, 0);
    });
  }

  ionViewWillEnter(): void {
    this.clinics.loadClinics();
    void this.locate();
  }

  /** Shows the clinics nearest to the member. */
  setDefaultPosition(): void {
    this.mapCenteringTime = Date.now();
    this.isMapCentered.set(true);
    const { width, height } = this.mapView().size;
    // The list covers the map just now. The map is fitted as soon as it is visible again.
    if (!height) return;
    const bounds = getDefaultBounds(this.clinicList(), this.userLocation());
    this.mapView().fit(bounds, getBoundsZoomLevel(bounds, width, height));
  }

  handleMarkerClick(id: string): void {
    this.clickedPin.set(this.clinicList().find(clinic => clinic.id === id));
    this.isPinHighLighted.set(true);
    this.expandMap.set(true);
  }

  mapClick(): void {
    this.isMapCentered.set(false);
    this.isPinHighLighted.set(false);
    this.clickedPin.set(undefined);
    this.expandMap.set(true);
  }

  centerChange(): void {
    // For a while after the page has centred the map, its moves are not the member's.
    if (Date.now() - this.mapCenteringTime >= animationDuration) this.mapClick();
  }

  chooseProvider(id: string): void {
    this.mapView().stopGlide();
    this.chosenFilter.set(id);
  }

  showClinicList(): void {
    this.mapView().stopGlide();
    this.clickedPin.set(undefined);
    this.expandMap.set(false);
    // Moves the focus, since the button that had it is gone. The list is still sliding in and must not be scrolled into view.
    const focusFirst = () => this.list()?.nativeElement.querySelector('a')?.focus({ preventScroll: true });
    afterNextRender(focusFirst, { injector: this.injector });
  }

  /** A list that is scrolled up covers the map; scrolled back to its start, it makes room again. */
  scrollOnClinicsList({ target }: Event): void {
    const list = target as Element;
    const canScroll = list.scrollHeight > list.clientHeight;
    // On some phones, a list can be pulled beyond its start. While it swings back, the map is shown again.
    const isBack = list.scrollTop <= 0 && (canScroll || !this.expandList());
    this.expandList.set(!isBack);
    if (isBack || canScroll) return;
    this.expandListNoScroll.set(true);
    // The list can scroll once it is drawn anew. It must not be at its start, since scrolling back there brings back the map.
    setTimeout(() => (list.scrollTop = 1));
  }

  private async locate(): Promise<void> {
    try {
      this.userLocation.set(await this.position.getCurrentPosition());
    } catch (error) {
      console.warn('Could not get user location', error);
    }
  }

  /** A signal that each new list sets back to its initial value. */
  private startingAfresh<T>(begin: () => T): WritableSignal<T> {
    return linkedSignal({ source: this.choice, computation: begin });
  }
}

function sortByDistance(clinics: Clinic[], from?: GeoPoint): ListedClinic[] {
  if (!from) return clinics;
  const measured = clinics.map(clinic => {
    const { lat, lng } = clinic.geolocation;
    return { ...clinic, distance: round(distanceInKm(lat, lng, from.lat, from.lng), 2) };
  });
  return sortBy(measured, ['distance']);
}
