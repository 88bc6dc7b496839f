/** An element in the web view of a phone, the only place where this code has an effect. */
interface PhoneElement extends Element {
  /** Scrolls the element to the middle of the screen, unless it is visible. */
  scrollIntoViewIfNeeded(): void;
}

/**
 * Scrolls to the field that the member types in, once the phone's keyboard is up. iPhones make room for the keyboard only after that:
 * the window changes its size then, and with every change of the keyboard.
 */
export function keepFieldInSight(document: Document): void {
  let isKeyboardUp = false;
  const scroll = (): void => {
    // The frame around the field must be visible, too.
    const field = document.activeElement?.parentElement as PhoneElement | null | undefined;
    if (isKeyboardUp) field?.scrollIntoViewIfNeeded();
  };
  addEventListener('keyboardDidShow', () => {
    isKeyboardUp = true;
    scroll();
  });
  addEventListener('keyboardWillHide', () => (isKeyboardUp = false));
  addEventListener('resize', scroll);
}
