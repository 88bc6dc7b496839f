import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChild,
  ViewContainerRef,
  type ComponentFactory,
  type DoCheck,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { pickBy } from 'es-toolkit';
import { renewals$ } from '~/util';
import { take, type Subscription } from 'rxjs';
import { DynamicComponentLoader, isNoBlock, MetaHelperService, shortId, type Block, type BlockOptions } from '../blocks';
import { CustomMethodsService, DataManagerService, DataSource, normalizeBindings } from '../data';
import { ConfigManagerService } from './config-manager.service';
import { EventManagerService } from './event-manager.service';
import { PageComponent } from './page.component';
import type { WidgetBaseComponent } from './widget-base.component';

/** Draws one block: loads the component of its type, and hands it its configuration and the services of its page. */
@Component({
  selector: 'quarl-block-outlet, pwix-widget-outlet',
  standalone: false,
  template: '<ng-container #place />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-preview-controller', '[attr.component-id]': 'componentId + ":" + id' },
})
export class WidgetOutletComponent implements OnInit, DoCheck, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly loader = inject(DynamicComponentLoader);
  private readonly meta = inject(MetaHelperService);
  private readonly dataManager = inject(DataManagerService);
  private readonly renderer = inject(PageComponent);

  @ViewChild('place', { read: ViewContainerRef, static: true }) private readonly place!: ViewContainerRef;
  private rule = '';
  private stopWatching?: () => void;
  /** The type to be shown; undefined while the block is hidden. */
  private wanted?: string;
  private loading?: Subscription;
  private failed = false;
  private _state?: unknown;
  private widget?: WidgetBaseComponent;
  private hidden = false;

  /** The id of the block; a generated one if the block is stored without. */
  id = '';

  @Input() itemConfig = {} as Block;

  @Output() readonly widgetRemove = new EventEmitter<void>();

  @Input()
  get config(): BlockOptions {
    return this.itemConfig.options;
  }
  set config(config: BlockOptions) {
    this.itemConfig.options = config;
    if (this.widget && config != null) this.widget.config = this.withoutGaps(config);
    this.applyRule();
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

  ngOnInit(): void {
    this.nameBlock();
    this.applyRule();
    this.refresh();
  }

  ngDoCheck(): void {
    // Removed here, not at once: the change that hides the block may come from the block itself, which is still handling it.
    if (this.hidden && this.place.length) this.place.clear();
  }

  ngOnDestroy(): void {
    this.stopWatching?.();
    this.loading?.unsubscribe();
  }

  /** Leaves out options that are null, as panels store them for emptied fields: the type's initial values apply then. */
  private withoutGaps(config: BlockOptions): BlockOptions {
    const given = pickBy(config, value => value !== null);
    if (Object.keys(given).length === Object.keys(config).length) return config;
    return { ...this.meta.getInitialConfig(this.componentId), ...given };
  }

  /** Hides the block as its rule says, now and whenever the page's data change. */
  private applyRule(): void {
    const rule = String(this.config?.['hideIf'] ?? '').trim();
    if (rule === this.rule) return;
    this.rule = rule;
    this.stopWatching?.();
    this.stopWatching = rule ? this.dataManager.watch(DataSource.CombinedModel, [rule], () => this.judge()) : undefined;
    this.judge();
  }

  private judge(): void {
    const hidden = this.rule !== '' && Boolean(this.evaluateRule());
    if (hidden === this.hidden) return;
    this.hidden = hidden;
    if (hidden) this.nameBlock();
    this.refresh();
    this.changeDetector.markForCheck();
  }

  private evaluateRule(): unknown {
    try {
      return this.dataManager.getDataRaw(this.rule, DataSource.CombinedModel, this.dataManager.combinedData$.value);
    } catch (error) {
      console.warn('Hide query failed to evaluate', error);
      return false;
    }
  }

  private nameBlock(): void {
    this.id = this.itemConfig.id || `${this.componentId}:${shortId()}`;
  }

  /** Loads the component of the type that is to be shown now. */
  private refresh(): void {
    const type = this.hidden ? undefined : this.componentId;
    if (type === this.wanted || this.failed) return;
    this.wanted = type;
    this.loading?.unsubscribe();
    if (type !== undefined) this.load(type);
  }

  private load(type: string, attempt = 1): void {
    this.loading = this.loader.getComponentFactory(`${type}-widget`).subscribe({
      next: factory => this.create(factory),
      error: (error: unknown) => {
        console.error(error);
        this.failed = isNoBlock(error);
        if (this.failed) return;
        const retry$ = renewals$(this.element, { error, attempt }).pipe(take(1));
        this.loading = retry$.subscribe(() => this.load(type, attempt + 1));
      },
    });
  }

  private create(factory: ComponentFactory<unknown>): void {
    this.place.clear();
    const component = this.place.createComponent(factory);
    const widget = component.instance as WidgetBaseComponent;
    component.onDestroy(() => {
      if (this.widget === widget) this.widget = undefined;
    });
    this.widget = widget;

    const { componentId: type, itemConfig } = this;
    const page = this.renderer.serving;
    const config: BlockOptions = { ...this.meta.getInitialConfig(type), ...itemConfig.options };
    if (widget.__databound) normalizeBindings(this.meta.getBlockConfig(type)?.bindings ?? [], config);
    widget._configManagerService = page.get(ConfigManagerService);
    widget.id = this.id;
    widget.type = type;
    this.config = config;
    // A block that is stored without slots gets a new record for them, which also stores the blocks that are added.
    if (widget.__slottable) widget.slotConfig = itemConfig.items ??= {};
    if (widget.__databound) widget._dataManagerService = page.get(DataManagerService);
    if (widget.__eventEmittable) widget._eventManagerService = page.get(EventManagerService);
    widget._customMethodsService = page.get(CustomMethodsService);
    if (this.state != null) widget.state = this.state;
    component.changeDetectorRef.detectChanges();
  }
}
