import { HttpClient } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  signal,
  viewChild,
  ViewEncapsulation,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { Actions, ofType } from '@ngrx/effects';
import {
  ConfigurationTypes,
  distinctByJson,
  LoaderService,
  MobilePlatformConfig,
  MpLoggerService,
  reloadContentPage,
  VariationsService,
} from '~/mobile-platform';
import { distinctUntilDeepChanged, filterDefinedValues, renewals$, withoutNulls } from '~/util';
import {
  type Block,
  type BlockEvent,
  DynamicComponentLoader,
  MEMBER_HTTP_CLIENT,
  QuarlManifestManagerService,
  retryExpressions,
} from '~/widget-core';
import {
  BehaviorSubject,
  catchError,
  combineLatest,
  debounceTime,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  map,
  merge,
  noop,
  of,
  share,
  startWith,
  Subject,
  Subscription,
  switchMap,
  take,
  tap,
  timer,
  type Observable,
} from 'rxjs';
import { PagePreparationService } from '../page-preparation.service';
import { awaitedLayout, QuarlConfigLoaderService } from '../quarl-config-loader.service';
import type { PageConfig } from './page-config';
import { PageDataService } from './page-data.service';

/** The errors of the last loads: of the page itself, and of the layout that it draws. */
interface Failures {
  page?: unknown;
  layout?: unknown;
}

/** Shows the page that the server configures for the feature in the address. */
@Component({
  selector: 'mp-content-page',
  standalone: false,
  templateUrl: './content-page.component.html',
  styleUrl: './content-page.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [PageDataService, { provide: MEMBER_HTTP_CLIENT, useFactory: () => inject(HttpClient) }],
})
export class ContentPageComponent implements OnInit, OnDestroy, ViewWillEnter {
  private readonly route = inject(ActivatedRoute);
  private readonly actions$ = inject(Actions);
  private readonly variations = inject(VariationsService);
  private readonly layouts = inject(QuarlConfigLoaderService);
  private readonly pageData = inject(PageDataService);
  private readonly blocks = inject(DynamicComponentLoader);
  private readonly navigation = inject(NavController);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly loader = inject(LoaderService);
  private readonly logger = inject(MpLoggerService).getInstance('ContentPageComponent');

  private readonly loading$ = new BehaviorSubject(true);
  private readonly failures$ = new BehaviorSubject<Failures>({});
  private readonly reload$ = new Subject<void>();
  private readonly content = viewChild(IonContent);
  private subscription?: Subscription;

  /** Grows with each opening, so that the page gets new blocks. */
  protected opening = 0;
  protected readonly pageConfig$ = new BehaviorSubject<PageConfig | undefined>(undefined);
  protected readonly quarlConfig$ = new BehaviorSubject<Block[] | undefined>(undefined);
  protected readonly data$ = new BehaviorSubject<unknown>(undefined);
  /** Debounced, so that a page which is there at once never shows a spinner. */
  private readonly isLoading$ = this.loading$.pipe(debounceTime(10), distinctUntilChanged());
  /** Without the list of widgets, no block can be drawn. The service that loads the list tries again. */
  protected readonly loadError$ = combineLatest([this.failures$, inject(QuarlManifestManagerService).failure$]).pipe(
    map(([{ page, layout }, widgets]) => page ?? layout ?? widgets),
    distinctUntilChanged(),
  );
  /** Whether there is nothing to show yet, not even an error. */
  protected readonly isWaiting$ = combineLatest([
    this.isLoading$,
    this.loadError$,
    this.data$,
    this.pageConfig$,
    this.quarlConfig$,
  ]).pipe(
    map(([isLoading, error, data, config, layout]) => {
      const isComplete = data !== undefined && (!config?.featureId || !!layout);
      return isLoading || !(error || isComplete);
    }),
    distinctUntilChanged(),
  );
  /** Whether this is the first page after a sign-in. While it waits, the picture behind the app stays visible. */
  protected readonly isLanding = signal(inject(PagePreparationService).isLanding);
  protected readonly addSafeArea$ = this.pageConfig$.pipe(map(config => config?.partialPage !== true));
  protected readonly defaultStyle = inject(MobilePlatformConfig).defaultPageStyle;

  ngOnInit(): void {
    const featureId$ = this.route.params.pipe(
      map(params => params['featureId'] as string | undefined),
      filter(Boolean),
    );
    this.subscription = combineLatest([featureId$, this.route.queryParams])
      .pipe(
        // Returning to a page emits equal parameters again.
        distinctUntilDeepChanged(),
        switchMap(([feature]) => this.follow(feature)),
      )
      .subscribe();
    if (this.isLanding()) this.subscription.add(this.land());
  }

  ngOnDestroy(): void {
    this.subscription?.unsubscribe();
  }

  ionViewWillEnter(): void {
    const { page, layout } = this.failures$.value;
    if (page ?? layout) this.reload$.next();
  }

  /** Only the back button of a card page matters here. All other events are for pages inside the app's own screens. */
  protected answer({ eventType }: BlockEvent): void {
    if (eventType === 'card-page:backAction') this.navigation.back();
  }

  protected errorMsg(error: unknown): string {
    return (error as { status?: number }).status === 404 ? 'Page not found' : 'Something went wrong';
  }

  /** Holds the loader of the sign-in until the page is there, for two seconds at most: then the member should see header and tabs. */
  private land(): Subscription {
    const letGo = this.loader.isUp ? this.loader.hold() : noop;
    return merge(this.isWaiting$.pipe(filter(isWaiting => !isWaiting)), timer(2000))
      .pipe(
        take(1),
        finalize(() => letGo()),
      )
      .subscribe(() => this.isLanding.set(false));
  }

  /** Starts anew for other parameters, which may stand for another person: nothing of the previous page may stay. */
  private follow(feature: string): Observable<unknown> {
    this.opening++;
    void this.content()?.scrollToTop();
    retryExpressions();
    this.loading$.next(true);
    this.failures$.next({});
    this.pageConfig$.next(undefined);
    this.quarlConfig$.next(undefined);
    this.data$.next(undefined);

    const asked$ = this.actions$.pipe(
      ofType(reloadContentPage),
      filter(({ pageId }) => !pageId || pageId === feature),
    );
    const retry$ = this.failures$.pipe(
      switchMap(({ page, layout }, attempt) => {
        const error = page ?? layout;
        return error ? renewals$(this.element, { error, attempt }) : EMPTY;
      }),
    );
    const reload$ = merge(this.reload$, asked$, retry$).pipe(
      tap(() => {
        this.variations.retry({ feature, type: ConfigurationTypes.Page });
        this.variations.retry({ feature: this.pageConfig$.value?.featureId ?? '', type: ConfigurationTypes.Quarl });
      }),
      share(),
    );
    return merge(this.loadPage(feature, reload$), this.loadLayout(reload$), this.loadData());
  }

  private loadPage(feature: string, reload$: Observable<unknown>): Observable<unknown> {
    return reload$.pipe(
      map(() => true),
      startWith(false),
      tap(needReload => this.logger.info('Page component: ', { feature, needReload })),
      switchMap(() => this.variations.configuration$<PageConfig>({ feature, type: ConfigurationTypes.Page })),
      tap(({ config, error }) => {
        if (config !== undefined) this.recover('page');
        else if (error) this.fail({ page: error });
      }),
      map(({ config }) => withoutNulls(config)),
      filterDefinedValues(),
      distinctByJson(),
      tap(config => this.pageConfig$.next(config)),
    );
  }

  private loadLayout(reload$: Observable<unknown>): Observable<unknown> {
    const persistently = <T>(ask: () => Observable<T>): Observable<T> =>
      defer(ask).pipe(
        catchError((error: unknown, again) => {
          this.fail({ layout: error });
          return reload$.pipe(
            take(1),
            switchMap(() => again),
          );
        }),
      );
    return this.pageConfig$.pipe(
      map(config => config?.featureId),
      distinctUntilChanged(),
      switchMap(feature => (feature ? persistently(() => this.layouts.getQuarlConfig(feature)) : of(undefined))),
      map(layout => (layout === awaitedLayout ? undefined : layout)),
      // Waits for the code of the blocks, since a spinner says more than an empty page.
      switchMap(layout =>
        layout?.length ? persistently(() => this.blocks.fetchBundles(layout).pipe(map(() => layout))) : of(layout),
      ),
      tap(layout => {
        this.recover('layout');
        this.quarlConfig$.next(layout);
      }),
    );
  }

  private loadData(): Observable<unknown> {
    return this.pageConfig$.pipe(
      filterDefinedValues(),
      switchMap(({ data }) => this.pageData.data$(data)),
      tap(data => {
        this.logger.debug('Page data:', data);
        this.loading$.next(false);
      }),
      distinctByJson(),
      tap(data => this.data$.next(data)),
    );
  }

  private fail(failure: Failures): void {
    this.failures$.next({ ...this.failures$.value, ...failure });
    this.loading$.next(false);
  }

  private recover(part: keyof Failures): void {
    if (this.failures$.value[part]) this.failures$.next({ ...this.failures$.value, [part]: undefined });
  }
}
