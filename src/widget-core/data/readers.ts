import type { Path } from './reads';

/** Called when what it reads may have changed. */
interface Reader {
  /** Readers are called in the order in which they were added. */
  readonly order: number;
  notify(): void;
}

interface Place {
  readers: Set<Reader>;
  inner: Map<string, Place>;
}

/** Finds the readers of a changed place without asking all of them, however many blocks a page has. */
export class Readers {
  private readonly root = newPlace();
  private count = 0;

  /** Calls `notify` when something at one of the paths may have changed. The function that it gives ends this. */
  add(paths: readonly Path[], notify: () => void): () => void {
    const reader = { order: this.count++, notify };
    const places = paths.map(path => this.placeAt(path));
    places.forEach(place => place.readers.add(reader));
    return () => {
      places.forEach(place => place.readers.delete(reader));
      // A reader that is removed while others are being notified must not be called any more.
      reader.notify = () => {};
    };
  }

  notify(changed: readonly Path[]): void {
    const concerned = new Set<Reader>();
    for (const path of changed) this.collect(path, concerned);
    for (const reader of [...concerned].sort((one, other) => one.order - other.order)) reader.notify();
  }

  private placeAt(path: Path): Place {
    let place = this.root;
    for (const name of names(path)) {
      let next = place.inner.get(name);
      if (!next) place.inner.set(name, (next = newPlace()));
      place = next;
    }
    return place;
  }

  /** Collects the readers of everything around the changed place, and of everything inside it. */
  private collect(path: Path, concerned: Set<Reader>): void {
    let place: Place | undefined = this.root;
    for (const name of names(path)) {
      place.readers.forEach(reader => concerned.add(reader));
      place = place.inner.get(name);
      if (!place) return;
    }
    collectAll(place, concerned);
  }
}

function collectAll(place: Place, concerned: Set<Reader>): void {
  place.readers.forEach(reader => concerned.add(reader));
  place.inner.forEach(inner => collectAll(inner, concerned));
}

/** Leaves out positions in lists: an expression reads `items.name` of every item, while a write names one. */
function names(path: Path): Path {
  return path.filter(name => !/^\d+$/.test(name));
}

function newPlace(): Place {
  return { readers: new Set(), inner: new Map() };
}
