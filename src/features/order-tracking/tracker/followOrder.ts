import type { OrderKey } from '@/core/api/orderRecords'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createObservable } from '@/core/observable'
import { loadOrder, type LoadedOrder } from '@/features/order-tracking/tracker/loadOrder'
import { getPublicOrderDetails } from '@/features/order-tracking/tracker/realtimeNodes'
import { reportOrderVisit } from '@/features/order-tracking/tracker/reportOrderVisit'

export type TrackedOrder = LoadedOrder & {
  /** The address that the customer has just given for the reports. */
  savedEmail?: string
}

type Shown = {
  /** Stays through a failure, and comes back with the next load. */
  tracked?: TrackedOrder
  hasFailed: boolean
}

/**
 * One order as it is shown, loaded again whenever the company changes it. Loads overlap, and their answers overtake
 * each other: none counts once that of a later load is shown, and no failure counts while a later load is under way.
 */
export function createOrderFollower(key: OrderKey) {
  const shown = createObservable<Shown>({ hasFailed: false })
  let lastBegun = 0
  let lastShown = 0

  /** A failure leaves the screen as it was. */
  async function reload(savedEmail?: string): Promise<'failed' | 'shown' | 'overtaken'> {
    const own = (lastBegun += 1)
    const loaded = await loadOrder(key).catch(() => undefined)
    if (!loaded) return own === lastBegun ? 'failed' : 'overtaken'
    if (own < lastShown) return 'overtaken'
    lastShown = own
    shown.set({ tracked: { ...loaded, savedEmail }, hasFailed: false })
    reportOrderVisit(key.id, loaded.order)
    return 'shown'
  }

  /** Tells of a failure. */
  async function load() {
    if (shown.current().hasFailed) shown.set({ ...shown.current(), hasFailed: false })
    if ((await reload()) !== 'failed') return
    lastShown = lastBegun
    shown.set({ ...shown.current(), hasFailed: true })
    toastAlertMessage('Failed to load order details')
  }

  /** Gives the function that ends it. What is still under way then is dropped. */
  function follow() {
    void load()
    const stopWatching = getPublicOrderDetails(key.token).watch(({ exists }) => {
      if (exists) void load()
    })
    return () => {
      stopWatching()
      lastShown = lastBegun += 1
    }
  }

  return { shown, reload, load, follow }
}
