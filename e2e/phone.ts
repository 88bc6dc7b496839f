import type { Frame, Page } from '@playwright/test';

export interface CalendarEvent {
  title: string;
  startDate: number;
  endDate: number;
}

/** What the pretended phone and this test share through the window. */
interface PhoneWindow extends Window {
  calendarEvents: Record<string, CalendarEvent>;
  hear: Record<string, ((event: object) => void) | undefined>;
  /** The in-app browser's window that opened last. */
  openWindow?: string;
  isLeft: boolean;
  statusBar?: string;
}

type System = 'android' | 'ios';

interface PretendedPhone {
  calendarEvents(): Promise<Record<string, CalendarEvent>>;
  /** Opens what a notification links to, as a tap on it does. */
  tapNotification(link: string): Promise<void>;
  pressBack(): Promise<void>;
  /** Brings up the keyboard, for which the window makes room. */
  openKeyboard(): Promise<void>;
  /** True once the app has put itself into the background. */
  isLeft(): Promise<boolean>;
  /** `DARK` if clock and battery are light, for a page that is dark at the top; `LIGHT` if they are dark. */
  statusBar(): Promise<string | undefined>;
}

/** Makes the app take the browser for a phone, from the next page load on. Only some of the phone's plug-ins do anything. */
export async function pretendPhone(page: Page, system: System = 'android'): Promise<PretendedPhone> {
  await page.addInitScript(name => {
    const events: Record<string, unknown> = {};
    const hear: PhoneWindow['hear'] = {};
    const phone = window as unknown as PhoneWindow;
    let lastId = 0;
    const plugins: Record<string, Record<string, (options: { id: string }) => unknown>> = {
      App: { minimizeApp: () => (phone.isLeft = true) },
      CapacitorCalendar: {
        requestFullCalendarAccess: () => ({ result: 'granted' }),
        createEvent: event => {
          const id = `event-${++lastId}`;
          events[id] = event;
          return { id };
        },
        deleteEvent: ({ id }) => delete events[id],
      },
      SecureStorage: {
        internalGetItem: () => ({ data: null }),
        internalSetItem: () => ({}),
        internalRemoveItem: () => ({ success: true }),
      },
      SystemBars: { setStyle: options => (phone.statusBar = (options as unknown as { style: string }).style) },
      FirebaseMessaging: { requestPermissions: () => ({ receive: 'denied' }) },
      InAppBrowser: {
        openWebView: options => {
          const frame = document.createElement('iframe');
          const id = (phone.openWindow = frame.id = `window-${++lastId}`);
          frame.src = (options as unknown as { url: string }).url;
          document.body.append(frame);
          return { id };
        },
        executeScript: options => {
          const { id, code } = options as { id: string; code: string };
          const page = frameOf(id)?.contentWindow as (Window & { eval(code: string): unknown }) | null;
          const postMessage = (message: object): void => hear['messageFromWebview']?.({ id, ...message });
          Object.assign(page ?? {}, { mobileApp: { postMessage } });
          page?.eval(code);
        },
        close: ({ id }) => frameOf(id)?.remove(),
      },
    };
    const frameOf = (id: string) => document.getElementById(id) as HTMLIFrameElement | null;
    const listening = [
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'promise' },
    ];
    Object.assign(window, {
      calendarEvents: events,
      hear,
      isLeft: false,
      CapacitorCustomPlatform: { name },
      Capacitor: {
        PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
          name,
          methods: [...Object.keys(methods).map(method => ({ name: method, rtype: 'promise' })), ...listening],
        })),
        nativeCallback: async (_: string, __: string, { eventName }: { eventName: string }, callback: () => void) => {
          hear[eventName] = callback;
          return 'listener';
        },
        nativePromise: async (plugin: string, method: string, options: { id: string }) => plugins[plugin][method]?.(options),
      },
    });
  }, system);
  await reportWindows(page, system);

  const dispatch = (name: string) => page.evaluate(type => void dispatchEvent(new Event(type)), name);
  return {
    calendarEvents: () => page.evaluate(() => (window as unknown as PhoneWindow).calendarEvents),
    async tapNotification(link) {
      const event = 'notificationActionPerformed';
      await page.waitForFunction(name => (window as unknown as PhoneWindow).hear[name], event);
      await page.evaluate(
        ([name, address]) => (window as unknown as PhoneWindow).hear[name]!({ notification: { data: { link: address } } }),
        [event, link],
      );
    },
    pressBack: () => page.evaluate(() => void document.dispatchEvent(new Event('backbutton'))),
    async openKeyboard() {
      const { width, height } = page.viewportSize()!;
      const makeRoom = () => page.setViewportSize({ width, height: height - 300 });
      await dispatch('keyboardWillShow');
      if (system === 'android') await makeRoom();
      await dispatch('keyboardDidShow');
      if (system === 'ios') await makeRoom();
    },
    isLeft: () => page.evaluate(() => (window as unknown as PhoneWindow).isLeft),
    statusBar: () => page.evaluate(() => (window as unknown as PhoneWindow).statusBar),
  };
}

/** Tells the app what happens in the windows of the in-app browser, each event when the phone's system would. */
async function reportWindows(page: Page, system: System): Promise<void> {
  const isWindow = (frame: Frame): boolean => frame.parentFrame() === page.mainFrame();
  const tell = (names: string[], url?: string): void => {
    const call = ([heard, address]: [string[], string | undefined]): void => {
      const { hear, openWindow } = window as unknown as PhoneWindow;
      for (const name of heard) hear[name]?.({ id: openWindow, url: address });
    };
    // The call fails if the app's page is left meanwhile.
    page.evaluate(call, [names, url] as [string[], string | undefined]).catch(() => undefined);
  };

  page.on('request', request => {
    if (system === 'ios' && request.isNavigationRequest() && isWindow(request.frame())) {
      tell(['urlChangeEvent'], request.url());
    }
  });
  page.on('requestfailed', request => {
    if (!request.isNavigationRequest() || !isWindow(request.frame())) return;
    // Android takes the browser's error page for a page that has loaded, and reports its address last.
    const names = system === 'ios' ? ['pageLoadError'] : ['pageLoadError', 'browserPageLoaded', 'urlChangeEvent'];
    tell(names, request.url());
  });
  page.on('framenavigated', async frame => {
    if (!isWindow(frame) || frame.url().startsWith('chrome-error:')) return;
    if (system === 'android') tell(['urlChangeEvent'], frame.url());
    await frame.waitForLoadState().then(
      () => tell(['browserPageLoaded']),
      () => undefined,
    );
  });
}
