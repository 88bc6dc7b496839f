import { Location } from '@angular/common';
import {
  DOCUMENT,
  inject,
  Injectable,
  InjectionToken,
  NgModule,
  NgZone,
  type ModuleWithProviders,
  provideAppInitializer,
} from '@angular/core';
import { filter, interval, take } from 'rxjs';

export interface Identity {
  visitor: object;
  account: object;
}

/** The API of the analytics service's script, which the script itself adds to the window. */
export interface Agent {
  initialize(identity: Identity): void;
  identify(identity: Identity): void;
  updateOptions(identity: Identity): void;
}

export interface AnalyticsOptions {
  key: string;
  /** Address of the agent's script, with "{key}" in place of the key. */
  script: string;
}

const ANALYTICS_OPTIONS = new InjectionToken<AnalyticsOptions>('analytics options');

/** The most milliseconds that a member waits for the agent, which is of no use to them. */
const patience = 3000;
/**
 * Milliseconds between two looks for the agent, and how many there are. A script that has loaded puts its agent into the page
 * soon, or never: some browsers replace it with an empty one.
 */
const [pause, looks] = [100, 600];

@Injectable({ providedIn: 'root' })
export class AnalyticsAgent {
  private readonly document = inject(DOCUMENT);
  private readonly location = inject(Location);
  private readonly options = inject(ANALYTICS_OPTIONS);
  private readonly zone = inject(NgZone);
  private untold: ((agent: Agent) => void)[] = [];

  /** Calls `say` with the agent: now, or once it has loaded. */
  tell(say: (agent: Agent) => void): void {
    const { current } = this;
    if (current) say(current);
    else this.untold.push(say);
  }

  /** Resolves when the agent is there, has failed to load, or takes too long. Without a key, nothing is loaded. */
  load(): Promise<void> {
    const { key, script } = this.options;
    if (!key || !script) return Promise.resolve();
    if (!this.hasQuery) return this.fetch(key, script);

    // The agent reports the address, which now holds the tokens of a sign-in or the id of a mailed link.
    const stop = this.location.onUrlChange(() => {
      if (this.hasQuery) return;
      stop();
      void this.fetch(key, script);
    });
    return Promise.resolve();
  }

  private get hasQuery(): boolean {
    return this.location.path().includes('?');
  }

  private fetch(key: string, script: string): Promise<void> {
    return new Promise(done => {
      setTimeout(done, patience);
      const element = this.document.createElement('script');
      element.async = true;
      element.src = script.replace('{key}', encodeURIComponent(key));
      element.onerror = () => done();
      element.onload = () =>
        this.zone.runOutsideAngular(() =>
          interval(pause)
            .pipe(
              take(looks),
              filter(() => !!this.current),
              take(1),
            )
            .subscribe(() => {
              this.untold.splice(0).forEach(say => this.tell(say));
              done();
            }),
        );
      this.document.head.append(element);
    });
  }

  private get current(): Agent | undefined {
    return (this.document.defaultView as (Window & { pendo?: Agent }) | null)?.pendo;
  }
}

/** Loads the analytics agent before the app opens. */
@NgModule()
export class AnalyticsModule {
  static forRoot(options: AnalyticsOptions): ModuleWithProviders<AnalyticsModule> {
    return {
      ngModule: AnalyticsModule,
      providers: [{ provide: ANALYTICS_OPTIONS, useValue: options }, provideAppInitializer(() => inject(AnalyticsAgent).load())],
    };
  }
}
