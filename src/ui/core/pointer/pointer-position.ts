export function isTouchInput(event: Event): event is TouchEvent {
  return event.type.startsWith('t');
}

/** The position of the pointer, or where the last finger was when it left. */
export function pointerClientPosition(event: MouseEvent | TouchEvent): { x: number; y: number } {
  const point = isTouchInput(event) ? (event.touches[0] ?? event.changedTouches[0]) : event;
  return { x: point.clientX, y: point.clientY };
}
