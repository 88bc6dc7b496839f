import type { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ElementRef, inject, type OnInit } from '@angular/core';
import { set, toPath } from 'es-toolkit/compat';
import { untilLoaded, WidgetBaseComponent, type Block, type SlotConfig } from 'trdx-ostrelos-ui-widget-core';
import { combineLatest, debounceTime, distinctUntilChanged, filter, map, of, switchMap, type Observable } from 'rxjs';
import { getTextStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';
import { PlatformApiService, type CompositeDefinition, type CompositeMapping } from './platform-api.service';

export type CompositeConfig = TextStyleConfig & {
  featureId?: string;
  /** The mappings of the composite, with this page's values. */
  mappings?: CompositeMapping[];
};

/** Draws a piece of page that is stored on the back end, with this page's own values in it. */
@Component({
  template: `@if (_content.length) {
    <div class="quarl-composite-widget" [style]="styles">
      <quarl-renderer [data]="model$ | async" [slotConfig]="_content" />
    </div>
  }`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompositeWidgetComponent extends WidgetBaseComponent<CompositeConfig> implements OnInit {
  override readonly __databound = true;

  private readonly api = inject(PlatformApiService);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly outer = inject(CompositeWidgetComponent, { skipSelf: true, optional: true });

  /** The data of the page around the block. */
  protected model$?: Observable<unknown>;
  _content: Block[] = [];

  get styles(): StyleMap {
    return getTextStyles(this.config);
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.model$ = this._dataManagerService?.data$;
    const definition$ = this.config$.pipe(
      map(({ featureId }) => featureId),
      filter(Boolean),
      distinctUntilChanged(),
      // Waits for a pause, since a designer may be typing the id.
      debounceTime(300),
      switchMap(featureId => this.load(featureId)),
    );
    const mappings$ = this.config$.pipe(
      map(({ mappings }) => mappings),
      filter(mappings => mappings != null),
    );
    const content$ = combineLatest([definition$, mappings$]).pipe(
      map(([definition, mappings]) => this._getConfig(definition, mappings)),
    );
    this.subscriptions.add(
      content$.subscribe(content => {
        this._content = content;
        this.redraw();
      }),
    );
  }

  _getConfig({ blocks }: CompositeDefinition, mappings: CompositeMapping[]): Block[] {
    try {
      // Parsed anew for each page, so that the values of one don't stay for the next.
      return this._patchBlocks((JSON.parse(blocks || '[]') as Block[] | null) ?? [], mappings);
    } catch (error) {
      console.error('Composite config error', error);
      return [];
    }
  }

  _patchBlocks(blocks: Block[], mappings: CompositeMapping[]): Block[] {
    // Stored pages can hold null in place of a block.
    for (const block of blocks.filter(Boolean)) {
      for (const { path, value } of mappings.filter(({ blockId }) => blockId === block.id)) {
        if (!toPath(path).some(name => unsafe.has(name))) set(block, path, value);
      }
      const inner = [block.items, block.options?.['items'] as SlotConfig | undefined];
      for (const slots of inner) Object.values(slots ?? {}).forEach(slot => this._patchBlocks(slot ?? [], mappings));
      // Makes the ids unique, since the page may show the same composite twice. A block without an id gets one when it is drawn.
      if ('id' in block) block.id = `${this.id}-${block.id}`;
    }
    return blocks;
  }

  /** Whether this composite, or one around it, is the given one. A composite inside itself would never stop growing. */
  private isPartOf(featureId: string): boolean {
    return this.config.featureId === featureId || !!this.outer?.isPartOf(featureId);
  }

  private load(featureId: string): Observable<CompositeDefinition> {
    if (this.outer?.isPartOf(featureId)) return of({ mappings: [], blocks: '[]' });
    const report = (error: unknown): void => {
      if ((error as HttpErrorResponse).status !== 404) console.error('Composite', error);
    };
    return this.api.getQuarlComposite(featureId, untilLoaded(this.element, report));
  }
}

/** Names that lead out of a block to the prototype that all objects share. */
const unsafe = new Set(['__proto__', 'constructor', 'prototype']);
