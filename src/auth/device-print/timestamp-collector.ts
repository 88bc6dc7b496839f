import { encode_deviceprint } from './device-print';

interface Report {
  deviceId: string;
  jsTime: string;
  userLoginName: string;
  url: string;
  activeWindow?: boolean;
}

const SECOND = 1000;

/**
 * Once started by a page, reports to an address of its choice every few seconds who uses the device and whether they look at it.
 */
class EventReporter {
  private isActive?: boolean;
  private address = '';
  /**
   * The state of the reports: 0 once one was accepted, 1 before the first, 2 while one is under way, 3 when the last was refused.
   */
  private status = 1;

  constructor() {
    window.onfocus = () => (this.isActive = true);
    window.onblur = () => (this.isActive = false);
  }

  /** The interval is 1, 2, 5 or 10 seconds. */
  startEventReporting(userLoginName: () => string, address: string, interval: number): void {
    const deviceId = encode_deviceprint();
    const seconds = [1, 2, 5, 10].includes(interval) ? interval : 5;
    this.address = address;
    const tick = (): void => {
      // Rounded, since timers never fire exactly on time.
      const now = Math.round(Date.now() / SECOND);
      // Schedules the next report first, since the page's own function below may throw.
      setTimeout(tick, (now + 1) * SECOND - Date.now());
      const jsTime = new Date(now * SECOND).toISOString();
      if (now % seconds === 0) {
        this.actualRestSending({
          deviceId,
          jsTime,
          userLoginName: userLoginName(),
          url: location.href,
          activeWindow: this.isActive,
        });
      }
    };
    setTimeout(tick, SECOND - (Date.now() % SECOND));
  }

  actualRestSending(report: Report): void {
    const isDebugging = (globalThis as { debugCollection?: boolean }).debugCollection === true;
    if (!report.userLoginName) {
      if (isDebugging) console.log('User did not provide any user login name, reporting aborted.');
      return;
    }
    const body = JSON.stringify(report);
    const ended = (answer?: Response): void => {
      this.status &&= answer?.status === 204 ? 0 : 3;
      if (isDebugging) console.log(body, `browserEvent returned with status code:${answer?.status ?? 0}`);
    };
    this.status &&= 2;
    fetch(this.address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).then(ended, () => ended());
  }

  getStatus(): number {
    return this.status;
  }
}

export const TimestampCollector = new EventReporter();
