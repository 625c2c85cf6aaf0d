import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import busboy from 'busboy';
import type { SentFile } from './fields';
import { Fields } from './fields';

const MEGABYTE = 2 ** 20;
/** All contacts of somebody who knows thousands. */
const LARGEST_TEXT = 2 * MEGABYTE;
const MOST_FIELDS = 300;
/** All files of a form together. */
const LARGEST_UPLOAD = 100 * MEGABYTE;

/** A request's body is larger than anything the app sends. */
export class TooLarge extends Error {}

export interface Sent {
  fields: Fields;
  files: Record<string, SentFile | undefined>;
  body: unknown;
}

/**
 * Reads a form, an upload or a body of JSON; fields of the address count as well. Files are kept of those
 * alone who are signed in, by the fields that come before them.
 */
export async function readSent(
  request: IncomingMessage,
  query: URLSearchParams,
  isSignedIn: (fields: Fields) => boolean,
): Promise<Sent> {
  const type = request.headers['content-type'] ?? '';
  const inAddress = Object.fromEntries(query);
  if (type.startsWith('multipart/form-data')) {
    const { values, files } = await readUpload(request, (before) =>
      isSignedIn(new Fields({ ...inAddress, ...before })),
    );
    return { fields: new Fields({ ...inAddress, ...values }), files, body: undefined };
  }
  const text = await readText(request);
  if (type.startsWith('application/json')) {
    const body: unknown = text ? JSON.parse(text) : undefined;
    return { fields: new Fields({ ...inAddress, ...asFields(body) }), files: {}, body };
  }
  if (text.split('&', MOST_FIELDS + 1).length > MOST_FIELDS) throw new TooLarge();
  const values = Object.fromEntries(new URLSearchParams(text));
  return { fields: new Fields({ ...inAddress, ...values }), files: {}, body: undefined };
}

/** A bare list begins with the member's id. */
function asFields(body: unknown): Record<string, string> {
  if (Array.isArray(body)) return { idUserSession: String(body[0]) };
  if (typeof body !== 'object' || body === null) return {};
  const fields = Object.entries(body);
  if (fields.length > MOST_FIELDS) throw new TooLarge();
  return Object.fromEntries(
    fields.map(([name, value]) => [
      name,
      typeof value === 'string' ? value : String(JSON.stringify(value)),
    ]),
  );
}

async function readText(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    if (length <= LARGEST_TEXT) chunks.push(chunk);
  }
  // Whoever is still sending wouldn't hear it.
  if (length > LARGEST_TEXT) throw new TooLarge();
  return Buffer.concat(chunks).toString('utf8');
}

/** To its end, whatever is wrong with it: whoever is still sending wouldn't hear the refusal. */
function readUpload(
  request: IncomingMessage,
  mayKeep: (before: Record<string, string>) => boolean,
) {
  return new Promise<{ values: Record<string, string>; files: Record<string, SentFile> }>(
    (resolve, reject) => {
      const values: Record<string, string> = {};
      const files: Record<string, SentFile> = {};
      let length = 0;
      let isTooLarge = false;
      const form = busboy({
        headers: request.headers,
        defParamCharset: 'utf8',
        limits: {
          fileSize: LARGEST_UPLOAD,
          files: 10,
          fields: MOST_FIELDS,
          fieldSize: MEGABYTE / 2,
        },
      });
      form.on('field', (name, value) => (values[name] = value));
      form.on('fieldsLimit', () => (isTooLarge = true));
      form.on('file', (part, stream, { filename, mimeType }) => {
        const chunks: Buffer[] = [];
        const keeps = mayKeep(values);
        stream.on('data', (chunk: Buffer) => {
          length += chunk.length;
          isTooLarge ||= length > LARGEST_UPLOAD;
          if (keeps && !isTooLarge) chunks.push(chunk);
        });
        stream.on('limit', () => (isTooLarge = true));
        stream.on('close', () => {
          if (!keeps) return;
          files[part] = { name: filename ?? part, type: mimeType, data: Buffer.concat(chunks) };
        });
      });
      form.on('close', () => (isTooLarge ? reject(new TooLarge()) : resolve({ values, files })));
      form.on('error', reject);
      request.on('error', reject);
      request.pipe(form);
    },
  );
}

export function sendJSON(
  request: IncomingMessage,
  response: ServerResponse,
  reply: unknown,
  status = 200,
): void {
  let body: Buffer = Buffer.from(JSON.stringify(reply) ?? '');
  response.statusCode = status;
  response.setHeader('Content-Type', 'application/json; charset=utf-8');
  response.setHeader('Cache-Control', 'no-store');
  if (body.length > 1500 && accepts(request, 'gzip')) {
    body = gzipSync(body, { level: 4 });
    response.setHeader('Content-Encoding', 'gzip');
  }
  response.setHeader('Content-Length', body.length);
  response.end(body);
}

export function sendHTML(response: ServerResponse, page: string): void {
  response.writeHead(200, {
    'Content-Type': 'text/html; charset=utf-8',
    'Cache-Control': 'no-store',
  });
  response.end(page);
}

export const accepts = (request: IncomingMessage, coding: string) =>
  String(request.headers['accept-encoding'] ?? '').includes(coding);
