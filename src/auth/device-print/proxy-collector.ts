import { getRandomPort } from './random';
import { Timer } from './timer';

type PingTime = 'internalPingTime' | 'externalPingTime';

/** `XDomainRequest`, by which two old desktop browsers send requests to other origins. */
interface CrossOriginRequest {
  timeout: number;
  onprogress: () => void;
  onerror: () => void;
  ontimeout: () => void;
  open(method: string, url: string): void;
  send(): void;
  abort(): void;
}
const crossOriginRequest = (): (new () => CrossOriginRequest) | undefined =>
  (globalThis as { XDomainRequest?: new () => CrossOriginRequest }).XDomainRequest;

/**
 * Measures how long two requests take that nothing can answer, one inside the device's network and one outside: a proxy on
 * the way shows in the times, which go into the device print. A page starts it by naming the outer address.
 */
export const ProxyCollector = {
  internalIP: '127.0.0.1',
  externalIP: undefined as string | undefined,
  /** In milliseconds, or -1 when the request failed to end. */
  internalPingTime: undefined as number | undefined,
  externalPingTime: undefined as number | undefined,
  PROXY_DETECTION_TIMEOUT: 5000,
  TIMEOUT_CHECK_FREQUENCY: 1000,

  initProxyCollection(): void {
    if (this.isValidIPAddress(this.externalIP) && this.isValidIPAddress(this.internalIP)) this.collect();
  },

  collect(): void {
    this.doAjax(String(this.externalIP), 'externalPingTime');
    if (crossOriginRequest()) forceIE89Synchronicity();
    else this.doAjax(this.internalIP, 'internalPingTime');
  },

  doAjax(address: string, ping: PingTime): void {
    if (!/^https?:$/.test(location.protocol)) {
      this[ping] = -1;
      return;
    }
    const url = `${location.protocol}//${address}:${getRandomPort()}/NonExistentImage${getRandomPort()}.gif`;
    try {
      const OldRequest = crossOriginRequest();
      if (OldRequest) this.askAsOldBrowsersDo(new OldRequest(), url, ping);
      else this.ask(new XMLHttpRequest(), url, ping);
    } catch {
      this.doAjaxViaImage(ping, url);
    }
  },

  ask(request: XMLHttpRequest, url: string, ping: PingTime): void {
    const timer = new Timer();
    request.onreadystatechange = () => {
      if (request.readyState === 4 && this[ping] === undefined) this[ping] = timer.duration();
    };
    const hasTimeout = 'timeout' in request;
    request.open('GET', url, true);
    if (hasTimeout) {
      request.timeout = this.PROXY_DETECTION_TIMEOUT;
      request.ontimeout = () => this.giveUp(ping, request);
    }
    request.send();
    if (!hasTimeout) this.isTimedOut(ping, this.PROXY_DETECTION_TIMEOUT - timer.duration(), request);
  },

  askAsOldBrowsersDo(request: CrossOriginRequest, url: string, ping: PingTime): void {
    const timer = new Timer();
    const ended = (): void => {
      this[ping] = timer.duration();
      request.abort();
    };
    request.onprogress = ended;
    request.onerror = ended;
    request.ontimeout = () => this.giveUp(ping, request);
    request.open('GET', url);
    request.timeout = this.PROXY_DETECTION_TIMEOUT;
    request.send();
  },

  doAjaxViaImage(ping: PingTime, url: string): void {
    const timer = new Timer();
    const image = new Image();
    image.onerror = () => (this[ping] = timer.duration());
    image.src = url;
  },

  /** Stands in for the time limit that some browsers' requests lack: looks again and again whether the request has ended. */
  isTimedOut(ping: PingTime, remaining: number, request: { abort(): void }): void {
    if (this[ping] !== undefined) return;
    const timer = new Timer();
    if (remaining <= 0) this.giveUp(ping, request);
    else {
      const again = (): void => this.isTimedOut(ping, remaining - timer.duration() - this.TIMEOUT_CHECK_FREQUENCY, request);
      setTimeout(again, this.TIMEOUT_CHECK_FREQUENCY);
    }
  },

  giveUp(ping: PingTime, request: { abort(): void }): void {
    this[ping] = -1;
    request.abort();
  },

  isValidIPAddress(text: string | undefined): boolean {
    const parts = /^(\d{1,3})\.(\d{1,3})\.(\d{1,3})\.(\d{1,3})$/
      .exec(text ?? '')
      ?.slice(1)
      .map(Number);
    return !!parts && parts[0] !== 0 && parts.every(part => part <= 255);
  },

  setInternalPingTime(time: number): void {
    this.internalPingTime = time;
  },

  setExternalPingTime(time: number): void {
    this.externalPingTime = time;
  },
};

/** Two old desktop browsers mix up requests that run side by side: the inner one waits for the outer one. */
export function forceIE89Synchronicity(): void {
  if (ProxyCollector.externalPingTime) ProxyCollector.doAjax(ProxyCollector.internalIP, 'internalPingTime');
  else setTimeout(forceIE89Synchronicity, 100);
}
