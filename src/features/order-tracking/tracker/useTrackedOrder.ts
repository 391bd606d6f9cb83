import { useEffect, useState, useSyncExternalStore } from 'react'
import type { OrderKey } from '@/core/api/orderRecords'
import { createOrderFollower } from '@/features/order-tracking/tracker/followOrder'

/** Always follows the same order. A new `refreshToken` loads it again. */
export function useTrackedOrder(key: OrderKey, refreshToken: unknown) {
  const [{ shown, reload, load, follow }] = useState(() => createOrderFollower(key))
  useEffect(() => follow(), [follow, refreshToken])
  return { ...useSyncExternalStore(shown.subscribe, shown.current), reload, load }
}
