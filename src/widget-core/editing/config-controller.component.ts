/*
 * Loads a panel by its component id and creates it inside its own view, then keeps it joined to
 * the parent in both directions. Configurations go down by assignment to the panel instance, and
 * edits come up through a subscription that is renewed with the panel. A new id discards the old
 * panel, its subscription and a load still under way before the next load starts.
 */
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
  type ComponentFactory,
  type OnChanges,
  type OnDestroy,
  type SimpleChanges,
} from '@angular/core';
import { Subscription } from 'rxjs';
import { DynamicComponentLoader, MetaHelperService, type BlockOptions } from '../blocks';
import type { ConfiguratorBaseComponent } from '../renderer';

/** Shows the panel of a block type, which comes in a bundle of its own, and hands on what the designer changes in it. */
@Component({
  selector: 'quarl-config-controller, pwix-config-controller',
  template: `<div class="qrl-c-config-controller">
    <ng-container #place />
    @if (failed) {
      <p role="alert">The options of this block could not be loaded. Close this window and open it again to have another try.</p>
    }
  </div>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ConfigControllerComponent implements OnChanges, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly loader = inject(DynamicComponentLoader);
  private readonly meta = inject(MetaHelperService);

  @ViewChild('place', { read: ViewContainerRef, static: true }) private readonly place!: ViewContainerRef;
  private panel?: ConfiguratorBaseComponent;
  /**
   * An empty subscription is already closed, so the first reload or an early destroy can
   * unsubscribe without a check.
   */
  private loading = Subscription.EMPTY;
  private changes = Subscription.EMPTY;
  protected failed = false;

  @Input() config: BlockOptions = {};
  /** The block type followed by "-configurator". */
  @Input() componentId = '';
  @Input() componentType = '';

  @Output() readonly save = new EventEmitter<BlockOptions>();
  @Output() readonly configChanged = new EventEmitter<BlockOptions>();

  ngOnChanges({ componentId, config }: SimpleChanges): void {
    if (!this.componentId) return;
    // A reload hands over the current configuration once the panel exists, so a change that comes
    // during loading needs nothing here.
    if (componentId) this.reload();
    else if (config && this.panel) this.panel.config = this.config;
  }

  ngOnDestroy(): void {
    this.loading.unsubscribe();
    this.changes.unsubscribe();
  }

  _save(): void {
    this.save.emit(this.config);
  }

  private reload(): void {
    this.place.clear();
    this.panel = undefined;
    this.failed = false;
    this.changes.unsubscribe();
    // Without this, a bundle that arrives late would put its panel beside the newer one.
    this.loading.unsubscribe();
    this.loading = this.loader.getComponentFactory(this.componentId).subscribe({
      next: factory => this.create(factory),
      error: (error: unknown) => {
        console.error(error);
        this.failed = true;
        // The error comes outside a template event or input change, so this OnPush view would not
        // draw the message by itself.
        this.changeDetector.markForCheck();
      },
    });
  }

  private create(factory: ComponentFactory<unknown>): void {
    const component = this.place.createComponent(factory);
    const panel = component.instance as ConfiguratorBaseComponent;
    this.panel = panel;
    if (this.config) panel.config = this.config;
    const type = this.meta.getBlockConfig(this.componentType);
    // A panel that brings bindings of its own keeps them, and an unknown type adds none.
    if (type && panel.bindings.length === 0) panel.bindings = type.bindings ?? [];
    this.changes = panel.configChanged.subscribe(config => {
      this.configChanged.emit(config);
      this.changeDetector.detectChanges();
    });
    component.changeDetectorRef.detectChanges();
  }
}
