// Widgets can import nothing else of the app's own.
export { distinctUntilDeepChanged, pathJoin, ReqHeaders } from '~/util';
