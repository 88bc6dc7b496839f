import { Injectable } from '@angular/core';

/** A place on the map, in decimal degrees. */
export interface GeoPoint {
  lat: number;
  lng: number;
}

/** Where the device is. */
@Injectable({ providedIn: 'root' })
export class Position {
  /** Fails when the position is not known or the member keeps it private. */
  async getCurrentPosition(): Promise<GeoPoint> {
    const { Geolocation } = await import('@capacitor/geolocation');
    const { coords } = await Geolocation.getCurrentPosition();
    return { lat: coords.latitude, lng: coords.longitude };
  }
}
