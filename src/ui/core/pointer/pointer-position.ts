export function isTouchInput(event: Event): event is TouchEvent {
  return event.type.startsWith('t');
}

/** Where the pointer is. When the last finger leaves, where it left. */
export function pointerClientPosition(event: MouseEvent | TouchEvent): { x: number; y: number } {
  const point = isTouchInput(event) ? (event.touches[0] ?? event.changedTouches[0]) : event;
  return { x: point.clientX, y: point.clientY };
}
