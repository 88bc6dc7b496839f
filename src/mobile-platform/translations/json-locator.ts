type Container = Record<string, unknown>;

interface Place {
  container: Container;
  key: string;
}

const attributeTest = /\[\s*([\w-]+)\s*=\s*([\w-]+)\s*\]/;

function isContainer(value: unknown): value is Container {
  return typeof value === 'object' && value !== null;
}

/** The first record, depth first, whose member `name` is the text `value`. */
function findRecord(within: unknown, name: string, value: string): Container | undefined {
  if (!isContainer(within)) return undefined;
  if (!Array.isArray(within) && within[name] === value) return within;
  for (const member of Object.values(within)) {
    const found = findRecord(member, name, value);
    if (found) return found;
  }
  return undefined;
}

/**
 * The member that a locator names: property names joined by dots, where "[id=hero]" finds the record with that id at any depth.
 * Only a member that holds something counts.
 */
function locate(json: unknown, locator: string): Place | undefined {
  let reference = json;
  let place: Place | undefined;
  for (const segment of locator.split('.')) {
    const [, name, value] = attributeTest.exec(segment) ?? [];
    if (name) {
      const container = findRecord(reference, name, value);
      if (!container) return undefined;
      reference = container;
      place = { container, key: name };
    } else {
      if (!isContainer(reference) || !Object.hasOwn(reference, segment) || !reference[segment]) return undefined;
      place = { container: reference, key: segment };
      reference = reference[segment];
    }
  }
  return place;
}

/** The ways in which the key of a translation names the place of its text. */
export enum TranslationScheme {
  jsonLookup = 'json-lookup',
  /** Has no effect yet. */
  jsonPath = 'json-path',
}

/** Changes a JSON document in place. */
export class JsonLocator {
  constructor(public context?: unknown) {}

  /** Sets the member that a locator names; false when there is none. */
  replace(locator: string, value: unknown): boolean {
    const place = locate(this.context, locator);
    if (place) place.container[place.key] = value;
    return !!place;
  }
}
