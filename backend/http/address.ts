export const API_PATH = '/api/v1/main-be';

/** The path of an address as the routes name it, which leaves out the API's base path. Undefined for the files of the app. */
export function servedPath(address: string): string | undefined {
  const [path] = address.split('?');
  if (path === API_PATH || path.startsWith(`${API_PATH}/`)) return path.slice(API_PATH.length) || '/';
  return /^\/(api|idp|local)(\/|$)/.test(path) ? path : undefined;
}

export const isControl = (path: string) => path === '/local' || path.startsWith('/local/');

/** The full path of a route: below the API's base path, unless it belongs to the identity provider or the local controls. */
export const fullPath = (path: string) => (/^\/(idp|local)\//.test(path) ? path : API_PATH + path);
