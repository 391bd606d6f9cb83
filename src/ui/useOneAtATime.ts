import { useRef, useState } from 'react'
import { lastWords } from '@/core/messages/messageStore'

/**
 * For work that takes a moment: while one piece runs, no other is started. The message with which one has ended, mostly
 * of its failure, goes when the next one starts. The work must not reject.
 */
export function useOneAtATime() {
  const [isBusy, setBusy] = useState(false)
  // Two taps may come before the screen is drawn again.
  const isRunning = useRef(false)
  const withdrawMessage = useRef<() => void>(undefined)
  const run = (work: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    withdrawMessage.current?.()
    void work().finally(() => {
      withdrawMessage.current = lastWords()
      isRunning.current = false
      setBusy(false)
    })
  }
  return [isBusy, run] as const
}
