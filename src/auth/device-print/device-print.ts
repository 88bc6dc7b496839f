import { BrowserDetect } from './browser-detect';
import { FingerPrint, IE_FingerPrint, Mozilla_FingerPrint, Opera_FingerPrint } from './finger-print';
import type { Platform } from './platform';
import { urlEncode } from './text';

const variants: Record<string, typeof FingerPrint> = {
  Explorer: IE_FingerPrint,
  Firefox: Mozilla_FingerPrint,
  Opera: Opera_FingerPrint,
};

/** Describes the browser, the screen, the time zone, the languages and the plug-ins, in 28 fields of fixed order. */
export function add_deviceprint(platform: Platform = window): string {
  const detected = new BrowserDetect(platform.navigator);
  detected.init();
  const print = new (variants[detected.browser] ?? FingerPrint)(platform);
  const fields = {
    version: print.deviceprint_version(),
    pm_fpua: print.deviceprint_browser(),
    pm_fpsc: print.deviceprint_display(),
    pm_fpsw: print.deviceprint_software(),
    pm_fptz: print.deviceprint_timezone(),
    pm_fpln: print.deviceprint_language(),
    pm_fpjv: print.deviceprint_java(),
    pm_fpco: print.deviceprint_cookie(),
    pm_fpasw: print.deviceprint_all_software(),
    pm_fpan: print.deviceprint_appName(),
    pm_fpacn: print.deviceprint_appCodeName(),
    pm_fpol: print.deviceprint_online(),
    pm_fposp: print.deviceprint_opsProfile(),
    pm_fpup: print.deviceprint_userProfile(),
    pm_fpsaw: print.deviceprint_screen_availWidth(),
    pm_fpspd: print.deviceprint_screen_pixelDepth(),
    pm_fpsbd: print.deviceprint_screen_bufferDepth(),
    pm_fpsdx: print.deviceprint_screen_deviceXDPI(),
    pm_fpsdy: print.deviceprint_screen_deviceYDPI(),
    pm_fpslx: print.deviceprint_screen_logicalXDPI(),
    pm_fpsly: print.deviceprint_screen_logicalYDPI(),
    pm_fpsfse: print.deviceprint_screen_fontSmoothingEnabled(),
    pm_fpsui: print.deviceprint_screen_updateInterval(),
    pm_os: detected.OS,
    pm_brmjv: String(Math.trunc(Number(detected.version))),
    pm_br: detected.browser,
    pm_inpt: print.deviceprint_ping_in(),
    pm_expt: print.deviceprint_ping_ex(),
  };
  return Object.entries(fields)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
}

/** The device print as it goes into requests. */
export function encode_deviceprint(): string {
  return urlEncode(add_deviceprint());
}
