// All of the app's own utilities that widgets can import.
export { drag, PressableDirective } from '~/ui/core';
export {
  deviceLanguage,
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
