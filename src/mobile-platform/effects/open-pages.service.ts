import { Location } from '@angular/common';
import { inject, Injectable, type DestroyRef } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { watchVisit } from '~/util';
import { distinctUntilChanged, filter, map, startWith, takeWhile, type Observable } from 'rxjs';

/** A page that changes records. Others may lie over it, or it may be gone, when a change is answered. */
export interface OpenPage {
  /** Something has been sent and not refused: nothing else is until then, since the page closes after a success. */
  isSaving: boolean;
  /** Whether it is on screen, for as long as it is open. */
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
  /** The newest first: one that closes may still be there when its address is opened again. */
  private pages: Page[] = [];
  /** Any other page, until the member leaves it. */
  private visited?: Page;
  private sender?: OpenPage;

  /** For a page that may come back from behind others: call it when that is made. */
  open(page: DestroyRef, hasChanges = () => false): OpenPage {
    const path = this.location.path();
    // The mobile kit keeps one page for each address.
    const opened = this.watch(path, () => this.location.path() === path, hasChanges);
    this.pages.unshift(opened);
    page.onDestroy(() => (this.pages = this.pages.filter(other => other !== opened)));
    return opened;
  }

  /** The page from which a change is sent now. */
  get current(): OpenPage {
    return this.sender ?? this.shown ?? (this.visited = this.watch(this.location.path(), watchVisit(this.location)));
  }

  /** For a change that may be sent when the member has left the page. */
  sendFrom(page: OpenPage, send: () => void): void {
    this.sender = page;
    try {
      send();
    } finally {
      this.sender = undefined;
    }
  }

  /** Whether the member would lose something with the page at an address. */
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
