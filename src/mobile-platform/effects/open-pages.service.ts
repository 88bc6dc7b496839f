import { Location } from '@angular/common';
import { inject, Injectable, type DestroyRef } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { watchVisit } from '~/util';
import { distinctUntilChanged, filter, map, startWith, takeWhile, type Observable } from 'rxjs';

/** A page from which records are changed. When a change is answered, the page may be covered by others or closed. */
export interface OpenPage {
  /** True from the sending of a change until it is refused. Nothing else is sent meanwhile, since the page closes after a success. */
  isSaving: boolean;
  /** Emits whether the page is on screen, and completes when it is closed. */
  isShown$: Observable<boolean>;
}

interface Page extends OpenPage {
  path: string;
  isHere(): boolean;
  hasChanges(): boolean;
}

/** Knows the pages from which records are changed, also those behind the one on screen. */
@Injectable({ providedIn: 'root' })
export class OpenPagesService {
  private readonly location = inject(Location);
  private readonly navigated$ = inject(Router).events.pipe(filter(event => event instanceof NavigationEnd));
  /** The newest first: a page that is being closed may still be here when its address is opened again. */
  private pages: Page[] = [];
  /** The page on screen if it was not registered by `open`, until the member leaves it. */
  private visited?: Page;
  private sender?: OpenPage;

  /** Registers a page that others may cover for a while. To be called when the page is created. */
  open(page: DestroyRef, hasChanges = () => false): OpenPage {
    const path = this.location.path();
    // Ionic keeps one page for each address.
    const opened = this.watch(path, () => this.location.path() === path, hasChanges);
    this.pages.unshift(opened);
    page.onDestroy(() => (this.pages = this.pages.filter(other => other !== opened)));
    return opened;
  }

  /** The page from which a change is sent now. */
  get current(): OpenPage {
    return this.sender ?? this.shown ?? (this.visited = this.watch(this.location.path(), watchVisit(this.location)));
  }

  /** Calls `send`, whose change belongs to this page even if the member has left it. */
  sendFrom(page: OpenPage, send: () => void): void {
    this.sender = page;
    try {
      send();
    } finally {
      this.sender = undefined;
    }
  }

  /** Whether the page at an address holds changes that the member would lose with it. */
  hasChanges(path: string): boolean {
    return this.pages.some(page => page.path === path && page.hasChanges());
  }

  private get shown(): Page | undefined {
    return this.all.find(page => page.isHere());
  }

  private get all(): Page[] {
    return this.visited ? [...this.pages, this.visited] : this.pages;
  }

  private watch(path: string, isHere: () => boolean, hasChanges = () => false): Page {
    const page: Page = {
      path,
      isSaving: false,
      isHere,
      hasChanges,
      isShown$: this.navigated$.pipe(
        startWith(undefined),
        takeWhile(() => this.all.includes(page)),
        map(() => this.shown === page),
        distinctUntilChanged(),
      ),
    };
    return page;
  }
}
