import { useRef, useState } from 'react'

/** For work that takes a moment: while one piece runs, no other is started. The work must not reject. */
export function useOneAtATime() {
  const [isBusy, setBusy] = useState(false)
  // Two taps may come before the screen is drawn again.
  const isRunning = useRef(false)
  const run = (work: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    void work().finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }
  return [isBusy, run] as const
}
