/**
 * Scrolls to the field that the member types in, once the phone's keyboard is up. iPhones make room for the keyboard only after that:
 * the window changes its size then, and with every change of the keyboard.
 */
export function keepFieldInSight(document: Document): void {
  let isKeyboardUp = false;
  const scroll = (): void => {
    if (isKeyboardUp) document.activeElement?.scrollIntoView({ block: 'nearest' });
  };
  addEventListener('keyboardDidShow', () => {
    isKeyboardUp = true;
    scroll();
  });
  addEventListener('keyboardWillHide', () => (isKeyboardUp = false));
  addEventListener('resize', scroll);
}
