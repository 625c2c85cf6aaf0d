/*
 * Serves the files of one folder over HTTP, with caching and compression. `send` turns the address
 * into a path, lets `#find` look it up and answers with 200, 304 or 404. `#find` asks the disk for
 * size and time on each request, but `readPage` reads and compresses only when these have changed.
 * Requests for the same state of a file share one promise.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { accepts } from './http';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webmanifest': 'application/manifest+json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/**
 * Endings that aren't listed here are sent as they are; pictures such as `.jpg` and `.webp` are
 * compressed already.
 */
const squeezable = new Set(['.css', '.html', '.js', '.json', '.map', '.svg', '.ttf', '.wasm']);

interface Page {
  type: string;
  tag: string;
  plain: Buffer;
  br?: Buffer;
  gzip?: Buffer;
}

/** The built app. Each file is read and compressed once, when it is first asked for. */
export class Pages {
  #kept = new Map<string, Promise<Page>>();

  constructor(
    readonly folder: string,
    private readonly compresses = true,
  ) {}

  /** Sends the file, or for any other address the app itself, which knows what to show there. */
  async send(path: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
    // Decoding comes first, so that `normalize` also resolves dots that were written as escapes.
    const wanted = normalize(decodeURIComponent(path));
    // `/games/uno` has no ending and gets index.html; a missing `/old.js` gets a 404 rather than
    // HTML that would fail as a script.
    const page =
      (await this.#find(wanted)) ?? (extname(wanted) ? undefined : await this.#find('/index.html'));
    if (!page) {
      response.writeHead(404, { 'Content-Type': types['.txt'] });
      response.end(extname(wanted) ? 'Not found' : 'The app’s pages are not built yet.');
      return;
    }
    // The bundler puts a fingerprint into these names: what they hold never changes.
    const isForever = /[.-][0-9a-f]{8,}\./.test(wanted);
    // These are set before the 304 below, so that it carries the tag and the caching rules too.
    response.setHeader('Content-Type', page.type);
    response.setHeader('ETag', page.tag);
    response.setHeader('Vary', 'Accept-Encoding');
    response.setHeader(
      'Cache-Control',
      isForever ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    if (request.headers['if-none-match'] === page.tag) {
      response.writeHead(304).end();
      return;
    }
    // Brotli is preferred where both are accepted. Pages that weren't compressed have neither
    // field and go out plain.
    const coding = (['br', 'gzip'] as const).find((name) => page[name] && accepts(request, name));
    if (coding) response.setHeader('Content-Encoding', coding);
    const body = coding ? page[coding]! : page.plain;
    // Counts the bytes of the chosen coding, not of the plain file; HEAD gets the same length
    // without the body.
    response.setHeader('Content-Length', body.length);
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  async #find(path: string): Promise<Page | undefined> {
    const file = join(this.folder, path);
    if (!file.startsWith(this.folder)) return undefined;
    const facts = await stat(file).catch(() => undefined);
    // A folder counts as not found, so `/` ends up at index.html by way of `send`.
    if (!facts?.isFile()) return undefined;
    // A new build takes the place of the old one without a restart.
    const tag = `"${facts.size.toString(36)}-${Math.round(facts.mtimeMs).toString(36)}"`;
    // With the tag in the key, a changed file misses the kept entry and is read anew.
    const key = `${path} ${tag}`;
    let page = this.#kept.get(key);
    if (!page) this.#kept.set(key, (page = readPage(file, tag, this.compresses)));
    return page;
  }
}

async function readPage(file: string, tag: string, compresses: boolean): Promise<Page> {
  const plain = await readFile(file);
  const ending = extname(file);
  const page: Page = { type: types[ending] ?? 'application/octet-stream', tag, plain };
  // From 500 bytes on a file is compressed; one of 499 stays plain.
  if (!compresses || !squeezable.has(ending) || plain.length < 500) return page;
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  const [br, zipped] = await Promise.all([
    promisify(brotliCompress)(plain, { params }),
    promisify(gzip)(plain, { level: 9 }),
  ]);
  return { ...page, br, gzip: zipped };
}
