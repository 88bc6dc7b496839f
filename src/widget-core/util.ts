// Widgets can import nothing else of the app's own.
export { drag, PressableDirective } from '~/ui/core';
export {
  distinctUntilDeepChanged,
  IN_BACKGROUND,
  isSameOrigin,
  outdated$,
  pathJoin,
  renewals$,
  ReqHeaders,
  sanitizeHtml,
  screenEvent,
  untilLoaded,
  withoutNulls,
} from '~/util';
