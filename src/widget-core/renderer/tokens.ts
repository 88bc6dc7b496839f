import type { CdkDropList } from '@angular/cdk/drag-drop';
import type { HttpClient } from '@angular/common/http';
import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';
import type { PageComponent } from './page.component';
import type { SlotComponent } from './slot.component';

/** The slot that draws a block; the first entry counts. */
export const QUARL_SLOT = new InjectionToken<SlotComponent[]>('QUARL_SLOT');

export const QUARL_RENDERER = new InjectionToken<PageComponent[]>('QUARL_RENDERER');

export interface QuarlConfigOptions {
  /** Whether a block's panel is created only when it is opened. */
  enableExperimentalBindings?: boolean;
}

export const QUARL_CONFIG_OPTIONS = new InjectionToken<QuarlConfigOptions>('QUARL_CONFIG_OPTIONS');

/** Keeps the lists in which the slots of a page in edit mode draw their blocks. */
export interface DropListRegistry {
  /** The lists between which blocks can be moved, inner ones first. */
  readonly connectedDroplists$: Observable<CdkDropList[]>;
  register(list: CdkDropList): void;
  unregister(list: CdkDropList): void;
}

/** Without this registry, blocks can only be moved within their slot. */
export const QUARL_DRAG_DROP_REGISTRY = new InjectionToken<DropListRegistry>('QUARL_DRAG_DROP_REGISTRY');

/** The app's own HTTP client, which leads to the login page when the session has ended. Provided only on pages for members. */
export const MEMBER_HTTP_CLIENT = new InjectionToken<HttpClient>('MEMBER_HTTP_CLIENT');
