import type { Clinic } from '~/data/clinics';
import type { GeoPoint } from '~/device';
import { distanceInKm } from '~/util';
import { sortBy } from 'es-toolkit';
import type { MapBounds } from '../map-view/map-view.component';

type Placed = Pick<Clinic, 'geolocation'>;

const DEFAULT_CLINICS_BOUNDS: MapBounds = { south: 51.497854, north: 51.517854, east: 0.087864, west: -0.087864 };
/** The latitude at which the map ends. */
const highestLatitude = 86;
const highestZoom = 21;
const nearestShown = 5;

/** The clinics nearest to the member, with the member in the middle; without a position, those in the middle of all. */
export function getDefaultBounds(clinics: Placed[], userLocation?: GeoPoint): MapBounds {
  const middle = userLocation ?? getCenter(getClinicsBounds(clinics));
  const bounds = getClinicsBounds(getClosestClinics(clinics, middle), userLocation);
  return userLocation ? getCenteredClinicsBounds(bounds, userLocation) : bounds;
}

function getClosestClinics(clinics: Placed[], { lat, lng }: GeoPoint): Placed[] {
  return sortBy(clinics, [({ geolocation }) => distanceInKm(lat, lng, geolocation.lat, geolocation.lng)]).slice(0, nearestShown);
}

/** Bounds around all clinics; without any, around the member. */
function getClinicsBounds(clinics: Placed[], userLocation?: GeoPoint): MapBounds {
  if (!clinics.length) return userLocation ? getBoundsAround(userLocation, 1, 1) : DEFAULT_CLINICS_BOUNDS;
  const latitudes = clinics.map(({ geolocation }) => geolocation.lat);
  const longitudes = clinics.map(({ geolocation }) => geolocation.lng);
  return {
    north: Math.min(Math.max(...latitudes), highestLatitude),
    south: Math.max(Math.min(...latitudes), -highestLatitude),
    east: Math.max(...longitudes),
    west: Math.min(...longitudes),
  };
}

/** Widens the bounds until the member is in their middle. */
function getCenteredClinicsBounds({ north, south, east, west }: MapBounds, userLocation: GeoPoint): MapBounds {
  const { lat, lng } = userLocation;
  return getBoundsAround(
    userLocation,
    Math.max(Math.abs(north - lat), Math.abs(south - lat)),
    Math.max(Math.abs(east - lng), Math.abs(west - lng)),
  );
}

function getBoundsAround({ lat, lng }: GeoPoint, latitudes: number, longitudes: number): MapBounds {
  return {
    north: Math.min(lat + latitudes, highestLatitude),
    south: Math.max(lat - latitudes, -highestLatitude),
    east: lng + longitudes,
    west: lng - longitudes,
  };
}

function getCenter({ north, south, east, west }: MapBounds): GeoPoint {
  return { lat: (north + south) / 2, lng: (east + west) / 2 };
}

/** The closest zoom at which a map of this size, in pixels, still shows the bounds. */
export function getBoundsZoomLevel({ north, south, east, west }: MapBounds, width: number, height: number): number {
  const level = (pixels: number, fraction: number): number => Math.floor(Math.log2(pixels / 256 / fraction));
  const zoom = Math.min(
    level(height, (mercator(north) - mercator(south)) / Math.PI),
    level(width, (east - west) / 360),
    highestZoom,
  );
  return zoom || 1;
}

/** The position of a latitude on the map: from -π / 2 at its lower edge to π / 2 at the upper one. */
function mercator(latitude: number): number {
  const sine = Math.sin((latitude * Math.PI) / 180);
  const y = Math.log((1 + sine) / (1 - sine)) / 2;
  return Math.min(Math.max(y, -Math.PI), Math.PI) / 2;
}
