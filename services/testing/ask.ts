import { request } from 'node:http'
import type { Company } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'

type Question = { method?: string; json?: unknown; headers?: Record<string, string>; body?: string }
/** Each test says itself what it expects of the content. */
type Given = { status: number; type?: string; json: any }

/** Sends one request as the app would. Unit tests have no fetch: it is switched off for all of them. */
export function ask(address: string, { method, json, headers, body }: Question = {}): Promise<Given> {
  const content = json === undefined ? body : JSON.stringify(json)
  return new Promise((resolve, reject) => {
    const sent = request(address, {
      method: method ?? (content === undefined ? 'GET' : 'POST'),
      headers: {
        ...(json !== undefined && { 'content-type': 'application/json' }),
        // Without this header Node doesn't announce the body of a deletion.
        ...(content !== undefined && { 'content-length': Buffer.byteLength(content) }),
        ...headers,
      },
      agent: false,
    })
    sent.on('error', reject)
    sent.on('response', response => {
      const chunks: Buffer[] = []
      response.on('data', (chunk: Buffer) => chunks.push(chunk))
      response.on('error', reject)
      response.on('end', () => {
        const text = Buffer.concat(chunks).toString()
        const { statusCode: status = 0, headers: given } = response
        const { 'content-type': type } = given
        const isJson = text !== '' && type === 'application/json'
        resolve({ status, type, json: isJson ? JSON.parse(text) : text })
      })
    })
    sent.end(content)
  })
}

export const bearer = (token: string) => ({ authorization: `Bearer ${token}` })

/** Asks the main service as one of the known customers. */
export function askAs(company: Company, kind: keyof typeof KNOWN_NUMBERS) {
  const { access } = company.signIn(KNOWN_NUMBERS[kind])
  return (path: string, { headers, ...question }: Question = {}) =>
    ask(company.settings.API_HOST + path, { ...question, headers: { ...headers, ...bearer(access) } })
}
export type Ask = ReturnType<typeof askAs>

type Part = string | number | { fileName: string; type: string; content: string }

/** A form as a phone sends it, each part under its name. */
export function form(parts: Record<string, Part | Part[]>) {
  const named = Object.entries(parts).flatMap(([name, given]) => [given].flat().map(part => ({ name, part })))
  const written = named.map(({ name, part }) =>
    typeof part === 'object'
      ? `; name="${name}"; filename="${part.fileName}"\r\nContent-Type: ${part.type}\r\n\r\n${part.content}`
      : `; name="${name}"\r\n\r\n${part}`,
  )
  return {
    headers: { 'content-type': 'multipart/form-data; boundary=part' },
    body: `${written.map(part => `--part\r\nContent-Disposition: form-data${part}\r\n`).join('')}--part--`,
  }
}
