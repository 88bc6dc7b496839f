/*
 * Keeps the list of mappings in step with the feature id. A changed id starts a load, and the
 * result is emitted as a new config, with the texts typed earlier filled in by slug.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { catchError, last, map, of } from 'rxjs';
import type { ConditionConfig } from '../shared/editors/condition.component';
import { PlatformApiService } from './platform-api.service';
import type { CompositeConfig } from './widget.component';

@Component({
  selector: 'ostrel-composite-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompositeConfiguratorComponent extends ConfiguratorBaseComponent<CompositeConfig & ConditionConfig> {
  private readonly api = inject(PlatformApiService);
  /**
   * The texts typed so far, by slug. A typing mistake in the feature's id empties the list, but must not cost the designer these
   * texts.
   */
  private readonly typed = new Map<string, unknown>();

  featureIdChanged(): void {
    this._changed();
    // An empty id loads nothing, so the present mappings stay.
    if (this.config.featureId) this.loadMappings(this.config.featureId);
  }

  loadMappings(featureId: string): void {
    // The service may emit a stored copy before the back end's answer, and `last` waits for the
    // final one. A failed load gives an empty list.
    const mappings$ = this.api.getQuarlComposite(featureId).pipe(
      last(),
      map(({ mappings }) => [...mappings]),
      catchError(() => of([])),
    );
    mappings$.subscribe(mappings => {
      // Drops a late answer, such as that for 'tips' when the id is already 'tipsy'.
      if (featureId !== this.config.featureId) return;
      // Must come before the emit, which replaces the list that holds these texts.
      for (const { slug, value } of this.config.mappings ?? []) this.typed.set(slug, value);
      const filled = mappings.map(mapping => ({ ...mapping, value: this.typed.get(mapping.slug) || '' }));
      this.configChanged.emit({ ...this.config, mappings: filled });
    });
  }
}
