import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react'
import { getReasons, type OrderReason } from '@/core/api/ordersApi'
import { quietMoment } from '@/platform/device/quietMoment'

type Reasons = { rescheduleReasons: OrderReason[]; cancellationReasons: OrderReason[] }

const RESCHEDULE = 1
const CANCELLATION = 2

const ReasonsContext = createContext<Partial<Reasons>>({})

export const useReasonsInfo = () => useContext(ReasonsContext)

/**
 * The reasons for moving or cancelling an order. The app asks for them once after each start. If they can't be loaded,
 * the list stays empty.
 */
export function ReasonsProvider({ children }: { children: ReactNode }) {
  const rescheduleReasons = useReasons(RESCHEDULE)
  const cancellationReasons = useReasons(CANCELLATION)
  const value = useMemo(
    () => ({ rescheduleReasons, cancellationReasons }),
    [rescheduleReasons, cancellationReasons],
  )
  return <ReasonsContext value={value}>{children}</ReasonsContext>
}

function useReasons(type: typeof RESCHEDULE | typeof CANCELLATION): OrderReason[] {
  const [reasons, setReasons] = useState<OrderReason[]>([])
  useEffect(() => {
    quietMoment()
      .then(() => getReasons(type))
      .then(setReasons)
      .catch(() => undefined)
  }, [type])
  return reasons
}
