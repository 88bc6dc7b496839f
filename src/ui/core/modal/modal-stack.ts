export interface StackedModal {
  /** The element that holds all parts of the dialog. */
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

/** Ionic renders its sheets and messages inside the app's element, where they would lie below every dialog. */
const kitEvents = ['ionModalWillPresent', 'ionLoadingWillPresent', 'ionToastWillPresent'];

function raise({ target }: Event): void {
  const { frame, modalZ } = openModals.at(-1)!;
  const sheet = target as HTMLElement;
  // Appended last, and so above other sheets of the same dialog.
  frame.parentElement!.append(sheet);
  sheet.style.setProperty('--sheet-level', `${Number(modalZ) + 1}`);
  // The layer of the dialogs takes no pointer events, so a sheet turns them on again. A toast does so for its buttons only.
  if (!sheet.matches('ion-toast')) sheet.style.pointerEvents = 'auto';
}

/** The class with which Ionic's sheets don't take the focus back from a dialog above them. */
const freesFocus = 'ion-disable-focus-trap';

/** Stacks the dialogs of one component set among those of the others. While there are any, the page behind does not scroll. */
export class ModalStack {
  /** The open dialogs of this set, each with the Ionic sheets that it covers. */
  private readonly own = new Map<StackedModal, Element[]>();

  /** `lock` is the class of the page's `body` while dialogs of this set are open. */
  constructor(private readonly lock: string) {}

  add(modal: StackedModal): void {
    const below = openModals.at(-1);
    // Counts on from the dialog below, not from the number of dialogs: one further down may have closed in between.
    modal.level = below ? below.level + 1 : 0;
    modal.openUnder = false;
    // Puts the dialog right after the one below: each set has a layer of its own, which may lie below another set's.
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
