import { effect, ErrorHandler, inject } from '@angular/core';

const maximum = 3;

/** Reports a header with too many icons, which stays on the screen all the same. For constructors and field initialisers. */
export function limitHeaderIcons(count: () => number): void {
  const errors = inject(ErrorHandler);
  effect(() => {
    if (count() <= maximum) return;
    errors.handleError(
      new Error(
        `Maximum number of allowed header icons exceeded. The maximum number of header icons allowed is currently ${maximum}.`,
      ),
    );
  });
}
