export interface StackedModal {
  /** How many dialogs lie below. */
  level: number;
  /** Another dialog lies above. */
  openUnder: boolean;
  /** Another dialog came to lie above, or the one above has gone. */
  coverChanged(): void;
}

/** The open dialogs of one component set, the lowest first. While there are any, the page behind does not scroll. */
export class ModalStack {
  readonly openModals: StackedModal[] = [];

  /** `lock` is the class that the page's body carries meanwhile. */
  constructor(private readonly lock: string) {}

  add(modal: StackedModal): void {
    const below = this.openModals.at(-1);
    // Not the number of dialogs: one further down may have closed in between.
    modal.level = below ? below.level + 1 : 0;
    modal.openUnder = false;
    this.openModals.push(modal);
    document.body.classList.add(this.lock);
    this.setCovered(below, true);
  }

  remove(modal: StackedModal): void {
    const index = this.openModals.indexOf(modal);
    if (index < 0) return;
    this.openModals.splice(index, 1);
    if (this.openModals.length === 0) document.body.classList.remove(this.lock);
    this.setCovered(this.openModals.at(-1), false);
  }

  private setCovered(modal: StackedModal | undefined, covered: boolean): void {
    if (!modal || modal.openUnder === covered) return;
    modal.openUnder = covered;
    modal.coverChanged();
  }
}
