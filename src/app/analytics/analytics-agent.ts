import {
  DOCUMENT,
  inject,
  Injectable,
  InjectionToken,
  NgModule,
  type ModuleWithProviders,
  provideAppInitializer,
} from '@angular/core';

export interface Identity {
  visitor: object;
  account: object;
}

/** The analytics service's own script, once it has put itself into the page. */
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

/** A member waits no longer than this for a service that they have no use for. */
const patience = 3000;

@Injectable({ providedIn: 'root' })
export class AnalyticsAgent {
  private readonly document = inject(DOCUMENT);
  private readonly options = inject(ANALYTICS_OPTIONS);

  get current(): Agent | undefined {
    return (this.document.defaultView as (Window & { pendo?: Agent }) | null)?.pendo;
  }

  /** Ends when the agent is there, has failed to load, or takes too long. Without a key nothing is asked for. */
  load(): Promise<void> {
    const { key, script } = this.options;
    if (!key || !script) return Promise.resolve();

    return new Promise(done => {
      let look: ReturnType<typeof setInterval> | undefined;
      const end = (): void => {
        clearInterval(look);
        clearTimeout(limit);
        done();
      };
      const limit = setTimeout(end, patience);
      const element = this.document.createElement('script');
      element.async = true;
      element.src = script.replace('{key}', encodeURIComponent(key));
      element.onerror = end;
      element.onload = () => {
        look = setInterval(() => this.current && end(), 100);
      };
      this.document.head.append(element);
    });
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
