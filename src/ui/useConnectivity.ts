import { useSyncExternalStore } from 'react'
import { network } from '@/platform/device/network'

/** Whether the phone is online; null while it doesn't know yet. */
export const useConnectivity = () => useSyncExternalStore(network.onChange, network.isConnected)
