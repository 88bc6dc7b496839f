import type { Page } from '@playwright/test';

export interface CalendarEvent {
  title: string;
  startDate: number;
  endDate: number;
}

interface PhoneWindow extends Window {
  calendarEvents: Record<string, CalendarEvent>;
  hear: Record<string, ((event: object) => void) | undefined>;
}

interface PretendedPhone {
  calendarEvents(): Promise<Record<string, CalendarEvent>>;
  /** Opens what a notification links to, as a tap on it does. */
  tapNotification(link: string): Promise<void>;
}

/** Lets the app take the browser for a phone, from the next page load on. Of its plug-ins only calendar and in-app browser do anything. */
export async function pretendPhone(page: Page, platform: 'android' | 'ios' = 'android'): Promise<PretendedPhone> {
  await page.addInitScript(name => {
    const events: Record<string, unknown> = {};
    const hear: PhoneWindow['hear'] = {};
    let lastId = 0;
    const plugins: Record<string, Record<string, (options: { id: string }) => unknown>> = {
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
      PushNotifications: { requestPermissions: () => ({ receive: 'denied' }) },
      InAppBrowser: {
        openWebView: options => {
          const frame = document.body.appendChild(document.createElement('iframe'));
          const id = (frame.id = `window-${++lastId}`);
          frame.onload = () => {
            // A page of another origin keeps its address to itself.
            tell('urlChangeEvent', { id, url: frame.contentDocument?.location.href });
            tell('browserPageLoaded', { id });
          };
          frame.src = (options as unknown as { url: string }).url;
          return { id };
        },
        executeScript: options => {
          const { id, code } = options as { id: string; code: string };
          const page = frameOf(id)?.contentWindow as (Window & { eval(code: string): unknown }) | null;
          const postMessage = (message: object): void => tell('messageFromWebview', { id, ...message });
          Object.assign(page ?? {}, { mobileApp: { postMessage } });
          page?.eval(code);
        },
        close: ({ id }) => frameOf(id)?.remove(),
      },
    };
    const tell = (name: string, event: object): void => hear[name]?.(event);
    const frameOf = (id: string) => document.getElementById(id) as HTMLIFrameElement | null;
    const listening = [
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'promise' },
    ];
    Object.assign(window, {
      calendarEvents: events,
      hear,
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
        nativePromise: async (plugin: string, method: string, options: { id: string }) => plugins[plugin][method](options),
      },
    });
  }, platform);
  return {
    calendarEvents: () => page.evaluate(() => (window as unknown as PhoneWindow).calendarEvents),
    async tapNotification(link) {
      const event = 'pushNotificationActionPerformed';
      await page.waitForFunction(name => (window as unknown as PhoneWindow).hear[name], event);
      await page.evaluate(
        ([name, address]) => (window as unknown as PhoneWindow).hear[name]!({ notification: { data: { link: address } } }),
        [event, link],
      );
    },
  };
}
