/** How many labels, from the first, fit a row: all of them, or those that leave room for the button of a menu with the rest. */
export function fittingCount(rightEdges: number[], rowEnd: number, buttonWidth: number): number {
  const endingBefore = (end: number) => rightEdges.filter(edge => edge < end).length;
  const fitting = endingBefore(rowEnd);
  return fitting === rightEdges.length ? fitting : endingBefore(rowEnd - buttonWidth);
}
