import {
  ChangeDetectionStrategy,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  NgZone,
  output,
  untracked,
  ViewEncapsulation,
} from '@angular/core';
import type { GeoPoint } from '~/device';
import { environment } from '~/environments';
import { clamp, range } from 'es-toolkit';
import { DivIcon, Icon, Map as LeafletMap, Marker, Point, TileLayer, type LatLngTuple } from 'leaflet';
import Supercluster, { type ClusterFeature, type PointFeature } from 'supercluster';

export interface MapPin {
  id: string;
  name: string;
  position: GeoPoint;
}

/** What a map shows, in decimal degrees. */
export interface MapBounds {
  north: number;
  south: number;
  east: number;
  west: number;
}

const corners = ({ north, south, east, west }: MapBounds): [LatLngTuple, LatLngTuple] => [
  [south, west],
  [north, east],
];

const MAP_RESTRICTION: MapBounds = { north: 86, south: -86, west: -180, east: 180 };
const wholeWorld: [number, number, number, number] = [-180, -90, 180, 90];
const highestZoom = 21;
/** Most maps have no tiles for closer zooms, where these are enlarged. */
const highestTileZoom = 19;

const pinIcon = (width: number, height: number): Icon =>
  new Icon({ iconUrl: '/assets/images/clinics/pin.svg', iconSize: [width, height], iconAnchor: [width / 2, height] });
const pinHeight = 39;
const plainPin = pinIcon(23, pinHeight);
const chosenPinSize = [34, 56] as const;
const chosenPin = pinIcon(...chosenPinSize);
/** The room between the chosen pin and the edge of the map, in pixels. */
const pinRim = 4;

/** Puts the pin in front of others, which may stand at the same spot. */
const enlarge = (marker?: Marker) => marker?.setIcon(chosenPin).setZIndexOffset(1000);

/** Widths of the pictures m1 to m5: one for each number of digits. */
const clusterSizes = [53, 56, 66, 78, 90];

function clusterIcon(count: number): DivIcon {
  const picture = Math.min(String(count).length, clusterSizes.length);
  const size = clusterSizes[picture - 1];
  const html = `<img src="/assets/map-pin-cluster/m${picture}.png" alt="" />${count}`;
  return new DivIcon({ html, className: 'app-map-view__cluster', iconSize: [size, size] });
}

type Place = ClusterFeature<object> | PointFeature<{ name: string }>;

/** A map with pins, which are joined into clusters where they crowd. A tap on a cluster zooms in. */
@Component({
  selector: 'app-map-view',
  standalone: false,
  template: '',
  styleUrl: './map-view.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'app-map-view' },
})
export class MapViewComponent {
  readonly pins = input<MapPin[]>([]);
  /** Id of the pin that is drawn larger. */
  readonly chosen = input<string>();

  /** Emits whether the map has a size, without which it can't be fitted. */
  readonly visible = output<boolean>();
  readonly mapClick = output();
  readonly pinClick = output<string>();
  /** Emits when the member has moved the map to another place. */
  readonly centerChange = output();

  private readonly zone = inject(NgZone);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  // Outside Angular's zone, or each move of the mouse would start change detection.
  private readonly map = this.zone.runOutsideAngular(() => this.createMap());
  private readonly places = computed(() =>
    new Supercluster<{ name: string }>({ radius: 20, maxZoom: 13, extent: 256 }).load(
      this.pins().map(({ id, name, position }) => ({
        type: 'Feature',
        id,
        properties: { name },
        geometry: { type: 'Point', coordinates: [position.lng, position.lat] },
      })),
    ),
  );
  /** The markers in view and near it: pins by their id, clusters by their number. */
  private markers = new Map<string | number | undefined, Marker>();
  private isAdjusting = false;
  private isFitting = false;

  constructor() {
    effect(() => {
      // The numbers of the old clusters may stand for other ones by now.
      this.places();
      this.markers.forEach(marker => marker.remove());
      this.markers.clear();
      this.map.whenReady(() => untracked(() => this.draw()));
    });
    effect(onCleanup => {
      const id = this.chosen();
      enlarge(this.markers.get(id));
      onCleanup(() => this.markers.get(id)?.setIcon(plainPin).setZIndexOffset(0));
    });
    this.followSize();
  }

  get size(): { width: number; height: number } {
    return { width: this.host.clientWidth, height: this.host.clientHeight };
  }

  /**
   * Shows the middle of the bounds from no farther than the given zoom, and with the chosen pin in sight.
   * Place and zoom are set together: a zoom that is set during a move would apply to the old place.
   */
  fit(bounds: MapBounds, farthest: number): void {
    const zoom = this.zoomToChosen(farthest);
    const [southWest, northEast] = corners(bounds).map(corner => this.map.project(corner, zoom));
    // Pins stand above their places: those at the upper edge would be cut off.
    const middle = southWest
      .add(northEast)
      .divideBy(2)
      .subtract([0, pinHeight / 2]);
    // Ends an earlier move first, or its `moveend` would count as the end of this one.
    this.adjust(() => this.map.stop());
    this.isFitting = true;
    this.map.setView(this.map.unproject(middle.add(this.wayToChosen(middle, zoom)), zoom), zoom);
  }

  /** Ends the gliding of the map after a swipe of the member. */
  stopGlide(): void {
    if (!this.isFitting) this.adjust(() => this.map.stop());
  }

  /** Whether the member has reached a pin by keyboard. The map then moves to it by itself, which is no wish to see another place. */
  private get isPinFocused(): boolean {
    return !!this.host.querySelector('.leaflet-marker-icon:focus-visible');
  }

  private createMap(): LeafletMap {
    const map = new LeafletMap(this.host, {
      zoomControl: false,
      // Leaflet's own handling would report a turn of the phone as a move by the member.
      trackResize: false,
      minZoom: 1,
      maxZoom: highestZoom,
      maxBounds: corners(MAP_RESTRICTION),
      maxBoundsViscosity: 1,
    });
    const tiles = environment.mapsTiles.replace('{key}', encodeURIComponent(environment.googleMapsAPIKey));
    const { mapsCredit: attribution } = environment;
    map.addLayer(new TileLayer(tiles, { attribution, maxZoom: highestZoom, maxNativeZoom: highestTileZoom }));
    map.attributionControl.setPrefix(false);
    // The links to the map's owner open in another window, not in place of the app.
    for (const link of this.host.querySelectorAll('a')) link.target = '_blank';

    map.on('click', () => this.zone.run(() => this.mapClick.emit()));
    // Read at the start of a move: by its end, somebody who types fast may have left the pins.
    let isLedByKeyboard = false;
    map.on('movestart', () => (isLedByKeyboard = this.isPinFocused));
    map.on('move', () => this.isAdjusting || this.isFitting || isLedByKeyboard || this.zone.run(() => this.centerChange.emit()));
    map.on('moveend', () => {
      // A new size fires `moveend`, too, but ends no move that is under way.
      if (!this.isAdjusting) this.isFitting = false;
      this.draw();
    });
    inject(DestroyRef).onDestroy(() => map.remove());
    return map;
  }

  /** The first zoom, from the given one on, at which the chosen pin is not joined with others. */
  private zoomToChosen(farthest: number): number {
    const isAlone = (zoom: number) =>
      this.places()
        .getClusters(wholeWorld, zoom)
        .some(({ id }) => id === this.chosen());
    return (this.chosen() && range(farthest, highestZoom).find(isAlone)) || farthest;
  }

  /** How far the middle of the map has to move, in pixels, for the chosen pin to be seen whole. */
  private wayToChosen(middle: Point, zoom: number): Point {
    const chosen = this.pins().find(({ id }) => id === this.chosen());
    if (!chosen) return new Point(0, 0);
    const place = this.map.project(chosen.position, zoom);
    const [width, height] = chosenPinSize;
    const { x, y } = this.map.getSize().divideBy(2);
    return new Point(
      clamp(middle.x, place.x + width / 2 + pinRim - x, place.x - width / 2 - pinRim + x),
      clamp(middle.y, place.y + pinRim - y, place.y - height - pinRim + y),
    ).subtract(middle);
  }

  /** Makes a change during which the map's events don't count as moves by the member. */
  private adjust(change: () => void): void {
    this.isAdjusting = true;
    change();
    this.isAdjusting = false;
  }

  /** Keeps the map at its place in a new size, unless the chosen pin would be out of sight. */
  private fillNewSize(): void {
    this.map.invalidateSize({ pan: false });
    if (!this.chosen()) return;
    const middle = this.map.project(this.map.getCenter());
    this.map.panBy(this.wayToChosen(middle, this.map.getZoom()), { animate: false });
  }

  /** Tells the map its new size, which it doesn't notice by itself. */
  private followSize(): void {
    const observer = new ResizeObserver(() => {
      const { width, height } = this.size;
      const isVisible = !!width && !!height;
      if (isVisible) this.adjust(() => this.fillNewSize());
      this.visible.emit(isVisible);
    });
    observer.observe(this.host);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  /** Draws the markers that have come into view, and removes those that have left it. */
  private draw(): void {
    const area = this.map.getBounds().pad(0.5);
    const before = this.markers;
    const places = this.places().getClusters(
      [area.getWest(), area.getSouth(), area.getEast(), area.getNorth()],
      this.map.getZoom(),
    );
    this.markers = new Map(places.map(place => [place.id, before.get(place.id) ?? this.createMarker(place)]));
    for (const [id, marker] of before) if (!this.markers.has(id)) marker.remove();
  }

  private createMarker({ id, geometry, properties }: Place): Marker {
    const [lng, lat] = geometry.coordinates;
    if ('cluster_id' in properties) {
      const { cluster_id, point_count } = properties;
      const names = this.places()
        .getLeaves(cluster_id, 3)
        .map(leaf => leaf.properties.name);
      const goCloser = () => this.map.setView([lat, lng], this.places().getClusterExpansionZoom(cluster_id));
      return this.addMarker([lat, lng], clusterIcon(point_count), names.join(', '), goCloser);
    }
    const choose = () => this.zone.run(() => this.pinClick.emit(String(id)));
    const marker = this.addMarker([lat, lng], plainPin, properties.name, choose);
    if (id === this.chosen()) enlarge(marker);
    return marker;
  }

  private addMarker(at: LatLngTuple, icon: Icon | DivIcon, name: string, press: () => void): Marker {
    const marker = new Marker(at, { icon, title: name, alt: name, autoPanOnFocus: false })
      // A double tap would otherwise reach the map, which zooms in.
      .on('click dblclick', press)
      .on('keypress', ({ originalEvent }) => {
        if (!['Enter', ' '].includes(originalEvent.key)) return;
        // Space would scroll the page.
        originalEvent.preventDefault();
        press();
      })
      .addTo(this.map);
    // Only for the keyboard: for a finger, the map would slip away under the tap.
    marker.getElement()?.addEventListener('focus', () => this.isPinFocused && this.map.panInside(at, { padding: [50, 50] }));
    return marker;
  }
}
