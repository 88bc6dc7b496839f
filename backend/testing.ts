import type { InjectOptions } from 'fastify';
import { API_PATH } from './http/address';
import { createServer } from './server';

export interface Answer {
  status: number;
  /** The parsed JSON, or the text of anything else. */
  body: any; // eslint-disable-line @typescript-eslint/no-explicit-any -- tests look into many shapes
  headers: Record<string, unknown>;
}

/** A new server for one test. `ask` takes the paths of the API without its base path, as the routes name them. */
export function backend() {
  const server = createServer({ appDir: 'nowhere' });

  const ask = async (
    line: string,
    payload?: InjectOptions['payload'],
    headers: InjectOptions['headers'] = {},
  ): Promise<Answer> => {
    const [method, path] = line.split(/ (.*)/);
    const url = /^\/(idp|local|assets)\b/.test(path) ? path : API_PATH + path;
    const answer = await server.inject({ method: method as 'GET', url, payload, headers });
    const isJson = String(answer.headers['content-type']).startsWith('application/json');
    return { status: answer.statusCode, body: isJson ? answer.json() : answer.body, headers: answer.headers };
  };

  /** Signs somebody in, and gives a function that sends requests with their token. */
  const signedIn = async (user = 'member@acme.example') => {
    const { body } = await ask(`GET /osso/dev/login/${user}`);
    const authorization = `Bearer ${body.authToken}`;
    return Object.assign(
      (line: string, payload?: InjectOptions['payload'], headers: InjectOptions['headers'] = {}) =>
        ask(line, payload, { authorization, ...headers }),
      { token: body.authToken as string, refreshToken: body.refreshToken as string },
    );
  };

  return { server, ask, signedIn };
}
