import { TimestampCollector } from './timestamp-collector';

/** A value behind a function: a call without an argument reads it, a call with one writes it. */
const property =
  <T>(value: T) =>
  (next?: T): T =>
    (value = next ?? value);

/** One thing that somebody did in a field. */
export class UIEvent {
  static readonly Unknown = 0;
  static readonly KeyDown = 1;
  static readonly Submit = 2;
  static readonly Focus = 3;
  static readonly Blur = 4;
  static readonly Paste = 5;

  /** The field's place in the list, from 1. */
  readonly index;
  /** Milliseconds since the recording began. */
  readonly offset;
  readonly type;

  constructor(index: number, offset: number, type: number) {
    this.index = property(index);
    this.offset = property(offset);
    this.type = property(type);
  }

  serialize(): string {
    return `${this.index()},${this.type()},0`;
  }

  toString(): string {
    return `UIEvent: [index: ${this.index()}, type: ${this.type()}, offset: ${this.offset()}]`;
  }
}

/** One field. Of what stands in it, only the length is kept. */
export class InteractionElement {
  readonly id;
  readonly index = property(0);
  readonly length;
  readonly type;
  private events = 0;

  constructor(id: string, type: string, length: number) {
    this.id = property(id);
    this.type = property(type);
    this.length = property(length);
  }

  incrementEventCount(): void {
    this.events++;
  }

  eventCount(): number {
    return this.events;
  }

  serialize(): string {
    return `${this.index()},${this.index()},${this.type()},${this.length()}`;
  }

  toString(): string {
    return `InteractionElement: [id: ${this.id()}, index: ${this.index()}, length: ${this.length()}, type: ${this.type()}]`;
  }
}

/** The fields in the order in which they were first seen, each under its id. */
export class UIElementList {
  private readonly byId = new Map<string, InteractionElement>();

  get = (id: string) => this.byId.get(id);
  getByIndex = (index: number) => this.all()[index - 1] as InteractionElement | undefined;
  containsKey = (id: string) => this.byId.has(id);
  indexByKey = (id: string) => this.byId.get(id)?.index();
  size = () => this.byId.size;
  all = () => [...this.byId.values()];

  put(element: InteractionElement): void {
    if (this.containsKey(element.id())) return;
    this.byId.set(element.id(), element);
    element.index(this.size());
  }

  toString(): string {
    const table = (key: 'id' | 'index'): string =>
      this.all()
        .map(element => `${element[key]()}=${element}`)
        .join(', ');
    return `[size: ${this.size()}, names: [${table('id')}], indexes: [${table('index')}]]`;
  }
}

export class RecordedData {
  readonly elements = new UIElementList();
  readonly events: UIEvent[] = [];
  readonly collection_status = 0;

  toString(): string {
    return `RecordedData: {elements: ${this.elements}, events: ${this.events.join(',')}}`;
  }
}

const eventTypes: Record<string, number> = {
  keydown: UIEvent.KeyDown,
  submit: UIEvent.Submit,
  paste: UIEvent.Paste,
  focus: UIEvent.Focus,
  focusin: UIEvent.Focus,
  blur: UIEvent.Blur,
  focusout: UIEvent.Blur,
};

/** Time stamps of events count from 1970 or from the page's beginning, and in some browsers in thousandths of a millisecond. */
const inMillis = (stamp: number): number => Math.round(new Date(stamp).getFullYear() - 1900 > 2100 ? stamp / 1000 : stamp);

const isTracked = (target: EventTarget | null): target is HTMLInputElement =>
  target instanceof HTMLInputElement && ['text', 'checkbox'].includes(target.getAttribute('type') ?? '');

/** Records in which order people fill in the page's text fields and boxes. Risk engines tell people from machines by it. */
class EventRecorder {
  private config = { output_size_limit: 1024, collection_mode: 'partial' };
  private data = new RecordedData();
  private startTime = 0;
  private isTruncated = false;

  private readonly record = (event: Event): void => this.add(event.target, this.getEventType(event), event.timeStamp);

  private readonly recordKey = (event: KeyboardEvent): void => {
    const isPaste = [86, 118].includes(event.keyCode) && (event.ctrlKey || event.metaKey);
    this.add(event.target, isPaste ? UIEvent.Paste : this.getEventType(event), event.timeStamp);
  };

  constructor() {
    this.initEventCollection();
  }

  /** Forgets what was recorded, and begins anew. */
  initEventCollection(settings: Partial<typeof this.config> = {}): void {
    this.config = { output_size_limit: 1024, collection_mode: 'partial', ...settings };
    this.isTruncated = false;
    this.startTime = inMillis(new Event('start').timeStamp || Date.now());
    this.data = new RecordedData();
    if (document.addEventListener) {
      document.addEventListener('keydown', this.recordKey);
      document.addEventListener('paste', this.record);
      document.addEventListener('focus', this.record, true);
      document.addEventListener('blur', this.record, true);
    } else {
      Object.assign(document, { onkeydown: this.recordKey, onfocusin: this.record, onfocusout: this.record });
    }
  }

  addElement(field: HTMLInputElement): InteractionElement {
    const { elements } = this.data;
    const id = this.getElementId(field);
    const known = elements.get(id);
    if (known) return known;
    const element = new InteractionElement(id, this.getElementType(field), field.value.length);
    elements.put(element);
    return element;
  }

  getEventType({ type }: Event): number {
    return eventTypes[type] ?? UIEvent.Unknown;
  }

  getEventCode(type: number): string {
    return ['unknown', 'keydown', 'submit', 'focus', 'blur', 'paste'][type] ?? 'unknown';
  }

  getElementType({ nodeName, type }: { nodeName: string; type?: string }): string {
    return type ? `${nodeName}:${type}` : nodeName;
  }

  getElementId({ id, name, nodeName }: { id: string; name?: string; nodeName: string }): string {
    return id || name || nodeName;
  }

  getRecordedData = () => this.data;
  getConfig = () => this.config;

  /** Writes the fields, the events and the state of the recording. Beyond the limit, the oldest events are left out first. */
  serialize(): string {
    this.refresh();
    const { output_size_limit: limit, collection_mode: mode } = this.config;
    const tail = `${this.startTime},${this.data.collection_status},${TimestampCollector.getStatus()}`;
    // The room for two "@", the digit that marks a cut, and a comma.
    let budget = 4 + tail.length;
    const fits = (length: number): boolean => {
      const isFitting = mode !== 'partial' || budget + length <= limit;
      if (!isFitting) this.isTruncated = true;
      return isFitting;
    };

    let fields = '';
    for (const element of this.data.elements.all().reverse()) {
      const text = `${element.serialize()};`;
      if (!fits(fields.length + text.length)) break;
      if (element.type() !== 'INPUT:checkbox' && element.length() > 0 && element.eventCount() === 0) fields = text + fields;
    }
    budget += fields.length;

    let events = '';
    const written = new Set<number>();
    for (const event of [...this.data.events].reverse()) {
      const text = `${event.serialize()};`;
      const field = written.has(event.index()) ? '' : `${this.data.elements.getByIndex(event.index())?.serialize()};`;
      if (!fits(events.length + text.length + field.length)) break;
      fields = field + fields;
      budget += field.length;
      written.add(event.index());
      events = text + events;
    }
    return `${fields.slice(0, -1)}@${events.slice(0, -1)}@${this.isTruncated ? 1 : 0},${tail}`;
  }

  private add(target: EventTarget | null, type: number, stamp: number): void {
    if (!isTracked(target)) return;
    const element = this.addElement(target);
    element.incrementEventCount();
    const offset = inMillis(stamp || Date.now()) - this.startTime;
    this.data.events.push(new UIEvent(element.index(), offset, type));
  }

  /** Adds fields that nobody has touched, and updates the lengths of all. An emptied field keeps its last length. */
  private refresh(): void {
    Array.from(document.getElementsByTagName('input'))
      .filter(isTracked)
      .forEach(field => this.addElement(field));
    for (const element of this.data.elements.all()) {
      const field = document.getElementById(element.id()) ?? document.getElementsByName(element.id())[0];
      const { value } = (field ?? {}) as Partial<HTMLInputElement>;
      if (value) element.length(value.length);
    }
  }
}

export const UIEventCollector = new EventRecorder();
