import type { Page, Request } from '@playwright/test'
import { cartWithAddress } from '../e2e/slots/slotSteps'
import { expect } from '../e2e/support/app'
import type { RouteName } from '../src/core/navigation/routeNames'
import { screenInFront } from '../wander/openScreens'
import { loadersInSight } from '../wander/rest'
import { bench } from './support/bench'
import { everyScreen } from './support/everyScreen'
import { interpreted } from './support/interpreted'
import { leftovers, watchTimers } from './support/leftovers'

/** After this time without news, the app has drawn all answers, and has sent all requests that follow from them. */
const QUIET_MS = 200
/** After this time, messages have gone. */
const REST_MS = 6_000

bench.use(interpreted)

/**
 * Opens a screen, and waits until all its data, pictures and code have come. Returns the name of the screen in front.
 */
function openerOf(page: Page) {
  const underWay = new Set<Request>()
  let lastChange = 0
  const change = (request: Request, isUnderWay: boolean) => {
    lastChange = Date.now()
    if (isUnderWay && request.resourceType() !== 'eventsource') underWay.add(request)
    else underWay.delete(request)
  }
  page.on('request', request => change(request, true))
  page.on('requestfinished', request => change(request, false))
  page.on('requestfailed', request => change(request, false))

  return async (name: RouteName, params?: object) => {
    await screenInFront(page, { name, params })
    lastChange = Date.now()
    // Takes no handle to an element, since a handle would keep the whole screen in memory.
    const isFilled = async () =>
      underWay.size === 0 &&
      Date.now() - lastChange > QUIET_MS &&
      (await page.evaluate(loadersInSight)).length === 0
    await expect.poll(isFilled, { message: `${name} fills`, intervals: [100] }).toBe(true)
    return screenInFront(page)
  }
}

bench('every screen, three times', async ({ app, company, context, page, meter, note }) => {
  bench.slow()
  await watchTimers(page)
  await app.open({ as: 'returning', ...cartWithAddress([40]) })
  await app.tab('Home').waitFor()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Performance.enable')
  const screens = Object.entries(await everyScreen(company)) as [RouteName, object | undefined][]
  const open = openerOf(page)
  async function walk() {
    for (const [name, params] of screens) {
      expect(await open(name, params), name).not.toBe('Home')
      expect(await open('HomeContainer', { screen: 'Home' })).toBe('Home')
    }
    await page.waitForTimeout(REST_MS)
    return { ...(await leftovers(page, devtools)), memoryMb: await meter.memoryMb() }
  }

  const first = await walk()
  await walk()
  const third = await walk()
  note('memory after the first walk (MB)', first.memoryMb)
  note('memory after the third (times as much)', third.memoryMb / first.memoryMb, { atMost: 1.1 })
  note('nodes of the page that came since', third.nodes - first.nodes, { atMost: 0 })
  note('listeners that came since', third.listeners - first.listeners, { atMost: 0 })
  note('timers that came since', third.timers - first.timers, { atMost: 0 })
})
