import { useEffect, useState, useSyncExternalStore } from 'react'
import { network } from '@/platform/device/network'

/** Whether the phone is online; null while it doesn't know yet. */
export const useConnectivity = () => useSyncExternalStore(network.onChange, network.isConnected)

/** The value as it was when it last stayed the same for so long. */
export function useSettledValue<Value>(value: Value, settleMs: number): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), settleMs)
    return () => clearTimeout(timer)
  }, [value, settleMs])
  return settled
}
