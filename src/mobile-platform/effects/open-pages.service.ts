import { Location } from '@angular/common';
import { inject, Injectable, type DestroyRef } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { watchVisit } from '~/util';
import {
  combineLatest,
  delay,
  distinctUntilChanged,
  filter,
  identity,
  map,
  noop,
  of,
  startWith,
  switchMap,
  takeUntil,
  takeWhile,
  type Observable,
} from 'rxjs';
import { LoaderService } from '../loader/loader.service';
import { MaintenanceService } from '../maintenance/maintenance.service';
import { SessionActions } from '../session/session';

/**
 * How long a page waits after an outage before it loads again, in milliseconds. The loader of "Retry Connection" goes meanwhile,
 * and would take the page's own loader down with it.
 */
export const loaderGone = 300;

/** Releases the loader; with `isFollowed` it stays up for the next request. */
export type LetGo = (isFollowed?: boolean) => void;

/** A page from which records are changed. When a change is answered, the page may be covered by others or closed. */
export interface OpenPage {
  /** True from the sending of a change until it is refused. Nothing else is sent meanwhile, since the page closes after a success. */
  isSaving: boolean;
  /** Whether a new record waits for the end of an outage. It is not being sent meanwhile: what the form holds may outlive a reload. */
  isWaiting?: boolean;
  /** Whether an answer was lost: the member is asked to look whether the record is there, and so leaves the form. */
  isAnswerLost?: boolean;
  /** Emits whether the page is on screen, and completes when it is closed. */
  isShown$: Observable<boolean>;
  form?: ChangedForm;
}

/** What a form knows of the member's changes. Once they are stored, it is pristine again. */
interface ChangedForm {
  dirty: boolean;
  markAsPristine(): void;
}

interface Page extends OpenPage {
  path: string;
  isHere(): boolean;
}

/** Knows the pages from which records are changed, also those behind the one on screen. */
@Injectable({ providedIn: 'root' })
export class OpenPagesService {
  private readonly location = inject(Location);
  private readonly loader = inject(LoaderService);
  private readonly signedOut$ = inject(Actions).pipe(ofType(SessionActions.signedOut));
  private readonly navigated$ = inject(Router).events.pipe(filter(event => event instanceof NavigationEnd));
  /** The newest first: a page that is being closed may still be here when its address is opened again. */
  private pages: Page[] = [];
  /** The page on screen if it was not registered by `open`, until the member leaves it. */
  private visited?: Page;
  private sender?: OpenPage;
  /** Whether the back end is out of reach, and a while longer: "Retry Connection" has a loader of its own until then. */
  private readonly isOut$ = inject(MaintenanceService).isMaintenance$.pipe(
    switchMap((isOut, index) => of(isOut).pipe(isOut || !index ? identity : delay(loaderGone))),
  );

  /** Registers a page that others may cover for a while. To be called when the page is created. */
  open(page: DestroyRef, form?: ChangedForm): OpenPage {
    const path = this.location.path();
    // Ionic keeps one page for each address.
    const opened = this.watch(path, () => this.location.path() === path, form);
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

  /** Holds the loader whenever a page is on screen, but not during an outage, when it would cover the "Retry Connection" button. */
  cover(page: OpenPage): LetGo {
    let letGo: LetGo = noop;
    const isCovered$ = combineLatest([page.isShown$, this.isOut$]).pipe(
      map(([isShown, isOut]) => isShown && !isOut),
      takeUntil(this.signedOut$),
    );
    const covering = isCovered$.subscribe(isCovered => {
      letGo();
      letGo = isCovered ? this.loader.hold() : noop;
    });
    return isFollowed => {
      covering.unsubscribe();
      letGo(isFollowed);
    };
  }

  /** Whether the page at an address holds changes that the member would lose with it. */
  hasChanges(path: string): boolean {
    return this.pages.some(page => page.path === path && page.form?.dirty);
  }

  private get shown(): Page | undefined {
    return this.all.find(page => page.isHere());
  }

  private get all(): Page[] {
    return this.visited ? [...this.pages, this.visited] : this.pages;
  }

  private watch(path: string, isHere: () => boolean, form?: ChangedForm): Page {
    const page: Page = {
      path,
      isSaving: false,
      isHere,
      form,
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
