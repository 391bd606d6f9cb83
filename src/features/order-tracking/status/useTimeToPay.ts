import { useEffect, useState } from 'react'
import type { OrderRecord } from '@/core/api/orderRecords'
import { createCountdown } from '@/core/dates/countdown'

/** The seconds until the company cancels the unpaid order. If an answer doesn't name them, the countdown goes on. */
export function useTimeToPay(order: OrderRecord) {
  const [{ secondsLeft, start, stop }] = useState(createCountdown)
  useEffect(() => {
    const seconds = order.auto_cancellation_details?.order_expiry
    if (seconds) start(seconds)
  }, [order, start])
  useEffect(() => stop, [stop])
  return secondsLeft
}
