import { fetchWhole } from '@/core/http/fetchWhole'

type Arrival = { status?: number; headers?: Record<string, string>; type?: ResponseType }

/** Like Android's fetch, it gives nothing of a body but its text. */
function arrive(text: string | Promise<string>, { status = 200, headers, type = 'default' }: Arrival = {}) {
  const response = { status, ok: status < 300, type, headers: new Headers(headers), text: async () => text }
  global.fetch = async () => response as Response
}

const ask = (init?: RequestInit) => fetchWhole('https://api.test/a', init)

const JSON_TYPE = { 'content-type': 'application/json' }
const HTML_TYPE = { 'content-type': 'text/html' }
const PAGE = '\n<!DOCTYPE html><title>Free Wi-Fi</title>'
const announcing = (bytes: number) => ({ 'content-length': String(bytes) })

test.each<[string, string, Arrival]>([
  ['half of a JSON body', '{"access":"ab', { headers: JSON_TYPE }],
  ['half of a JSON text', '"acce', { headers: JSON_TYPE }],
  ['half of a JSON body that names no type', '[{"id":1},', {}],
  ['half of a refusal', '{"detail":"Not f', { status: 404, headers: JSON_TYPE }],
  ['a body that parses, but is shorter than announced', '12', { headers: announcing(4) }],
  ['nothing of an announced body', '', { headers: announcing(120) }],
  ['a web page', PAGE, { headers: HTML_TYPE }],
  ['a web page that names no type', '<meta http-equiv="refresh">', {}],
])('%s is no answer', async (_name, text, arrival) => {
  arrive(text, arrival)
  await expect(ask()).rejects.toThrow(/broke off|web page/)
})

test.each<[string, string, Arrival]>([
  ['an empty success', '', { status: 201, headers: { ...HTML_TYPE, ...announcing(0) } }],
  ['a 204 that announces a length', '', { status: 204, headers: { ...JSON_TYPE, ...announcing(2) } }],
  ['a body with more bytes than characters', '"₹499"', { headers: announcing(8) }],
  ['a body that grew by compression', '{}', { headers: { ...announcing(22), 'content-encoding': 'gzip' } }],
  ['the same in a browser, which hides the encoding', '{}', { headers: announcing(22), type: 'cors' }],
  ['a plain word', 'OK', { headers: HTML_TYPE }],
  ['JSON that holds markup', '{"note":"<b>Fasting</b>"}', { headers: HTML_TYPE }],
  ['a refusal with a web page', PAGE, { status: 502, headers: HTML_TYPE }],
])('%s is an answer', async (_name, text, arrival) => {
  arrive(text, arrival)
  const response = await ask()
  expect([response.status, await response.text()]).toEqual([arrival.status ?? 200, text])
})

describe('a body that is still on its way', () => {
  beforeEach(() => {
    jest.useFakeTimers()
    arrive(new Promise(() => {}))
  })
  afterEach(() => jest.useRealTimers())

  function formWith(part: string | Blob) {
    const form = new FormData()
    form.append('notes', 'Ring twice')
    form.append('part', part)
    return form
  }

  test.each([
    ['half a minute', undefined, 30_000],
    ['half a minute when a form of texts is sent', formWith('text'), 30_000],
    ['five minutes when a file is sent', formWith(new Blob(['%PDF'])), 300_000],
  ])('is given up after %s', async (_name, body, limitMs) => {
    const failed = jest.fn()
    ask({ body }).catch(failed)
    await jest.advanceTimersByTimeAsync(limitMs - 1)
    expect(failed).not.toHaveBeenCalled()
    await jest.advanceTimersByTimeAsync(1)
    expect(failed).toHaveBeenCalled()
  })

  test('is given up when its caller cancels', async () => {
    const caller = new AbortController()
    const answer = ask({ signal: caller.signal })
    caller.abort()
    await expect(answer).rejects.toThrow('ended')
  })
})
