import type { CdkDropList } from '@angular/cdk/drag-drop';
import { Injectable } from '@angular/core';
import { auditTime, BehaviorSubject, map } from 'rxjs';
import type { DropListRegistry } from '../renderer';

/** Connects the slots of all pages on the screen, so that blocks can move between them. Provide it as `QUARL_DRAG_DROP_REGISTRY`. */
@Injectable()
export class SharedDropLists implements DropListRegistry {
  private readonly lists$ = new BehaviorSubject<readonly CdkDropList[]>([]);

  readonly connectedDroplists$ = this.lists$.pipe(
    // Delayed, since slots register during change detection, when those drawn before can't take a new list any more.
    auditTime(0),
    // The first list under the pointer takes the block, so the innermost one comes first.
    map(lists => [...lists].sort((one, other) => depthOf(other) - depthOf(one))),
  );

  register(list: CdkDropList): void {
    this.lists$.next([...this.lists$.value, list]);
  }

  unregister(list: CdkDropList): void {
    this.lists$.next(this.lists$.value.filter(other => other !== list));
  }
}

function depthOf({ element }: CdkDropList): number {
  let depth = 0;
  for (let { parentElement } = element.nativeElement; parentElement; { parentElement } = parentElement) depth++;
  return depth;
}
