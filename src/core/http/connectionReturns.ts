import { createObservable, type Observable } from '@/core/observable'
import { network } from '@/platform/device/network'

const count = createObservable(0)
let isWatching = false
let isLost = false

function watch() {
  if (isWatching) return
  isWatching = true
  isLost = network.isConnected() === false
  network.onChange(isConnected => {
    if (isConnected && isLost) count.set(count.current() + 1)
    if (isConnected !== null) isLost = !isConnected
  })
}

/**
 * Counts how often the connection has come back. A failed request is worth another try if the count has grown since the
 * request began. The request may fail only after the connection has returned, and would miss that event.
 */
export const connectionReturns: Omit<Observable<number>, 'set'> = {
  current: count.current,
  subscribe(listener) {
    watch()
    return count.subscribe(listener)
  },
}
