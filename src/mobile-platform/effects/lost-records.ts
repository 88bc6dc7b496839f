import type { OpenPage } from './open-pages.service';

interface Form<A> {
  /** The ids of all records before the form sent its own. */
  known?: string[];
  /** The attempts that got no answer. */
  lost: A[];
}

/** Finds the record that a form has made although the answer was lost: it is new among all records, and has the name that was sent. */
export class LostRecords<A, R extends { _id: string }> {
  private forms = new WeakMap<OpenPage, Form<A>>();
  /** By the id of each created record, the form that created it. */
  private readonly makers = new Map<string, OpenPage>();

  constructor(private readonly isSent: (record: R, action: A) => boolean) {}

  open(page: OpenPage): void {
    this.forms.set(page, { lost: [] });
  }

  /** Takes all records that there are before the form sends its own. */
  know(page: OpenPage, records: R[]): void {
    const form = this.forms.get(page);
    if (form) form.known = records.map(({ _id }) => _id);
  }

  /** Whether a new record could be told from the older ones. */
  canFind(page: OpenPage): boolean {
    return !!this.forms.get(page)?.known;
  }

  lose(page: OpenPage, action: A): void {
    this.forms.get(page)?.lost.push(action);
  }

  hasLost(page: OpenPage): boolean {
    return !!this.forms.get(page)?.lost.length;
  }

  find(page: OpenPage, records: R[]): R | undefined {
    const { known = [], lost = [] } = this.forms.get(page) ?? {};
    const isOwn = ({ _id }: R): boolean => !known.includes(_id) && (this.makers.get(_id) ?? page) === page;
    return records.find(record => isOwn(record) && lost.some(action => this.isSent(record, action)));
  }

  /** Takes the answer to a form. Without an id, another form could take the record for its own: none looks for one any more. */
  made(page: OpenPage, id?: string): void {
    if (id) this.makers.set(id, page);
    else this.forms = new WeakMap();
  }
}
