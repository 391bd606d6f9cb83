import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { HostKey } from '../hosts'
import { type Answer, type CompanyRequest, jsonAnswer } from './exchange'
import { type Faults, PORTAL_PAGE } from './faults'
import { readMultipart } from './multipart'
import type { RequestLog } from './requestLog'

const LOOPBACK = '127.0.0.1'
const LARGEST_BODY_BYTES = 30 * 1024 * 1024

type Parts = {
  /** undefined: no host of the company stands there. */
  locate(pathname: string): { host: HostKey; path: string } | undefined
  answer(request: CompanyRequest, raw: Exchange): Promise<Answer | 'streaming'>
  log: RequestLog
  faults: Faults
  now(): number
}

/** Node's own pair, for the rare answer that stays open. */
type Exchange = { request: IncomingMessage; response: ServerResponse }

/** One port of the company: reads requests, keeps the log, lets the faults have their way. */
export async function listen(port: number, parts: Parts) {
  const server = createServer((request, response) => {
    serve({ request, response }, parts).catch((error: unknown) => {
      // This is our own mistake, not the caller's, so developers have to see it on their console.
      console.error(error)
      if (!response.headersSent) response.statusCode = 500
      response.end()
    })
  })
  // A browser reuses connections for longer than Node's five seconds. A request fails if Node closes its connection.
  server.keepAliveTimeout = 120_000
  await startListening(server, port)
  const { port: actualPort } = server.address() as AddressInfo
  return {
    origin: `http://${LOOPBACK}:${actualPort}`,
    close: () => closeServer(server),
  }
}

export const startListening = (server: Server, port: number) =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, LOOPBACK, resolve)
  })

export const closeServer = (server: Server) =>
  new Promise<void>(resolve => {
    server.close(() => resolve())
    server.closeAllConnections()
  })

async function serve(exchange: Exchange, { locate, answer, log, faults, now }: Parts) {
  const { request, response } = exchange
  allowLocalPages(exchange)
  if (request.method === 'OPTIONS') return response.writeHead(204).end()

  const [pathname = '/', query = ''] = (request.url ?? '/').split(/\?(.*)/s)
  const place = locate(pathname)
  if (!place) {
    log.astray.push(`${request.method} ${pathname}`)
    return send(response, jsonAnswer(404, { detail: `The local company has nothing at ${pathname}.` }))
  }

  const body = await readBytes(request)
  if (!body) return send(response, jsonAnswer(413, { detail: 'The request is too large.' }))
  const { method = 'GET', headers } = request
  const read = readContent(headers['content-type'] ?? '', body)
  const sent: CompanyRequest = { method, ...place, query, headers, ...read }
  if (place.host === 'CONTROL') return send(response, (await answer(sent, exchange)) as Answer)
  const entry = log.add(sent, now())
  if (read === undefined) {
    entry.status = 400
    return send(response, jsonAnswer(400, { detail: 'The body can’t be read as what its type says.' }))
  }

  const { pauseMs, harm } = faults.meet(sent)
  if (pauseMs > 0) await pause(pauseMs, response)
  if (response.destroyed) return
  if (harm?.kind === 'unanswered') return
  if (harm?.kind === 'portal') return send(response, PORTAL_PAGE)
  if (harm?.kind === 'refused') {
    entry.status = harm.status
    return send(response, jsonAnswer(harm.status, harm.body))
  }
  const reply = await answer(sent, exchange)
  if (reply === 'streaming') return void (entry.status = 200)
  if (reply.isAstray) log.astray.push(`${sent.host} ${method} ${sent.path}`)
  entry.outcome = { at: now(), status: reply.status }
  if (harm?.kind === 'broken') return breakOff(response, reply)
  entry.status = reply.status
  send(response, reply)
}

/** Pages on this machine may call the company; any other site's may not. */
function allowLocalPages({ request, response }: Exchange) {
  const { origin } = request.headers
  response.setHeader('vary', 'origin')
  if (!origin || !isLoopback(origin)) return
  response.setHeader('access-control-allow-origin', origin)
  response.setHeader('access-control-allow-methods', 'GET, POST, PATCH, DELETE')
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*')
  response.setHeader('access-control-max-age', '7200')
}

function isLoopback(origin: string) {
  try {
    return ['127.0.0.1', 'localhost', '[::1]'].includes(new URL(origin).hostname)
  } catch {
    return false
  }
}

async function readBytes(request: IncomingMessage): Promise<Buffer | undefined> {
  const chunks: Buffer[] = []
  let length = 0
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length
    // Reads the rest, too. Otherwise the caller would see a broken connection in place of the answer.
    if (length <= LARGEST_BODY_BYTES) chunks.push(chunk)
  }
  return length <= LARGEST_BODY_BYTES ? Buffer.concat(chunks) : undefined
}

/** undefined: the content is not what its type says. */
function readContent(type: string, body: Buffer): Pick<CompanyRequest, 'json' | 'parts'> | undefined {
  if (type.startsWith('multipart/form-data')) {
    const parts = readMultipart(type, body)
    return parts && { parts }
  }
  if (!type.includes('json') || body.length === 0) return {}
  try {
    return { json: JSON.parse(body.toString()) as unknown }
  } catch {
    return undefined
  }
}

function send(response: ServerResponse, { status, type, body, headers }: Answer) {
  const content = Buffer.from(body)
  response.writeHead(status, {
    'cache-control': 'no-store',
    ...(content.length > 0 && { 'content-type': type, 'content-length': content.length }),
    ...headers,
  })
  response.end(content)
}

function breakOff(response: ServerResponse, { status, type, body }: Answer) {
  const half = Buffer.from(body).subarray(0, Math.floor(body.length / 2))
  response.writeHead(status, { 'content-type': type, 'content-length': half.length + 1 })
  response.write(half, () => response.destroy())
}

/** Ends early when the caller has gone, or the company closes. */
const pause = (ms: number, response: ServerResponse) =>
  new Promise<void>(resolve => {
    const timer = setTimeout(resolve, ms)
    response.once('close', () => {
      clearTimeout(timer)
      resolve()
    })
  })
