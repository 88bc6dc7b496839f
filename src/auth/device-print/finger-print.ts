import { COMPONENTS, PLUGIN_CODES } from './known-software';
import type { Platform } from './platform';
import { ProxyCollector } from './proxy-collector';
import { stripFullPath, stripIllegalChars } from './text';

/** Joins the parts of one value. */
export const SEP = '|';
/** Joins a key and its value inside a value. */
export const PAIR = '=';

/** A value as text; nothing for what the browser does not report. */
const told = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

/** Joins the codes of what was found. If the first one is missing, the text still begins with a separator. */
const joinFound = (codes: (string | undefined)[]): string =>
  codes.map((code, index) => (code === undefined ? '' : index > 0 ? SEP + code : code)).join('');

/** The values of the device print, each by an operation of its own. */
export class FingerPrint {
  constructor(protected readonly platform: Platform = window) {}

  protected get navigator(): Platform['navigator'] {
    return this.platform.navigator;
  }

  protected get screen(): NonNullable<Platform['screen']> {
    return this.platform.screen ?? {};
  }

  deviceprint_version = (): string => '3.5.1_4';

  deviceprint_browser(): string {
    const { userAgent, appVersion, platform } = this.navigator;
    return [told(userAgent).toLowerCase(), told(appVersion), told(platform)].join(SEP);
  }

  deviceprint_software(): string {
    const files = this.pluginFiles();
    if (files.length > 0) return stripIllegalChars(joinFound(files.map(file => PLUGIN_CODES.get(file))));
    const types = this.navigator.mimeTypes;
    return types?.length ? `unknown${PAIR}${told(types[0])}` : '';
  }

  deviceprint_display(): string {
    const { colorDepth, width, height, availHeight } = this.screen;
    return this.platform.screen ? [colorDepth, width, height, availHeight].map(told).join(SEP) : '';
  }

  deviceprint_all_software(): string {
    return stripIllegalChars(this.pluginFiles().join(SEP));
  }

  /** The zone's standard offset from UTC in hours, the same in summer and winter. */
  deviceprint_timezone(): string {
    const now = new Date();
    return String(-now.getTimezoneOffset() / 60 - (isSummerTime(now) ? 1 : 0));
  }

  deviceprint_language(): string {
    const { language, browserLanguage, systemLanguage, userLanguage } = this.navigator;
    return [
      `lang${PAIR}${told(language || browserLanguage)}`,
      `syslang${PAIR}${told(systemLanguage)}`,
      `userlang${PAIR}${told(userLanguage)}`,
    ].join(SEP);
  }

  deviceprint_java(): string {
    return this.navigator.javaEnabled?.() ? '1' : '0';
  }

  deviceprint_cookie(): string {
    const { document } = this.platform;
    if (this.navigator.cookieEnabled !== undefined) return this.navigator.cookieEnabled ? '1' : '0';
    document.cookie = 'testcookie';
    return document.cookie.includes('testcookie') ? '1' : '0';
  }

  deviceprint_appName = (): string => told(this.navigator.appName);
  deviceprint_appCodeName = (): string => told(this.navigator.appCodeName);
  deviceprint_online = (): string => told(this.navigator.onLine);
  deviceprint_opsProfile = (): string => told(this.navigator.opsProfile);
  deviceprint_userProfile = (): string => told(this.navigator.userProfile);
  deviceprint_screen_availWidth = (): string => told(this.screen.availWidth);
  deviceprint_screen_pixelDepth = (): string => told(this.screen.pixelDepth);
  deviceprint_screen_bufferDepth = (): string => told(this.screen.bufferDepth);
  deviceprint_screen_deviceXDPI = (): string => told(this.screen.deviceXDPI);
  deviceprint_screen_deviceYDPI = (): string => told(this.screen.deviceYDPI);
  deviceprint_screen_logicalXDPI = (): string => told(this.screen.logicalXDPI);
  deviceprint_screen_logicalYDPI = (): string => told(this.screen.logicalYDPI);
  deviceprint_screen_fontSmoothingEnabled = (): string => told(this.screen.fontSmoothingEnabled);
  deviceprint_screen_updateInterval = (): string => told(this.screen.updateInterval);
  deviceprint_ping_in = (): string => told(ProxyCollector.internalPingTime || undefined);
  deviceprint_ping_ex = (): string => told(ProxyCollector.externalPingTime || undefined);

  private pluginFiles(): string[] {
    return Array.from(this.navigator.plugins ?? [], ({ filename }) => stripFullPath(filename, 'Plugins', '.'));
  }
}

/** Methods by which old desktop browsers let a page ask its `body` for installed components. */
interface ClientCapabilities {
  addBehavior?(name: string): void;
  getComponentVersion?(id: string, kind: string): string;
}

export class IE_FingerPrint extends FingerPrint {
  override deviceprint_browser(): string {
    const { appMinorVersion, cpuClass, browserLanguage } = this.navigator;
    const engine = this.platform.ScriptEngineBuildVersion?.();
    return [super.deviceprint_browser(), ...[appMinorVersion, cpuClass, browserLanguage, engine].map(told)].join(SEP);
  }

  override deviceprint_software(): string {
    const body = this.platform.document.body as ClientCapabilities | undefined;
    try {
      if (!body?.addBehavior) return '';
      body.addBehavior('#default#clientCaps');
    } catch {
      return '';
    }
    return joinFound(
      COMPONENTS.map(([code, id]) => {
        const version = activeXDetect(body, id);
        return version ? code + PAIR + version : undefined;
      }),
    );
  }
}

export class Mozilla_FingerPrint extends FingerPrint {}

export class Opera_FingerPrint extends FingerPrint {}

/** The version of an installed component, or false. */
export function activeXDetect(body: ClientCapabilities, id: string): string | false {
  try {
    return body.getComponentVersion?.(`{${id}}`, 'ComponentID') || false;
  } catch {
    return false;
  }
}

/** The offset outside summer time, in minutes behind UTC. It compares January and July, since either may lie in summer. */
export function standardOffset(date: Date): number {
  const offset = (month: number): number => new Date(date.getFullYear(), month, 1).getTimezoneOffset();
  return Math.max(offset(0), offset(6));
}

export const isSummerTime = (date: Date): boolean => date.getTimezoneOffset() < standardOffset(date);
