/*
 * Serves a built web app from a folder, on this machine only. A request goes first to the pages
 * written on demand, by exact path, and otherwise to a file in the folder; a failure on either way
 * ends as a 404. Compressible files are compressed when first asked for, and the results are
 * shared through one map.
 */
import { readFile, stat } from 'node:fs/promises'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import path from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import { closeServer, startListening } from './service'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
}
/**
 * Tested against the content type, not the file name. Files of unknown extension count too, as
 * application/octet-stream; most images and woff2 are compressed already and go out as they are.
 */
const COMPRESSIBLE = /^(text|application)\/|svg|ttf/
/** The build names such files after their content, so a changed file has another name. */
const HASHED = /[.-][0-9a-f]{32}\./

/**
 * Brotli's default quality of 11 takes far longer than 9, and the first request has to wait for
 * the work.
 */
const COMPRESSORS = {
  br: (content: Buffer) =>
    promisify(brotliCompress)(content, {
      params: { [constants.BROTLI_PARAM_QUALITY]: 9, [constants.BROTLI_PARAM_SIZE_HINT]: content.length },
    }),
  gzip: (content: Buffer) => promisify(gzip)(content),
}
type Encoding = keyof typeof COMPRESSORS

/** Shared by all sites of the process; a changed file has another key. */
const compressed = new Map<string, Promise<Buffer>>()

type SiteOptions = {
  folder: string
  port?: number
  /** The content of config.js. Without it the folder's own file is served. */
  settings?: Record<string, string>
  /**
   * Pages and scripts by their paths. They are written when the browser asks for them, and go before the folder's
   * files.
   */
  pages?: Record<string, () => string>
}

/** Serves a browser build of the app. */
export async function serveApp({ folder, port = 0, settings, pages }: SiteOptions) {
  const written = new Map(Object.entries(pages ?? {}))
  // Set after the pages, so the settings win over a page with the same path.
  if (settings)
    written.set('/config.js', () => `window.patientSettings = ${JSON.stringify(settings, null, 2)}\n`)
  const server = createServer((request, response) => {
    const pathname = (request.url ?? '/').replace(/\?.*/s, '')
    const write = written.get(pathname)
    const sending = write
      ? sendWritten(pathname, write, response)
      : serveFile(path.resolve(folder), pathname, request, response)
    // Both senders are async, so even an immediate throw, from a page's writer or a malformed "%"
    // sequence, arrives here as a rejection.
    sending.catch(() => {
      response.writeHead(404, { 'content-type': 'text/plain' }).end('There is no such file.')
    })
  })
  server.keepAliveTimeout = 120_000
  await startListening(server, port)
  // With port 0 the system picks a free port, which is known only once the server listens.
  const { port: actualPort } = server.address() as AddressInfo
  return { url: `http://127.0.0.1:${actualPort}/`, close: () => closeServer(server) }
}

async function sendWritten(pathname: string, write: () => string, response: ServerResponse) {
  const text = write()
  // A path without an extension, such as "/welcome", counts as HTML.
  const type = TYPES[path.extname(pathname) || '.html']
  response.writeHead(200, { 'content-type': type, 'cache-control': 'no-cache' }).end(text)
}

async function serveFile(root: string, pathname: string, request: IncomingMessage, response: ServerResponse) {
  const file = path.join(root, decodeURIComponent(pathname === '/' ? '/index.html' : pathname))
  // The path is decoded and its ".." steps are resolved before this check. The separator matters:
  // without it, a neighbour "/app-old" would pass for "/app".
  if (!file.startsWith(root + path.sep)) throw new Error('Outside the folder.')
  const type = TYPES[path.extname(file)] ?? 'application/octet-stream'
  const encoding = COMPRESSIBLE.test(type) ? chooseEncoding(request) : undefined
  // Reading comes before writeHead, so a missing file can still be answered with 404.
  const content = await (encoding ? compress(file, encoding) : readFile(file))
  response.writeHead(200, {
    'content-type': type,
    'content-length': content.length,
    'cache-control': HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
    ...(encoding && { 'content-encoding': encoding }),
  })
  // HEAD gets the same headers, with the length of the content, but no content.
  response.end(request.method === 'HEAD' ? undefined : content)
}

/**
 * Brotli goes before gzip, whatever order the browser names them in: "gzip, deflate, br" gives br.
 */
function chooseEncoding({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = (headers['accept-encoding'] ?? '').toString().split(/[\s,;]+/)
  return (['br', 'gzip'] as const).find(encoding => accepted.includes(encoding))
}

async function compress(file: string, encoding: Encoding): Promise<Buffer> {
  const { mtimeMs, size } = await stat(file)
  const key = [file, mtimeMs, size, encoding].join('|')
  // The map holds the promise, not the finished buffer, and nothing is awaited between get and
  // set. So requests that arrive during the work share it.
  const work = compressed.get(key) ?? readFile(file).then(COMPRESSORS[encoding])
  compressed.set(key, work)
  return work
}
