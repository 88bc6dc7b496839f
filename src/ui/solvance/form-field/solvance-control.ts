export { SolvanceControlDirective } from '~/ui/core';
