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
  private message = '';
  /** Nobody has asked for it since the navigation that is under way, or the last one, began. */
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
      // The new page may have begun to load something.
      .subscribe(() => this.isOfLastPage && this.hideUnlessHeld());
  }

  /** From the moment in which it is asked for, though the overlay takes a while to come. */
  get isUp(): boolean {
    return !!this.waiting || !!this.overlay;
  }

  /** One that is up, or on its way, stays as it is. */
  show(message = 'Loading...'): void {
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
      // Without a network its code may not come; what is under way goes on without it.
      const overlay = this.make(this.message).catch(() => undefined);
      this.overlay = overlay;
      // One that is not up yet can't be taken down: it would come up all the same.
      void overlay.then(made => (this.overlay === overlay ? made?.present() : made?.remove()));
    }, this.options.delay || 200);
  }

  /**
   * Shows the overlay until the last of all who hold it lets go, by the function that each of them gets.
   * A hold ends with the page on which it began, unless it is `acrossPages`.
   * Who lets go with `isFollowed` leaves the overlay up for the next one.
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

  /** Takes the overlay from all who hold it, and wins over a `show` whose overlay is still being made. */
  async hide(): Promise<void> {
    const overlay = this.overlay;
    clearTimeout(this.waiting);
    this.waiting = undefined;
    this.overlay = undefined;
    this.isOfLastPage = false;
    this.holders.clear();
    await (await overlay)?.dismiss();
  }

  private async make(message: string): Promise<HTMLIonLoadingElement> {
    const controller = await this.controller();
    return controller.create({
      spinner: 'crescent',
      showBackdrop: true,
      animated: true,
      duration: 90000,
      ...this.options.loaderOptions,
      message,
    });
  }
}

@NgModule()
export class LoaderModule {
  static forRoot(options: LoaderOptions): ModuleWithProviders<LoaderModule> {
    return { ngModule: LoaderModule, providers: [{ provide: LOADER_OPTIONS, useValue: options }] };
  }
}
