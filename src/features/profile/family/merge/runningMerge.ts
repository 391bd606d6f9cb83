import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

// The step that started a merge may be closed before it ends. Another step must not start an opposite one meanwhile.
const latest = createObservable<{ session: number } | undefined>(undefined)

/** A merge may still run after a logout. It must not hold up the next customer's. */
const isRunning = () => latest.current()?.session === currentSession()

export const useIsMergeRunning = () => useSyncExternalStore(latest.subscribe, isRunning)

/** Starts nothing while another merge runs. The work must not reject. */
export function runMerge(work: () => Promise<void>) {
  if (isRunning()) return
  const merge = { session: currentSession() }
  latest.set(merge)
  void work().finally(() => {
    if (latest.current() === merge) latest.set(undefined)
  })
}
