import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fieldsOf, type Fields } from './fields';
import { Refusal } from './refusal';

/** One part of a multipart body. Parts that hold no file are texts. */
export interface Part {
  name: string;
  filename?: string;
  type?: string;
  size: number;
  text?: string;
  bytes?: Buffer;
}

/** Parses the bodies that the app sends: JSON, the sign-in form as a list of pairs, and uploads as a list of parts. */
export function readBodies(app: FastifyInstance): void {
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, body, done) =>
    body ? parseJson(request, body, done) : done(null, undefined),
  );
  app.addContentTypeParser<string>(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async (_request: FastifyRequest, body: string) => [...new URLSearchParams(body)],
  );
  app.addContentTypeParser<Buffer>(
    'multipart/form-data',
    { parseAs: 'buffer' },
    async (request: FastifyRequest, body: Buffer) => {
      const type = request.headers['content-type'] ?? '';
      const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData().catch(() => {
        throw new Refusal('MalformedRequest');
      });
      return Promise.all([...form].map(([name, value]) => readPart(name, value)));
    },
  );
  // Bodies of other types are read as text, which no route uses: pages may send one in place of no body.
  app.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => done(null, body));
}

async function readPart(name: string, value: string | File): Promise<Part> {
  if (typeof value === 'string') return { name, size: Buffer.byteLength(value), text: value };
  const bytes = Buffer.from(await value.arrayBuffer());
  return { name, filename: value.name, type: value.type, size: bytes.length, bytes };
}

export const partsOf = (body: unknown): Part[] => (Array.isArray(body) ? body.filter(part => fieldsOf(part)['name']) : []);

/** The fields of a JSON record or a form. If a form sends a name twice, the last value counts. */
export function bodyFields(body: unknown): Fields {
  if (!Array.isArray(body)) return fieldsOf(body);
  return Object.fromEntries(body.filter(pair => Array.isArray(pair)));
}
