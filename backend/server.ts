import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import compress from '@fastify/compress';
import files from '@fastify/static';
import fastify, { type FastifyError, type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { clinicRoutes } from './endpoints/clinics';
import { configurationRoutes } from './endpoints/configurations';
import { documentRoutes } from './endpoints/documents';
import { familyRoutes } from './endpoints/family';
import { helpRoutes } from './endpoints/help';
import { imageRoutes } from './endpoints/images';
import { localControlRoutes, watchRequests } from './endpoints/local-controls';
import { medicationRoutes } from './endpoints/medications';
import { profileRoutes } from './endpoints/profile';
import { recordsRoutes } from './endpoints/records';
import { registrationRoutes } from './endpoints/registration';
import { secondFactorRoutes } from './endpoints/second-factor';
import { signInRoutes } from './endpoints/sign-in';
import { startUpRoutes } from './endpoints/start-up';
import { servedPath } from './http/address';
import { readBodies } from './http/body';
import { Refusal, type Route } from './http/route';
import { serve } from './http/serve';
import { freshState } from './state/state';

export const routes: Route[] = [
  ...startUpRoutes,
  ...configurationRoutes,
  ...profileRoutes,
  ...signInRoutes,
  ...secondFactorRoutes,
  ...registrationRoutes,
  ...documentRoutes,
  ...medicationRoutes,
  ...recordsRoutes,
  ...familyRoutes,
  ...clinicRoutes,
  ...helpRoutes,
  ...imageRoutes,
  ...localControlRoutes,
];

export interface ServerOptions {
  /** The folder of the built app. */
  appDir?: string;
}

/** Creates the whole back end, which also serves the app from the same origin. Each server has its own data in memory. */
export function createServer({ appDir = 'dist/app' }: ServerOptions = {}): FastifyInstance {
  const state = freshState();
  const app = fastify({
    // Large enough for the pictures in a mail to support.
    bodyLimit: 16 * 1024 * 1024,
    // Otherwise, closing the server would wait for the connections that browsers keep open.
    forceCloseConnections: true,
    routerOptions: { maxParamLength: 500 },
  });

  app.addHook('onRequest', async (request, reply) => {
    if (servedPath(request.url)) reply.header('cache-control', 'no-store');
  });
  allowOtherOrigins(app);
  app.register(compress);
  watchRequests(app, state);
  readBodies(app);
  // Registered as a plugin, too, and so after `compress`, which compresses the answers of later routes only.
  app.register(async api => routes.forEach(route => serve(api, state, route)));
  serveApp(app, resolve(appDir));

  app.setErrorHandler<FastifyError>((error, _request, reply) => {
    const status = error instanceof Refusal ? error.status : (error.statusCode ?? 500);
    if (status >= 500 && !(error instanceof Refusal)) console.error(error);
    return reply.code(status).send({ message: status === 500 ? 'Internal server error' : error.message });
  });
  return app;
}

/** Sends the CORS headers with which a page from another port, such as a development server's, may use the back end. */
function allowOtherOrigins(app: FastifyInstance): void {
  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (!origin || !servedPath(request.url) || origin === `${request.protocol}://${request.host}`) return;
    reply.headers({
      'access-control-allow-origin': origin,
      'access-control-allow-credentials': 'true',
      'access-control-expose-headers': 'authentication',
      vary: 'Origin',
    });
    if (request.method !== 'OPTIONS') return;
    return reply
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
        'access-control-allow-headers':
          'authorization, content-type, email-token, x-kvr-app-id, x-kvr-secret, x-kvr-variation, x-kvr-scope',
      })
      .code(204)
      .send();
  });
}

/** Serves the files of the app, and `index.html` for any other address that a browser opens as a page. */
function serveApp(app: FastifyInstance, root: string): void {
  app.register(files, {
    root,
    preCompressed: true,
    cacheControl: false,
    // A file with a hash in its name never changes. Browsers ask for all others each time, above all for `index.html`.
    setHeaders: (reply, path) =>
      reply.setHeader(
        'cache-control',
        /-[\w-]{8}\.(js|css)(\.br)?$/.test(path) && dirname(path) === root ? 'public, max-age=31536000, immutable' : 'no-cache',
      ),
  });

  app.setNotFoundHandler((request: FastifyRequest, reply: FastifyReply) => {
    // Tells a page from a file by `accept`, not by a dot: a route of the app may hold one, and a missing picture must give a 404.
    const wantsPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (wantsPage && !servedPath(request.url) && existsSync(join(root, 'index.html'))) return reply.sendFile('index.html');
    return reply.code(404).send({ message: 'Not found' });
  });
}
