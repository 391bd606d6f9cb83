/** @jest-environment node */
import { get, type IncomingMessage } from 'node:http'
import { MEDIA } from '@/core/config/media'
import { isSignedForKey } from '@/platform/outside/updates/updateSignature.web'
import { type Company, startCompany } from '../company'
import { ask } from '../testing/ask'

let company: Company
beforeEach(async () => {
  company = await startCompany()
})
afterEach(() => company.close())

const outside = (path: string, json?: unknown) =>
  ask(company.settings.OUTSIDE_SERVICES_HOST + path, json === undefined ? {} : { json })

/** Listens as the app does, until so many events have come. */
async function hear(events: number, lastHeard?: string): Promise<string[]> {
  const headers = lastHeard ? { 'last-event-id': lastHeard } : {}
  const stream = await new Promise<IncomingMessage>(resolve =>
    get(`${company.settings.OUTSIDE_SERVICES_HOST}/events/?device=a`, { headers, agent: false }, resolve),
  )
  let text = ''
  for await (const chunk of stream) {
    text += String(chunk)
    if (text.split('\ndata: ').length > events) break
  }
  return [...text.matchAll(/event: (.*)\ndata: (.*)/g)].map(([, name, data]) => `${name} ${data}`)
}

test('a push that nobody heard waits; a browser that lost its connection misses nothing', async () => {
  company.realtime.set('/orders/x', 1)
  company.push({ title: 'One' })
  expect(await hear(1)).toEqual(['push {"message":{"title":"One"}}'])
  company.realtime.set('orders/x/', 2)
  expect(await hear(1, '2')).toEqual(['realtime {"path":"/orders/x","exists":true,"value":2}'])
  expect((await outside('/realtime/?path=/orders/x')).json).toEqual({ exists: true, value: 2 })
})

test('the app can tell a genuine update from a forged one', async () => {
  const isGenuine = async () => {
    const { json: offer } = await outside('/updates/?version=4.2.0')
    return isSignedForKey(
      company.settings.UPDATES_PUBLIC_KEY,
      `${offer.id}|${offer.appVersion}`,
      offer.signature,
    )
  }
  company.update.offer()
  expect(await isGenuine()).toBe(true)
  company.update.offer({ isWronglySigned: true })
  expect(await isGenuine()).toBe(false)

  const { id } = (await outside('/updates/?version=4.2.0')).json
  await outside('/updates/installed/', { id })
  expect((await outside('/updates/?version=4.2.0')).json).toBeNull()
})

test('each analytics service has its own log', async () => {
  await outside('/analytics/mixpanel/', { call: 'track', name: 'Page Visit', properties: { page: 'Home' } })
  expect(company.analytics.mixpanel).toEqual([
    { call: 'track', name: 'Page Visit', properties: { page: 'Home' } },
  ])
  expect(company.analytics.firebase).toEqual([])
  expect((await outside('/analytics/nobody/', { call: 'track' })).status).toBe(400)
})

test('every picture that the app’s pages name is drawn', async () => {
  for (const path of Object.values(MEDIA)) {
    const { status, json } = await ask(company.settings.MEDIA_HOST + path)
    expect([path, status, String(json).slice(0, 4)]).toEqual([path, 200, '<svg'])
  }
})
