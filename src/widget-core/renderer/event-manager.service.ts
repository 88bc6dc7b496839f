import { EventEmitter, Injectable } from '@angular/core';
import type { MetaHelperService, SlotConfig } from '../blocks';
import type { Widget } from './widget-base.component';

/** An event that a block sends to the host of its page. */
export interface BlockEvent {
  id: string;
  type: string;
  instance: Widget;
  /** Type and event, such as "button:buttonClick". */
  eventType: string;
  /** The same with the block's id, such as "button:buttonClick:confirmDetails". */
  eventTypeUnique: string;
  payload: unknown;
}

/** Carries the events of a page's blocks. Only events that the block types in the page declare are known. */
@Injectable()
export class EventManagerService extends EventEmitter<BlockEvent> {
  private known = new Set<string>();
  private readonly lent = new Set<string>();

  constructor() {
    super();
  }

  loadEventsFromConfig(slotConfig: SlotConfig, meta: MetaHelperService): void {
    this.known = collectBlockEvents(slotConfig, meta, false);
  }

  /** Adds the events of blocks in a nested renderer, which are emitted here, too. */
  lendEvents(events: Set<string>): void {
    events.forEach(event => this.lent.add(event));
  }

  getEvents(): Set<string> {
    return this.known;
  }

  hasEvent(eventType: string): boolean {
    return this.known.has(eventType) || this.lent.has(eventType);
  }
}

/** The event types of all blocks in the slots, inner blocks first; with ids, one for each block. */
export function collectBlockEvents(
  slotConfig: SlotConfig,
  meta: MetaHelperService,
  withIds = true,
  events = new Set<string>(),
): Set<string> {
  // Stored pages can hold null in place of a block.
  for (const { id, type, items } of Object.values(slotConfig).flat().filter(Boolean)) {
    collectBlockEvents(items ?? {}, meta, withIds, events);
    for (const event of meta.getBlockEvents(type) ?? []) events.add(withIds ? `${type}:${event}:${id}` : `${type}:${event}`);
  }
  return events;
}
