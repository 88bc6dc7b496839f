/*
 * Takes blocks, data and methods from the host, hands them to services provided for this renderer,
 * and reports what the blocks do. Data, form state and block events leave directly through the
 * services' streams, whereas configuration changes pass through `reportConfig`, which also works
 * out anew which events are known. The services must be injected before the outputs, since these
 * are built from their streams.
 */
import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  forwardRef,
  inject,
  Input,
  Output,
  type ProviderToken,
} from '@angular/core';
import { debounceTime, skip } from 'rxjs';
import { MetaHelperService, type Block, type SlotConfig } from '../blocks';
import {
  CustomMethodsService,
  DataManagerService,
  ExternalManagerService,
  type CustomMethod,
  type DataTransform,
  type ExternalDataSource,
} from '../data';
import { ConfigManagerService } from './config-manager.service';
import { EventManagerService } from './event-manager.service';
import { QUARL_RENDERER } from './tokens';
import { WidgetBaseComponent } from './widget-base.component';

/** How long the page waits for further changes before it reports them, in milliseconds: one frame. */
const burst = 16;

/** Draws a tree of blocks. Each renderer has data, form state and events of its own, unless it uses its parent's. */
@Component({
  selector: 'quarl-renderer, pwix-page',
  standalone: false,
  template: '<quarl-slot name="page" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    ConfigManagerService,
    DataManagerService,
    CustomMethodsService,
    EventManagerService,
    ExternalManagerService,
    { provide: QUARL_RENDERER, useExisting: forwardRef(() => PageComponent), multi: true },
  ],
})
export class PageComponent extends WidgetBaseComponent {
  override readonly __slottable = true;

  private readonly meta = inject(MetaHelperService);
  private readonly dataManager = inject(DataManagerService);
  private readonly customMethodsService = inject(CustomMethodsService);
  private readonly events = inject(EventManagerService);
  private readonly external = inject(ExternalManagerService);
  override readonly _configManagerService = inject(ConfigManagerService);

  /**
   * Holds this renderer's own instances even when `useParent` is set; for those that the blocks
   * work on, ask `serving.get`.
   */
  private readonly services = new Map<ProviderToken<unknown>, unknown>([
    [ConfigManagerService, this._configManagerService],
    [DataManagerService, this.dataManager],
    [CustomMethodsService, this.customMethodsService],
    [EventManagerService, this.events],
    [ExternalManagerService, this.external],
  ]);
  private registered?: Set<string>;

  /**
   * Without `skipSelf` the search would begin at this component's own node and meet the renderer
   * that is just being created. Null for the outermost one.
   */
  readonly parentRenderer = inject(PageComponent, { skipSelf: true, optional: true });

  /** Lets the blocks work on the data of the renderer around this one. */
  @Input() useParent = false;

  @Output() readonly writeDataChange = this.dataManager.writeData$.pipe(debounceTime(burst));
  @Output() readonly formStateChange = this.dataManager.formState$.pipe(skip(1));
  @Output() readonly configChange = new EventEmitter<SlotConfig>();
  @Output() readonly registeredEvents = new EventEmitter<Set<string>>();
  @Output() readonly blockEvent = this.events.asObservable();

  @Input()
  override get slotConfig(): SlotConfig {
    return super.slotConfig;
  }
  /**
   * Null leaves the blocks as they are, while an empty list empties the page. A bare list becomes
   * the content of the slot that the template draws: `[a, b]` turns into `{ page: [a, b] }`.
   */
  override set slotConfig(config: SlotConfig | Block[] | null | undefined) {
    if (config == null) return;
    super.slotConfig = 'page' in config && config['page'] ? config : { page: config as Block[] };
  }

  @Input()
  override get data(): Record<string, unknown> {
    return this.dataManager.data as Record<string, unknown>;
  }
  override set data(data: unknown) {
    // Compared by identity: an object that was changed in place and is set again has no effect, so
    // hosts have to pass a new one.
    if (data === this.dataManager.data) return;
    this.dataManager.data = data;
    this.redraw();
  }

  @Input()
  get externalDataSources(): Record<string, ExternalDataSource> | null | undefined {
    return this.external.sources;
  }
  set externalDataSources(sources: Record<string, ExternalDataSource> | null | undefined) {
    this.external.sources = sources;
  }

  @Input()
  get transforms(): DataTransform[] {
    return this.dataManager.transforms;
  }
  set transforms(transforms: DataTransform[]) {
    if (transforms === this.dataManager.transforms) return;
    this.dataManager.transforms = transforms;
    this.redraw();
  }

  @Input()
  get customMethods(): Record<string, CustomMethod> {
    return this.customMethodsService.customMethods;
  }
  set customMethods(methods: Record<string, CustomMethod>) {
    if (methods !== this.customMethods) this.customMethodsService.customMethods = methods;
  }

  /** The renderer whose data and events the blocks in here use. */
  get serving(): PageComponent {
    // Climbs as long as `useParent` is set and there is a parent. With A around B around C, where
    // B and C use their parents, C gets A.
    return this.useParent && this.parentRenderer ? this.parentRenderer.serving : this;
  }

  /** Whether somebody stores changes of this page. Pages that blocks draw inside themselves are edited in the block's panel instead. */
  get isEditable(): boolean {
    return !this.parentRenderer || this.configChange.observed;
  }

  constructor() {
    super();
    const changes$ = this._configManagerService.configEvent$.pipe(debounceTime(burst));
    this.subscriptions.add(changes$.subscribe(() => this.reportConfig()));
  }

  get<T, D = undefined>(token: ProviderToken<T>, fallback?: D): T | D {
    return (this.services.get(token) ?? fallback) as T | D;
  }

  getRegisteredEvents(): Set<string> | undefined {
    return this.registered;
  }

  resetDatabindings(): void {
    this._configManagerService.reset();
  }

  private reportConfig(): void {
    this.configChange.emit(this.slotConfig);
    // Fills a new set each time, so sets handed out earlier stay as they were. Has to run before
    // `getEvents`, which would otherwise return the events of the previous configuration.
    this.events.loadEventsFromConfig(this.slotConfig, this.meta);
    this.registered = this.events.getEvents();
    this.registeredEvents.emit(this.registered);
    // The serving renderer keeps lent events apart: it accepts them, but doesn't list them among
    // its registered events.
    if (this.serving !== this) this.serving.events.lendEvents(this.registered);
  }
}
