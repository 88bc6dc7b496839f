import { DomDataCollection, detectFields } from './dom-data-collection';
import { getGeolocationStruct, startCollection, stopCollection } from './location-collectors';
import { ProxyCollector } from './proxy-collector';
import { getRandomPort, randrange } from './random';
import { TimestampCollector } from './timestamp-collector';
import { UIEventCollector } from './ui-event-collector';

const fields = document.createElement('form');
const fill = (html: string): void => void (fields.innerHTML = html);

beforeEach(() => {
  document.body.append(fields);
  vi.useFakeTimers({ now: Date.UTC(2030, 0, 1, 12) });
});
afterEach(() => {
  fields.remove();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the page’s contents', () => {
  it('lists functions, frames, scripts and fields, and leaves out what it is told to', () => {
    fill('<input name="user"><input id="code"><select></select>');
    vi.stubGlobal('aaaListed', () => undefined);
    vi.stubGlobal('aaaLeftOut', () => 'x');
    const inspection = new DomDataCollection();
    inspection.config.function_list_size = 1e6;
    inspection.config.functionsToExclude = ['aaaLeftOut'];
    inspection.startInspection();
    const { functions, inputs, collection_status } = inspection.dom_data;
    expect(functions.names).toContain('aaaListed');
    expect(functions.names).not.toContain('aaaLeftOut');
    expect(functions.excluded).toEqual({ count: 1, size: "() => 'x'".length });
    expect(inputs).toEqual(expect.arrayContaining(['NO_NAME', 'code', 'user']));
    expect(collection_status).toBe(DomDataCollection.Success);
  });

  it.each([
    [['a', 'b'], [], 1024, ['a', 'b'], false],
    [['dd', 'cc', 'bb', 'aa'], [], 150, ['aa', 'bb'], true],
    [['aa', 'bb', 'cc'], ['x'.repeat(300)], 200, [], true],
  ])('cuts the names %j beside %j to %i characters', (names, inputs, limit, kept, truncated) => {
    const inspection = new DomDataCollection();
    inspection.config.function_list_size = limit;
    Object.assign(inspection.dom_data, { inputs });
    inspection.dom_data.functions.names = names;
    inspection.handleSizeLimit();
    expect(inspection.dom_data.functions).toMatchObject({ names: kept, truncated });
    expect(JSON.stringify(inspection.dom_data).length).toBeLessThanOrEqual(limit);
  });

  it('names the forms with their visible inputs', () => {
    fill('<input name="user"><input type="hidden" name="ref">');
    fields.setAttribute('name', 'login');
    expect(detectFields()).toBe(`url=${location.href}|form=login|input=user`);
  });
});

describe('the probes for a proxy', () => {
  afterEach(() =>
    Object.assign(ProxyCollector, { externalIP: undefined, internalPingTime: undefined, externalPingTime: undefined }),
  );

  class Request {
    static all: Request[] = [];
    readyState = 0;
    timeout = 0;
    aborted = false;
    onreadystatechange = () => undefined;
    ontimeout = () => undefined;
    constructor() {
      Request.all.push(this);
    }
    address = '';
    open(_method: string, url: string): void {
      this.address = url;
    }
    send = () => undefined;
    abort = () => (this.aborted = true);
    end(): void {
      this.readyState = 4;
      this.onreadystatechange();
    }
  }

  it('start only with two valid addresses; a failure gives its time, silence -1', () => {
    Request.all = [];
    vi.stubGlobal('XMLHttpRequest', Request);
    for (const address of [undefined, '0.1.2.3', '1.2.3.256', '1.2.3']) {
      ProxyCollector.externalIP = address;
      ProxyCollector.initProxyCollection();
    }
    expect(Request.all).toEqual([]);

    ProxyCollector.externalIP = '192.0.2.1';
    ProxyCollector.initProxyCollection();
    const [outer, inner] = Request.all;
    expect(outer.address).toMatch(/^https?:\/\/192\.0\.2\.1:\d+\/NonExistentImage\d+\.gif$/);
    vi.advanceTimersByTime(120);
    outer.end();
    inner.end();
    inner.ontimeout();
    expect([ProxyCollector.externalPingTime, ProxyCollector.internalPingTime, inner.aborted]).toEqual([120, -1, true]);
  });

  it('run one after the other in browsers with an older kind of request', () => {
    const requests: { onerror(): void }[] = [];
    vi.stubGlobal(
      'XDomainRequest',
      class {
        onerror = () => undefined;
        open = send;
        send = send;
        abort = send;
        constructor() {
          requests.push(this);
        }
      },
    );
    ProxyCollector.externalIP = '192.0.2.1';
    ProxyCollector.initProxyCollection();
    vi.advanceTimersByTime(250);
    expect(requests).toHaveLength(1);
    requests[0].onerror();
    vi.advanceTimersByTime(100);
    expect(requests).toHaveLength(2);
  });

  const send = (): void => undefined;

  it('draw their ports evenly from a range', () => {
    const bytes = vi.spyOn(crypto, 'getRandomValues');
    bytes
      .mockImplementationOnce(list => Object.assign(list!, [0xff, 0xff]))
      .mockImplementationOnce(list => Object.assign(list!, [0, 7]));
    expect(randrange(4000, 60_000)).toBe(4007);
    bytes.mockRestore();
    expect(getRandomPort()).toBeGreaterThanOrEqual(4000);
    expect(() => randrange(5, 5)).toThrow('max must be larger than min');
  });
});

describe('the position', () => {
  const hour = 3_600_000;
  const held = () => JSON.parse(getGeolocationStruct()).GeoLocationInfo[0];

  function browser(accuracy: number | null = 250) {
    const service = { watchPosition: vi.fn<(...args: unknown[]) => number>(() => 7), clearWatch: vi.fn() };
    vi.stubGlobal('navigator', { geolocation: service });
    expect(startCollection(accuracy!, 100)).toBe(true);
    // It has ended the collection of the test before.
    service.clearWatch.mockClear();
    const [found, failed, options] = service.watchPosition.mock.calls[0] as [
      (position: unknown) => void,
      (error: unknown) => void,
      unknown,
    ];
    const tell = (age: number, accuracy: number, more = {}): void =>
      found({ timestamp: Date.now() - age, coords: { latitude: 1, longitude: 2, accuracy, ...more } });
    return { service, tell, failed, options };
  }

  it.each([250, null])('of a browser is kept while it gets better, until it is good enough, not for %j metres', accuracy => {
    const { service, tell, options } = browser(accuracy);
    expect(options).toEqual({ enableHighAccuracy: true, timeout: 100_000, maximumAge: 48 });
    tell(49 * hour, 10);
    expect(held()).toEqual({ Status: 4 });
    tell(0, 150, { altitude: 12.5, heading: null });
    expect(held()).toMatchObject({ Status: 0, HorizontalAccuracy: 150, Altitude: 13, Heading: 0 });
    expect(service.clearWatch).not.toHaveBeenCalled();
    tell(1000, 50);
    expect(held()).toMatchObject({ HorizontalAccuracy: 50 });
    expect(service.clearWatch).toHaveBeenCalledWith(7);
  });

  it('of a browser is watched once, however often the page begins', () => {
    const { service } = browser();
    startCollection();
    expect(service.clearWatch).toHaveBeenCalledExactlyOnceWith(7);
  });

  it.each([
    [1, 1],
    [2, 2],
    [3, 3],
  ])('of a browser that fails with %i has the status %i', (code, status) => {
    browser().failed({ code, message: '' });
    expect(held()).toEqual({ Status: status });
  });

  it('of a phone with a service of its own is asked for twice, and no more once the page stops it', () => {
    const service = {
      GPSSupported: true,
      latitude: 0,
      longitude: 0,
      setAidMode: vi.fn(),
      onLocationUpdate: vi.fn<(listener: () => void) => void>(),
      removeLocationUpdate: vi.fn(),
      refreshLocation: vi.fn(),
    };
    vi.stubGlobal('navigator', {});
    vi.stubGlobal('blackberry', { location: service });
    const update = (): void => service.onLocationUpdate.mock.calls.at(-1)![0]();
    expect(startCollection()).toBe(true);
    update();
    expect(held()).toEqual({ Status: 2 });
    Object.assign(service, { latitude: 5, longitude: 6 });
    update();
    expect(held()).toMatchObject({ Status: 0, Longitude: 6, Latitude: 5 });
    expect(service.setAidMode.mock.calls).toEqual([[0], [2]]);

    startCollection();
    stopCollection();
    vi.advanceTimersByTime(hour);
    expect(service.refreshLocation).toHaveBeenCalledTimes(3);
  });

  it('is nothing on a device that cannot tell it', () => {
    vi.stubGlobal('navigator', {});
    expect(startCollection()).toBe(false);
    expect(getGeolocationStruct()).toBe('{"GeoLocationInfo":[{"Status":4}]}');
  });
});

describe('what is done in fields', () => {
  const fire = (type: string, init: KeyboardEventInit = {}): void =>
    void fields.querySelector('input')!.dispatchEvent(new KeyboardEvent(type, { bubbles: true, ...init }));

  beforeEach(() => {
    document.querySelectorAll('input').forEach(field => field.closest('form') !== fields && field.remove());
    fill('<input id="user" type="text"><input id="secret" type="password" value="abc"><input id="box" type="checkbox">');
    UIEventCollector.initEventCollection();
  });
  const recorded = () => UIEventCollector.serialize().split('@');

  it('is told in order, with lengths in place of texts', () => {
    fire('focus');
    for (const key of 'abc') fire('keydown', { key });
    fields.querySelector('input')!.value = 'abc';
    fire('blur');
    const [seen, events, end] = recorded();
    expect([seen, events]).toEqual(['1,1,INPUT:text,3', '1,3,0;1,1,0;1,1,0;1,1,0;1,4,0']);
    expect(end).toMatch(/^0,\d+,0,1$/);
  });

  it('counts a pasting key as pasting, and lists fields that the page has filled itself', () => {
    fields.querySelector('input')!.value = 'filled';
    expect(recorded().slice(0, 2)).toEqual(['1,1,INPUT:text,6', '']);
    fire('keydown', { keyCode: 86, ctrlKey: true } as KeyboardEventInit);
    expect(recorded()[1]).toBe('1,5,0');
  });

  it('loses the oldest events when it gets too long', () => {
    UIEventCollector.getConfig().output_size_limit = 50;
    fire('focus');
    for (let count = 0; count < 20; count++) fire('keydown');
    fire('blur');
    const [, events, end] = recorded();
    expect(events).toMatch(/^(1,1,0;)+1,4,0$/);
    expect(end).toMatch(/^1,/);
    expect(UIEventCollector.serialize().length).toBeLessThanOrEqual(50);
  });
});

it('reports at whole seconds of the interval who uses the device, until one report was accepted', async () => {
  const answers = [500, 204, 500];
  const send = vi.fn<typeof fetch>(async () => new Response(null, { status: answers.shift() }));
  vi.stubGlobal('fetch', send);
  let name = '';
  const seen = [TimestampCollector.getStatus()];
  window.dispatchEvent(new Event('blur'));
  await vi.advanceTimersByTimeAsync(400);
  TimestampCollector.startEventReporting(() => name, 'https://reports.example', 3);
  await vi.advanceTimersByTimeAsync(9000);
  expect(send).not.toHaveBeenCalled();
  name = 'ann';
  for (let count = 0; count < 3; count++) {
    await vi.advanceTimersByTimeAsync(5000);
    seen.push(TimestampCollector.getStatus());
  }
  expect(seen).toEqual([1, 3, 0, 0]);
  expect(send).toHaveBeenCalledTimes(3);
  expect(JSON.parse(String(send.mock.calls[0][1]?.body))).toMatchObject({
    jsTime: '2030-01-01T12:00:10.000Z',
    userLoginName: 'ann',
    activeWindow: false,
  });
});
