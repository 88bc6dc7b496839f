export { isTouchInput, pointerClientPosition } from '~/ui/core';
