import { inject, Injectable } from '@angular/core';
import { ScannedActionsSubject, Store, UPDATE } from '@ngrx/store';
import { filter, withLatestFrom } from 'rxjs';
import { PlatformLogger, type LogLevel } from './platform-logger';

/** Writes log entries that begin with the name of the class that they come from. */
export class MpLogger {
  private scope = '';

  constructor(private readonly output: PlatformLogger) {}

  /** Takes the scope's name as text, since a production build shortens the names of classes. */
  init(scope?: string | object): void {
    this.scope = typeof scope === 'object' ? scope.constructor.name : (scope ?? '');
  }

  readonly trace = this.writer('trace');
  readonly debug = this.writer('debug');
  readonly info = this.writer('info');
  readonly log = this.writer('log');
  readonly warn = this.writer('warn');
  readonly error = this.writer('error');
  readonly fatal = this.writer('fatal');

  private writer(level: LogLevel) {
    return (message: string, ...extras: unknown[]): void =>
      this.output.write(level, this.scope ? `[${this.scope}] ${message}` : message, ...extras);
  }
}

/** Gives every class its own logger, and logs each action of the store with the state after it. */
@Injectable({ providedIn: 'root' })
export class MpLoggerService {
  private readonly output = inject(PlatformLogger);
  readonly logger = this.getInstance();

  constructor() {
    inject(ScannedActionsSubject)
      .pipe(
        filter(action => action.type !== UPDATE),
        withLatestFrom(inject<Store<object>>(Store)),
      )
      .subscribe(([action, state]) => this.logger.info(`Redux Event: ${action.type}`, { action, state }));
  }

  getInstance(scope?: string | object): MpLogger {
    const logger = new MpLogger(this.output);
    logger.init(scope);
    return logger;
  }
}
