import { attribution } from '@/platform/outside/analytics/attribution'
import { engagement } from '@/platform/outside/analytics/engagement'
import { eventAnalytics } from '@/platform/outside/analytics/eventAnalytics'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'

const services = {
  appsFlyer: attribution,
  cleverTap: engagement,
  firebase: eventAnalytics,
  mixpanel: productAnalytics,
}

/** What the analytics services were told, in order: the service, the call and its values. */
export const told: [service: string, call: string, ...values: unknown[]][] = []

/** Puts a listener in the place of every service. */
export function listenToServices() {
  told.length = 0
  for (const [service, facility] of Object.entries<object>(services)) {
    for (const call of Object.keys(facility)) {
      const keep = (...values: unknown[]) => void told.push([service, call, ...values])
      jest.spyOn(facility as Record<string, typeof keep>, call).mockImplementation(keep)
    }
  }
}

const realTimeout = setTimeout

// Lets the events of one test go out before the next begins, whichever clock the test has left running.
afterEach(async () => {
  for (let turn = 0; turn < 2; turn++) await new Promise(resolve => realTimeout(resolve, 1))
})

const nextTurn = () => new Promise(resolve => setTimeout(resolve, 1))

/** Events leave a turn after the step that they tell of; those that ask for the recorded session, one later. */
export async function whenSent() {
  await nextTurn()
  await nextTurn()
}
