import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

// The step that started a merge may be closed before it ends. Another step must not start an opposite one meanwhile.
const isRunning = createObservable(false)

export const useIsMergeRunning = () => useSyncExternalStore(isRunning.subscribe, isRunning.current)

/** Starts nothing while another merge runs. The work must not reject. */
export function runMerge(work: () => Promise<void>) {
  if (isRunning.current()) return
  isRunning.set(true)
  void work().finally(() => isRunning.set(false))
}
