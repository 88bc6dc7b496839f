// Widgets can import nothing else of the app's own.
export { distinctUntilDeepChanged, isSameOrigin, outdated$, pathJoin, ReqHeaders, sanitizeHtml } from '~/util';
