import { convertTimestampToGMT, getTimestampInMillis } from './timer';

export const HTML5 = 'HTML5';
export const BLACKBERRY = 'blackberry';
export const UNDEFINED = 'undefined';
export const GEO_LOCATION_DEFAULT_STRUCT = '{"GeoLocationInfo":[{"Status":4}]}';

/** The state of a collection, sent along with the position. */
export const LocationStatus = { Held: 0, Refused: 1, Unavailable: 2, TimedOut: 3, Nothing: 4 } as const;
type Status = (typeof LocationStatus)[keyof typeof LocationStatus];

const HOUR = 3_600_000;

/** The phone's own location service, where it has one in place of the browser's. */
interface BlackberryLocation {
  GPSSupported: boolean;
  latitude: number;
  longitude: number;
  timestamp?: Date | number;
  setAidMode(mode: number): void;
  onLocationUpdate(listener: () => void): void;
  removeLocationUpdate(listener: () => void): void;
  refreshLocation(): void;
}
const blackberryLocation = (): BlackberryLocation | undefined =>
  (globalThis as { blackberry?: { location?: BlackberryLocation } }).blackberry?.location;

type Bounds = readonly [least: number, most: number];

/** The value if it lies within the bounds, else the present one. */
const within = ([least, most]: Bounds, value: number | undefined, present: number): number =>
  value != null && value >= least && value <= most ? value : present;

const describe = (entry: object): string => JSON.stringify({ GeoLocationInfo: [entry] });

interface LocationCollector {
  startLocationWatch(): boolean;
  stopWatch(): void;
  generateGeolocationJSONStruct(): string;
}

/** Watches the browser's position until one is recent and accurate enough. */
export class HTML5LocationCollector implements LocationCollector {
  /** `accuracy` in metres, `timeout` and `relevancy` in seconds, `expiration` in hours. */
  private readonly config = { accuracy: 100, timeout: 180, relevancy: 120, expiration: 48 };
  private watchId = -1;
  private position?: GeolocationPosition;
  private status: Status = LocationStatus.Nothing;
  private errorMessage = '';

  init(accuracy?: number, timeout?: number, relevancy?: number, expiration?: number): void {
    const { config } = this;
    config.accuracy = within([0, 200], accuracy, config.accuracy);
    config.timeout = within([90, 300], timeout, config.timeout);
    config.relevancy = within([60, 240], relevancy, config.relevancy);
    config.expiration = within([24, 60], expiration, config.expiration);
  }

  startLocationWatch(): boolean {
    if (!navigator.geolocation) {
      this.status = LocationStatus.Nothing;
      return false;
    }
    this.watchId = navigator.geolocation.watchPosition(
      position => this.handlePosition(position),
      error => this.handleError(error),
      // `maximumAge` counts milliseconds: with so few, the browser determines the position anew.
      { enableHighAccuracy: true, timeout: this.config.timeout * 1000, maximumAge: this.config.expiration },
    );
    return true;
  }

  stopWatch(): void {
    navigator.geolocation?.clearWatch(this.watchId);
    this.watchId = -2;
  }

  handlePosition(position: GeolocationPosition): void {
    const { accuracy, relevancy, expiration } = this.config;
    const now = Date.now();
    const held = this.position;
    const isBetter = !held || position.timestamp > held.timestamp || position.coords.accuracy < held.coords.accuracy;
    if (now - position.timestamp <= expiration * HOUR && isBetter) {
      this.position = position;
      this.status = LocationStatus.Held;
    }
    const { position: best } = this;
    if (best && now - best.timestamp <= relevancy * 1000 && best.coords.accuracy <= accuracy) this.stopWatch();
  }

  handleError({ code, message }: GeolocationPositionError): void {
    if (code === 3) {
      this.stopWatch();
      this.status = LocationStatus.TimedOut;
    } else if (code === 1) this.status = LocationStatus.Refused;
    else {
      this.status = LocationStatus.Unavailable;
      this.errorMessage = message;
    }
  }

  generateGeolocationJSONStruct(): string {
    const { status, position } = this;
    if (!position) return describe({ Status: status });
    const { longitude, latitude, altitude, accuracy, altitudeAccuracy, heading, speed } = position.coords;
    return describe({
      Status: status,
      Longitude: longitude,
      Latitude: latitude,
      Altitude: Math.round(Number(altitude)),
      HorizontalAccuracy: Math.round(accuracy),
      AltitudeAccuracy: Math.round(Number(altitudeAccuracy)),
      Heading: Math.round(Number(heading)),
      Speed: Math.round(Number(speed)),
      Timestamp: convertTimestampToGMT(position.timestamp),
    });
  }

  getGeolocationConfig = () => this.config;
  getGeolocationWatchId = () => this.watchId;
  getGeolocationLastPosition = () => this.position;
  getGeolocationStatusCode = () => this.status;
  getGeolocationErrorMessage = () => this.errorMessage;
}

/** Asks the phone's own location service: quickly first, then, unless told otherwise, again with its better mode. */
export class BlackberryLocationCollector implements LocationCollector {
  /** `aidMode` is a mode of the service; `timeout` and `relevancy` are in seconds, `expiration` in hours. */
  private readonly config = { aidMode: 2, timeout: 180, relevancy: 120, expiration: 48 };
  private watchId?: number;
  private position?: { timestamp: number; coords: { latitude: number; longitude: number } };
  private status: Status = LocationStatus.Nothing;
  private timer: ReturnType<typeof setTimeout> | -1 = -1;
  private invokeCount = 0;
  private readonly update = (): void => this.handlePosition();

  init(aidMode?: number, timeout?: number, relevancy?: number, expiration?: number): void {
    const { config } = this;
    config.aidMode = within([0, 2], aidMode, config.aidMode);
    config.timeout = within([90, 300], timeout, config.timeout);
    config.relevancy = within([60, 240], relevancy, config.relevancy);
    config.expiration = within([24, 60], expiration, config.expiration);
  }

  startLocationWatch(): boolean {
    const service = blackberryLocation();
    service?.setAidMode(this.invokeCount === 0 ? 0 : this.config.aidMode);
    this.timer = setTimeout(() => this.handleBlackBerryLocationTimeout(), this.config.timeout * 1000);
    service?.onLocationUpdate(this.update);
    service?.refreshLocation();
    this.watchId = 1;
    return true;
  }

  stopWatch(): void {
    // Without this, the pending time-out would start a stopped watch again.
    this.clearTimer();
    try {
      blackberryLocation()?.removeLocationUpdate(this.update);
    } catch {
      // The service no longer knew the watch.
    }
    this.watchId = -2;
  }

  handleBlackBerryLocationTimeout(): void {
    if (this.timer !== -1) {
      this.stopWatch();
      this.status = LocationStatus.TimedOut;
    }
    if (this.invokeCount === 0 && this.config.aidMode !== 0) this.watchAgain();
  }

  handlePosition(): void {
    const service = blackberryLocation();
    if (!service) return;
    this.clearTimer();
    const { latitude, longitude, timestamp } = service;
    const now = Date.now();
    if (latitude === 0 && longitude === 0) {
      if (!this.position) this.status = LocationStatus.Unavailable;
    } else {
      const time = timestamp ? getTimestampInMillis(timestamp) : now;
      if (now - time <= this.config.expiration * HOUR && (!this.position || time > this.position.timestamp)) {
        this.position = { timestamp: time, coords: { latitude, longitude } };
        this.status = LocationStatus.Held;
      }
    }
    const isRelevant = !!this.position && now - this.position.timestamp < this.config.relevancy * 1000;
    this.stopWatch();
    if ((this.invokeCount === 0 && this.config.aidMode !== 0) || !isRelevant) this.watchAgain();
  }

  generateGeolocationJSONStruct(): string {
    const { status, position } = this;
    if (!position) return describe({ Status: status });
    const { longitude, latitude } = position.coords;
    const Timestamp = convertTimestampToGMT(position.timestamp);
    return describe({ Status: status, Longitude: longitude, Latitude: latitude, Timestamp });
  }

  getInvokeCount = () => this.invokeCount;
  getGeolocationWatchId = () => this.watchId;
  getGeolocationLastPosition = () => this.position;
  getGeolocationStatusCode = () => this.status;
  getGeolocationErrorMessage = () => '';

  private watchAgain(): void {
    this.invokeCount++;
    this.startLocationWatch();
  }

  private clearTimer(): void {
    if (this.timer !== -1) clearTimeout(this.timer);
    this.timer = -1;
  }
}

export let geoLocator: LocationCollector | undefined;
export let geoLocatorStatus = false;

export function detectDeviceCollectionAPIMode(): string {
  if (navigator.geolocation) return HTML5;
  return blackberryLocation()?.GPSSupported ? BLACKBERRY : UNDEFINED;
}

/** Makes the collector that the device can serve; false where it can serve none. Settings out of bounds keep their defaults. */
export function init(accuracy?: number, timeout?: number, relevancy?: number, expiration?: number, aidMode?: number): boolean {
  const mode = detectDeviceCollectionAPIMode();
  if (mode === HTML5) {
    const collector = new HTML5LocationCollector();
    collector.init(accuracy, timeout, relevancy, expiration);
    geoLocator = collector;
  } else if (mode === BLACKBERRY) {
    const collector = new BlackberryLocationCollector();
    collector.init(aidMode, timeout, relevancy, expiration);
    geoLocator = collector;
  }
  return mode !== UNDEFINED;
}

/** Begins to look for the device's position. Only a page that wants to send it along calls this. */
export function startCollection(...settings: Parameters<typeof init>): boolean {
  // Once replaced, the former collector's watch could no longer be stopped.
  stopCollection();
  geoLocatorStatus = init(...settings);
  return geoLocatorStatus && !!geoLocator?.startLocationWatch();
}

export function stopCollection(): void {
  if (geoLocatorStatus) geoLocator?.stopWatch();
}

/** The best position so far, as JSON text. */
export function getGeolocationStruct(): string {
  return (geoLocatorStatus && geoLocator?.generateGeolocationJSONStruct()) || GEO_LOCATION_DEFAULT_STRUCT;
}
