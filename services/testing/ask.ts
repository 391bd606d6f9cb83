import { request } from 'node:http'

type Question = { method?: string; json?: unknown; headers?: Record<string, string>; body?: string }
/** Each test says itself what it expects of the content. */
type Given = { status: number; json: any }

/** Sends one request as the app would. Unit tests have no fetch: it is switched off for all of them. */
export function ask(address: string, { method, json, headers, body }: Question = {}): Promise<Given> {
  const content = json === undefined ? body : JSON.stringify(json)
  return new Promise((resolve, reject) => {
    const sent = request(address, {
      method: method ?? (content === undefined ? 'GET' : 'POST'),
      headers: { ...(json !== undefined && { 'content-type': 'application/json' }), ...headers },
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
        const isJson = text !== '' && given['content-type'] === 'application/json'
        resolve({ status, json: isJson ? JSON.parse(text) : text })
      })
    })
    sent.end(content)
  })
}

export const bearer = (token: string) => ({ authorization: `Bearer ${token}` })
