/*
 * Keeps the connection's last known state from NetInfo's events. The first call of either method
 * starts one lasting subscription, and `latest` stays null until its first event.
 */
import NetInfo from '@react-native-community/netinfo'
import type { Connectivity, Network } from './network.types'

let latest: Connectivity = null
let isWatching = false

function watch() {
  if (isWatching) return
  isWatching = true
  NetInfo.addEventListener(({ isConnected }) => (latest = isConnected))
}

export const network: Network = {
  isConnected() {
    watch()
    return latest
  },
  onChange(listener) {
    watch()
    return NetInfo.addEventListener(({ isConnected }) => listener(isConnected))
  },
}
