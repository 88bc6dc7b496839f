// Widgets can import nothing else of the app's own.
export { drag, PressableDirective } from '~/ui/core';
export { distinctUntilDeepChanged, isSameOrigin, outdated$, pathJoin, ReqHeaders, sanitizeHtml, withoutNulls } from '~/util';
