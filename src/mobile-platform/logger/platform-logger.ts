import { inject, Injectable, InjectionToken } from '@angular/core';
import dayjs from 'dayjs';
import { blankSecrets } from './secrets';

const levels = ['trace', 'debug', 'info', 'log', 'warn', 'error', 'fatal'] as const;
export type LogLevel = (typeof levels)[number];

export interface LoggerSettings {
  /** Lower entries are not written. */
  level: LogLevel;
  /** Leaves out the source line that wrote the entry. */
  disableFileDetails: boolean;
  timestampFormat: string;
}

export const LOGGER_SETTINGS = new InjectionToken<LoggerSettings>('logger settings', {
  providedIn: 'root',
  factory: () => ({ level: 'warn', disableFileDetails: true, timestampFormat: 'HH:mm:ss.SSS' }),
});

const consoleMethods = {
  trace: 'debug',
  debug: 'debug',
  info: 'info',
  log: 'log',
  warn: 'warn',
  error: 'error',
  fatal: 'error',
} as const satisfies Record<LogLevel, keyof Console>;

/** Writes entries to the console: those of the set level and above, with their time and without secrets. */
@Injectable({ providedIn: 'root' })
export class PlatformLogger {
  private readonly settings = inject(LOGGER_SETTINGS);
  private readonly lowest = levels.indexOf(this.settings.level);

  write(level: LogLevel, message: string, ...extras: unknown[]): void {
    if (levels.indexOf(level) < this.lowest) return;
    const time = dayjs().format(this.settings.timestampFormat);
    const place = this.settings.disableFileDetails ? [] : [new Error().stack?.split('\n')[3]?.trim()];
    console[consoleMethods[level]](`${time} ${level.toUpperCase()}`, ...place, ...blankSecrets([message, ...extras]));
  }
}
