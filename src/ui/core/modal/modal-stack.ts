export interface StackedModal {
  /** Holds all that the dialog draws. */
  readonly frame: HTMLElement;
  /** The z-index of the dialog itself. */
  readonly modalZ: string;
  /** How many dialogs lie below. */
  level: number;
  /** Another dialog lies above. */
  openUnder: boolean;
  /** Another dialog came to lie above, or the one above has gone. */
  coverChanged(): void;
}

/** The open dialogs of all component sets, the lowest first. */
const openModals: StackedModal[] = [];

/** What the mobile kit shows is drawn inside the app's element, and would lie below every dialog. */
const kitEvents = ['ionModalWillPresent', 'ionLoadingWillPresent', 'ionToastWillPresent'];

function raise({ target }: Event): void {
  const { frame, modalZ } = openModals.at(-1)!;
  const sheet = target as HTMLElement;
  // Last, and so above other sheets of the same dialog.
  frame.parentElement!.append(sheet);
  sheet.style.setProperty('--sheet-level', `${Number(modalZ) + 1}`);
  // The layer of the dialogs lets all clicks through. So do messages, but for their text.
  if (!sheet.matches('ion-toast')) sheet.style.pointerEvents = 'auto';
}

/** What keeps the kit's sheets from taking the focus back from a dialog above them. */
const freesFocus = 'ion-disable-focus-trap';

/** Piles up the dialogs of one component set among those of the others. While there are any, the page behind does not scroll. */
export class ModalStack {
  /** Each with the sheets that it has come to cover. */
  private readonly own = new Map<StackedModal, Element[]>();

  /** `lock` is the class that the page's body carries meanwhile. */
  constructor(private readonly lock: string) {}

  add(modal: StackedModal): void {
    const below = openModals.at(-1);
    // Not the number of dialogs: one further down may have closed in between.
    modal.level = below ? below.level + 1 : 0;
    modal.openUnder = false;
    // Each set draws in a layer of its own, and the whole of it may lie below another set's.
    below?.frame.after(modal.frame);
    if (!below) for (const name of kitEvents) document.addEventListener(name, raise);
    openModals.push(modal);
    const sheets = [...document.querySelectorAll(`:is(ion-modal, ion-loading):not(.overlay-hidden, .${freesFocus})`)];
    for (const sheet of sheets) sheet.classList.add(freesFocus);
    this.own.set(modal, sheets);
    document.body.classList.add(this.lock);
    this.setCovered(below, true);
  }

  remove(modal: StackedModal): void {
    const sheets = this.own.get(modal);
    if (!sheets) return;
    for (const sheet of sheets) sheet.classList.remove(freesFocus);
    this.own.delete(modal);
    openModals.splice(openModals.indexOf(modal), 1);
    if (!this.own.size) document.body.classList.remove(this.lock);
    if (!openModals.length) for (const name of kitEvents) document.removeEventListener(name, raise);
    this.setCovered(openModals.at(-1), false);
  }

  private setCovered(modal: StackedModal | undefined, covered: boolean): void {
    if (!modal || modal.openUnder === covered) return;
    modal.openUnder = covered;
    modal.coverChanged();
  }
}
