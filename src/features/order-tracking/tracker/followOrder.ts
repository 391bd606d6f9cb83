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
  /** Stays after a failure, and shows again after the next load. */
  tracked?: TrackedOrder
  hasFailed: boolean
}

/**
 * Shows one order, and loads it again whenever the company changes it. Several loads may run at the same time, and
 * their answers may come in the wrong order. An answer is ignored if a later one shows already. A failure is ignored
 * while a later load is running.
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

  /** Loads the order, and tells the customer if that fails. */
  async function load() {
    if (shown.current().hasFailed) shown.set({ ...shown.current(), hasFailed: false })
    if ((await reload()) !== 'failed') return
    lastShown = lastBegun
    shown.set({ ...shown.current(), hasFailed: true })
    toastAlertMessage('Failed to load order details')
  }

  /** Returns the function that ends it. Loads that are still running then don't count. */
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
