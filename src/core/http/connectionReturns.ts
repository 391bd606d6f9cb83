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
 * How often the connection has come back. What failed is worth another try once there have been more returns than
 * when it began: it may fail only after the return that it missed.
 */
export const connectionReturns: Omit<Observable<number>, 'set'> = {
  current: count.current,
  subscribe(listener) {
    watch()
    return count.subscribe(listener)
  },
}
