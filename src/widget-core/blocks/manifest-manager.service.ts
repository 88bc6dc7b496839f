import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, filter, map, ReplaySubject, type Observable } from 'rxjs';
import { blockTypeOf, isConfigurator, type WidgetManifest } from './manifest';
import { MetaHelperService } from './meta-helper.service';
import { DYNAMIC_COMPONENT_MANIFESTS } from './tokens';

/** The widgets and configurators that pages may use. A lookup waits until the list is complete. */
@Injectable()
export class QuarlManifestManagerService {
  private readonly meta = inject(MetaHelperService);
  private readonly byId = new Map<string, WidgetManifest>();
  private manifests: WidgetManifest[] = [];
  private blockTypes: string[] = [];

  private readonly _manifests$ = new ReplaySubject<WidgetManifest[]>(1);
  private readonly _ready$ = new BehaviorSubject(false);
  private readonly _blockTypes$ = new ReplaySubject<string[]>();
  private readonly _failure$ = new BehaviorSubject<unknown>(undefined);

  readonly manifests$ = this._manifests$.asObservable();
  readonly ready$ = this._ready$.asObservable();
  readonly blockTypes$ = this._blockTypes$.asObservable();
  /** Why the list is not complete yet, after an attempt to load it; nothing once it is. */
  readonly failure$ = this._failure$.asObservable();

  constructor() {
    const known = inject(DYNAMIC_COMPONENT_MANIFESTS, { optional: true });
    if (!known) return;
    known.flat().forEach(manifest => this.registerManifest(manifest));
    this.doneLoading();
  }

  registerManifest(manifest: WidgetManifest): void {
    const { componentId } = manifest;
    this.byId.set(componentId, manifest);
    this.manifests = [...this.manifests, manifest];
    if (!isConfigurator(componentId)) {
      this.blockTypes = [...this.blockTypes, blockTypeOf(componentId)];
      this._blockTypes$.next(this.blockTypes);
    }
    this.meta.addBlock(manifest);
    this._manifests$.next(this.manifests);
  }

  getManifestByComponentId(componentId: string): Observable<WidgetManifest | undefined> {
    return this.ready$.pipe(
      filter(Boolean),
      map(() => this.byId.get(componentId)),
    );
  }

  doneLoading(): void {
    this._failure$.next(undefined);
    this._ready$.next(true);
  }

  failLoading(error: unknown): void {
    this._failure$.next(error);
  }
}
