import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChild,
  ViewContainerRef,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { BehaviorSubject, distinctUntilChanged, EMPTY, map, of, Subject, Subscription, switchMap } from 'rxjs';
import {
  DynamicComponentLoader,
  MetaHelperService,
  shortId,
  type Block,
  type BlockOptions,
  type DynamicComponentFactory,
} from '../blocks';
import { CustomMethodsService, DataManagerService, DataSource, normalizeBindings } from '../data';
import { ConfigManagerService } from './config-manager.service';
import { EventManagerService } from './event-manager.service';
import { PageComponent } from './page.component';
import type { WidgetBaseComponent } from './widget-base.component';

/** Draws one block: loads the component of its type, and hands it its configuration and the services of its page. */
@Component({
  selector: 'quarl-block-outlet, pwix-widget-outlet',
  standalone: false,
  template: '@if (!hidden) { <ng-container #place /> }',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-preview-controller', '[attr.component-id]': 'componentId + ":" + id' },
})
export class WidgetOutletComponent implements OnInit, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly loader = inject(DynamicComponentLoader);
  private readonly meta = inject(MetaHelperService);
  private readonly dataManager = inject(DataManagerService);
  private readonly renderer = inject(PageComponent);

  private readonly config$ = new BehaviorSubject<BlockOptions | undefined>(undefined);
  /** The type to show now; nothing while the block is hidden. */
  private readonly wanted$ = new Subject<string | undefined>();
  private readonly subscriptions = new Subscription();
  private _place?: ViewContainerRef;
  private _state?: unknown;
  private widget?: WidgetBaseComponent;
  protected hidden = false;

  /** The id that the block goes by; made up for a block without one. */
  id = '';

  @Input() itemConfig = {} as Block;

  @Output() readonly widgetRemove = new EventEmitter<void>();

  @Input()
  get config(): BlockOptions {
    return this.itemConfig.options;
  }
  set config(config: BlockOptions) {
    this.itemConfig.options = config;
    if (this.widget && config != null) this.widget.config = config;
    this.config$.next(config);
  }

  @Input()
  get componentId(): string {
    return this.itemConfig.type;
  }
  set componentId(type: string) {
    if (type === this.componentId) return;
    this.itemConfig.type = type;
    this.nameBlock();
    this.refresh();
  }

  @Input()
  get state(): unknown {
    return this._state;
  }
  set state(state: unknown) {
    this._state = state;
    if (this.widget && state != null) this.widget.state = state;
  }

  @ViewChild('place', { read: ViewContainerRef })
  protected set place(place: ViewContainerRef | undefined) {
    this._place = place;
    this.refresh();
  }

  ngOnInit(): void {
    this.nameBlock();
    this.config$.next(this.config);
    const hidden$ = this.config$.pipe(
      map(config => String(config?.['hideIf'] ?? '').trim()),
      distinctUntilChanged(),
      switchMap(rule => (rule ? this.hiddenBy(rule) : of(false))),
      distinctUntilChanged(),
    );
    const factory$ = this.wanted$.pipe(
      distinctUntilChanged(),
      switchMap(type => (type ? this.loader.getComponentFactory(`${type}-widget`) : EMPTY)),
    );
    this.subscriptions.add(factory$.subscribe({ next: factory => this.create(factory), error: error => console.error(error) }));
    this.subscriptions.add(hidden$.subscribe(hidden => this.hide(Boolean(hidden))));
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
  }

  private hiddenBy(rule: string) {
    return this.dataManager
      .watch(DataSource.CombinedModel, () => [rule])
      .pipe(
        map(data => {
          try {
            return this.dataManager.getDataRaw(rule, DataSource.CombinedModel, data);
          } catch (error) {
            console.warn('Hide query failed to evaluate', error);
            return false;
          }
        }),
      );
  }

  private hide(hidden: boolean): void {
    // The view takes the component away when it is drawn next: by then no change that the block itself made is under way.
    this.hidden = hidden;
    if (hidden) this.nameBlock();
    this.refresh();
    this.changeDetector.markForCheck();
  }

  private nameBlock(): void {
    this.id = this.itemConfig.id || `${this.componentId}:${shortId()}`;
  }

  private refresh(): void {
    this.wanted$.next(this.hidden || !this._place ? undefined : this.componentId);
  }

  private create(factory: DynamicComponentFactory): void {
    if (!this._place) return;
    this._place.clear();
    const component = factory.create(this._place);
    const widget = component.instance as WidgetBaseComponent;
    component.onDestroy(() => {
      if (this.widget === widget) this.widget = undefined;
    });
    this.widget = widget;

    const { componentId: type, itemConfig } = this;
    const page = this.renderer.serving;
    const config = { ...this.meta.getInitialConfig(type), ...itemConfig.options };
    widget._configManagerService = page.get(ConfigManagerService);
    widget.id = this.id;
    widget.type = type;
    this.config = config;
    if (widget.__databound) normalizeBindings(this.meta.getBlockConfig(type)?.bindings ?? [], config);
    // A block stored without slots gets a record of its own, in which new blocks find their place.
    if (widget.__slottable) widget.slotConfig = itemConfig.items ??= {};
    if (widget.__databound) widget._dataManagerService = page.get(DataManagerService);
    if (widget.__eventEmittable) widget._eventManagerService = page.get(EventManagerService);
    widget._customMethodsService = page.get(CustomMethodsService);
    if (this.state != null) widget.state = this.state;
    component.changeDetectorRef.detectChanges();
  }
}
