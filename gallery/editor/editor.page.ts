import { HttpClient } from '@angular/common/http';
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, type OnDestroy } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { bundleAddress } from '../../src/app/widget-loading/bundle-address';
import { DynamicLoaderService } from '../../src/app/widget-loading/dynamic-loader.service';
import { SHARED_WIDGET_MODULES } from '../../src/app/widget-loading/shared-modules';
import { environment } from '~/environments';
import type { WidgetManifestEntry } from '~/page-builder';
import { QuarlConfigService, QuarlManifestManagerService, QuarlModule, type Block, type SlotConfig } from '~/widget-core';
import { BlockPickerComponent } from '../../src/widget-core/editing';

const member = 'member@acme.example';

/** The page builder: a page of the local back end, the blocks to put into it, and what there would be to store. */
@Component({
  imports: [BlockPickerComponent, QuarlModule],
  templateUrl: './editor.page.html',
  styleUrl: './editor.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(window:beforeunload)': 'editing && $event.preventDefault()' },
})
export class EditorPage implements OnDestroy {
  private readonly http = inject(HttpClient);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly loader = inject(DynamicLoaderService);
  private readonly manifests = inject(QuarlManifestManagerService);
  private readonly builder = inject(QuarlConfigService);

  protected features: string[] = [];
  private feature = '';
  protected layout?: Block[];
  protected stored = '';
  /** The data that pages of the local back end are bound to. */
  protected data: Record<string, unknown> = {};
  protected message = 'Loading …';

  constructor() {
    this.editing = true;
    this.start().catch((error: unknown) => {
      console.error(error);
      this.message = 'The local back end does not answer. `npm run gallery` starts it.';
      this.changes.markForCheck();
    });
  }

  get editing(): boolean {
    return this.builder.editMode;
  }
  set editing(editing: boolean) {
    this.builder.editMode = editing;
  }

  ngOnDestroy(): void {
    this.editing = false;
  }

  protected async open(feature: string): Promise<void> {
    this.feature = feature;
    this.layout = undefined;
    const path = `configurations/my/${feature}/quarl`;
    const { config } = feature ? await this.ask<{ config: Block[] | string }>(path) : { config: [] };
    // Another page may have been chosen meanwhile.
    if (feature !== this.feature) return;
    this.layout = typeof config === 'string' ? (JSON.parse(config) as Block[]) : config;
    this.changes.markForCheck();
  }

  protected show({ page }: SlotConfig): void {
    this.stored = JSON.stringify(page, null, 2);
  }

  private async start(): Promise<void> {
    const { authToken } = await this.ask<{ authToken: string }>(`osso/dev/login/${member}?useOsso=0&doRedirect=0`);
    // Blocks read the session token from here when they load a member's data.
    localStorage.setItem('auth_token', authToken);
    const session = {
      jwtPath: 'auth_token',
      client: 'app',
      api: environment.API,
      appId: environment.appId,
      variation: 'US:ACME',
    };
    for (const [key, value] of Object.entries(session)) sessionStorage.setItem(key, value);

    await this.loader.register(SHARED_WIDGET_MODULES);
    for (const { componentId, url, blockConfig } of await this.ask<WidgetManifestEntry[]>('widget/manifest?type=widget')) {
      const loadChildren = () => DynamicLoaderService.loadModule({ url: bundleAddress(url) });
      this.manifests.registerManifest({ componentId, path: componentId, loadChildren, blockConfig });
    }
    this.manifests.doneLoading();
    this.features = await firstValueFrom(this.http.get<string[]>('/local/pages'));
    this.data = { greeting: 'Good morning', me: { firstName: 'Ada' } };
    await this.open('');
  }

  private ask<T>(path: string): Promise<T> {
    return firstValueFrom(this.http.get<T>(`${environment.API}/${path}`));
  }
}
