import { useEffect, useState, useSyncExternalStore } from 'react'
import type { OrderRecord } from '@/core/api/orderRecords'
import { createObservable, type Observable } from '@/core/observable'

const SECOND_MS = 1000

/** The order names the seconds that are left; this, the moment when they are over. */
function expiryOf(order: OrderRecord | undefined) {
  const secondsLeft = order?.auto_cancellation_details?.order_expiry
  return secondsLeft ? Date.now() + secondsLeft * SECOND_MS : 0
}

/** When the company cancels the order unless it is paid. An answer without it leaves it as it is. */
export function useExpiry(order: OrderRecord | undefined): Observable<number> {
  const [expiry] = useState(() => createObservable(expiryOf(order)))
  useEffect(() => {
    const latest = expiryOf(order)
    if (latest) expiry.set(latest)
  }, [order, expiry])
  return expiry
}

/** Whole seconds until then, down to 0. Draws its component anew with each. */
export function useSecondsLeft(expiry: Observable<number>): number {
  const endsAt = useSyncExternalStore(expiry.subscribe, expiry.current)
  return useSyncExternalStore(
    onTick => tickUntil(endsAt, onTick),
    () => Math.max(0, Math.ceil((endsAt - Date.now()) / SECOND_MS)),
  )
}

/** By the clock, not by counting: a phone in the pocket halts the app's timers. */
function tickUntil(endsAt: number, onTick: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  function wait() {
    const leftMs = endsAt - Date.now()
    if (leftMs > 0) timer = setTimeout(tick, leftMs % SECOND_MS || SECOND_MS)
  }
  function tick() {
    onTick()
    wait()
  }
  wait()
  return () => clearTimeout(timer)
}

/** 125 seconds are "02:05 mins". */
export function countdownText(secondsLeft: number): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  return `${twoDigits(Math.floor(secondsLeft / 60))}:${twoDigits(secondsLeft % 60)} mins`
}
