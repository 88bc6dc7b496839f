// Widgets can import nothing else of the app's own.
export { distinctUntilDeepChanged, isSameOrigin, pathJoin, ReqHeaders, sanitizeHtml } from '~/util';
