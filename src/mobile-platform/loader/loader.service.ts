import { inject, Injectable, InjectionToken, NgModule, type ModuleWithProviders } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import type { LoadingOptions } from '@ionic/core/components';
import { debounceTime, filter } from 'rxjs';
import { lateService } from '../late';

export interface LoaderOptions {
  /** Milliseconds before the overlay appears, so that a quick answer shows none; 200 unless set. */
  delay?: number;
  /** A duration of 0 leaves the overlay up until it is hidden. */
  loaderOptions?: LoadingOptions;
}

export const LOADER_OPTIONS = new InjectionToken<LoaderOptions>('loader_options', { providedIn: 'root', factory: () => ({}) });

interface Holder {
  acrossPages: boolean;
  isOfLastPage?: boolean;
}

/** The one overlay that covers the screen while a request runs. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  private readonly controller = lateService(() =>
    import('@ionic/angular/loading-controller').then(({ LoadingController }) => LoadingController),
  );
  private readonly options = inject(LOADER_OPTIONS);
  private waiting?: ReturnType<typeof setTimeout>;
  private overlay?: Promise<HTMLIonLoadingElement | undefined>;
  private message?: string;
  /** Whether the overlay was up when the last navigation began, and nobody has asked for it since. */
  private isOfLastPage = false;
  private readonly holders = new Set<Holder>();

  constructor() {
    const { events } = inject(Router);
    events.pipe(filter(event => event instanceof NavigationStart)).subscribe(() => {
      this.isOfLastPage = this.isUp;
      for (const holder of this.holders) holder.isOfLastPage = !holder.acrossPages;
    });
    events
      .pipe(
        filter(event => event instanceof NavigationEnd),
        debounceTime(100),
      )
      // Keeps the overlay if the new page has asked for it by then, since it loads something.
      .subscribe(() => this.isOfLastPage && this.hideUnlessHeld());
  }

  /** True from the moment in which the overlay is asked for, though it appears only after a delay. */
  get isUp(): boolean {
    return !!this.waiting || !!this.overlay;
  }

  /** Asks for the overlay. One that is up or on its way already stays as it is, with its message. */
  show(message?: string): void {
    this.isOfLastPage = false;
    if (this.isUp) return;
    this.message = message;
    this.present();
  }

  /** Brings the overlay up after the delay. `show` does it by itself. */
  present(): void {
    if (this.isUp) return;
    this.waiting = setTimeout(() => {
      this.waiting = undefined;
      // Without a network, the overlay's code may fail to load. The request goes on without an overlay.
      const overlay = this.make(this.message).catch(() => undefined);
      this.overlay = overlay;
      // `hide` can't dismiss an overlay that is not presented yet: if it was called meanwhile, the overlay is removed here.
      void overlay.then(made => (this.overlay === overlay ? made?.present() : made?.remove()));
    }, this.options.delay || 200);
  }

  /**
   * Shows the overlay until every caller has released its hold, by the function that it gets. The next navigation ends a hold,
   * too, unless it is `acrossPages`. Released with `isFollowed`, the overlay stays up for the next hold.
   */
  hold({ acrossPages = false } = {}): (isFollowed?: boolean) => void {
    const holder: Holder = { acrossPages };
    this.holders.add(holder);
    this.show();
    return isFollowed => {
      if (this.holders.delete(holder) && !isFollowed) this.hideUnlessHeld();
    };
  }

  hideUnlessHeld(): void {
    if ([...this.holders].every(({ isOfLastPage }) => isOfLastPage)) void this.hide();
  }

  /** Takes the overlay down, whoever holds it. An overlay that is still being made never appears. */
  async hide(): Promise<void> {
    const overlay = this.overlay;
    clearTimeout(this.waiting);
    this.waiting = undefined;
    this.overlay = undefined;
    this.isOfLastPage = false;
    this.holders.clear();
    await (await overlay)?.dismiss();
  }

  private async make(message?: string): Promise<HTMLIonLoadingElement> {
    const controller = await this.controller();
    return controller.create({
      spinner: 'crescent',
      showBackdrop: true,
      animated: true,
      message: 'Loading...',
      duration: 90000,
      ...this.options.loaderOptions,
      ...(message !== undefined && { message }),
    });
  }
}

@NgModule()
export class LoaderModule {
  static forRoot(options: LoaderOptions): ModuleWithProviders<LoaderModule> {
    return { ngModule: LoaderModule, providers: [{ provide: LOADER_OPTIONS, useValue: options }] };
  }
}
