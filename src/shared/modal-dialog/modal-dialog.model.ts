import type { SolvanceButtonVariant, SolvanceSize } from '~/ui/solvance';

/** The results with which the buttons of the dialog close it. */
export enum ModalDialogButtonAction {
  Upload = 'upload',
  Add = 'add',
  Agree = 'agree',
  Cancel = 'cancel',
  Remove = 'delete',
  SortByNewest = 'sort-by-newest',
  SortByOldest = 'sort-by-oldest',
  EventEmitter = 'event-emitter',
}

export interface ModalDialogButton {
  text: string;
  size: SolvanceSize | `${SolvanceSize}`;
  action: ModalDialogButtonAction;
  variant: SolvanceButtonVariant | `${SolvanceButtonVariant}`;
  disabled?: boolean;
  /** Whether the button stands for what holds now, such as the present order of a list. */
  current?: boolean;
  icon?: string;
  iconCollection?: string;
  /** A route that a tap also opens. */
  url?: string;
}

/** A row of the dialog. */
export interface ModalDialogMultilineButton {
  id: string;
  mainText: string;
  subText?: string;
  /** Name of a custom property, such as "--danger". */
  subTextColor?: string;
  /** Shown after a red bullet where there is no `subText`. */
  subTextContent?: string;
  avatarTitle?: string;
  /** Path of a picture on the back end. */
  avatarUrl?: string;
  // The icon shows only while the row is the selected one.
  iconCollection?: string;
  iconName?: string;
  iconColor?: string;
  /** Without it, the row cannot be selected. */
  returnOnClickedEvent?: boolean;
}
