import { useRef, useState } from 'react'
import { lastWords } from '@/core/messages/messageStore'

/**
 * For work that takes a moment: no other piece can start while one runs. If a piece ends with a message, usually about
 * its failure, the message goes when the next piece starts. The work must not reject.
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
