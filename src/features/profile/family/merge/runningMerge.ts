import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

// The step that started a merge may be closed before the merge ends. Until then, no other step may start an opposite
// one.
const latest = createObservable<{ session: number } | undefined>(undefined)

/** A merge may still run after a logout. It must not block the next customer's merges. */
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
