/** An element in the web views of phones, which is all that this is for. */
interface PhoneElement extends Element {
  /** To the middle of the screen, unless it can be seen. */
  scrollIntoViewIfNeeded(): void;
}

/**
 * Scrolls to the field that the member types in, once the phone's keyboard is up. iPhones make room for the keyboard only after that:
 * the window changes its size then, and with every change of the keyboard.
 */
export function keepFieldInSight(document: Document): void {
  let isKeyboardUp = false;
  const scroll = (): void => {
    // With the frame around it.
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
