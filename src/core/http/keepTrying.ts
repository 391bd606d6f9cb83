import { network } from '@/platform/device/network'

const FIRST_PAUSE_MS = 2_000
const LONGEST_PAUSE_MS = 60_000
/** If a try takes longer, a new one may succeed. */
export const LONGEST_ATTEMPT_MS = 20_000

/**
 * Repeats a task until it says that it is done. It tries again at once when the connection returns. If the phone was
 * never offline, it waits between tries, longer each time. Returns the function that stops it.
 */
export function keepTrying(task: () => Promise<boolean>): () => void {
  let isStopped = false
  let isRunning = false
  let pauseMs = FIRST_PAUSE_MS
  let timer: ReturnType<typeof setTimeout> | undefined

  const stopWatching = network.onChange(isConnected => {
    if (!isConnected) return
    pauseMs = FIRST_PAUSE_MS
    void run()
  })

  function stop() {
    isStopped = true
    clearTimeout(timer)
    stopWatching()
  }

  async function run() {
    clearTimeout(timer)
    if (isRunning) return
    isRunning = true
    const isDone = await withinLimit(task(), LONGEST_ATTEMPT_MS)
    isRunning = false
    if (isStopped) return
    if (isDone) return stop()
    if (network.isConnected() === false) return
    timer = setTimeout(() => void run(), pauseMs)
    pauseMs = Math.min(pauseMs * 2, LONGEST_PAUSE_MS)
  }

  void run()
  return stop
}

/** Whether an attempt has succeeded in time. A longer one goes on, but nobody waits for it. */
export const withinLimit = (attempt: Promise<boolean>, longestMs: number) =>
  new Promise<boolean>(resolve => {
    const limit = setTimeout(() => resolve(false), longestMs)
    const end = (isDone: boolean) => {
      clearTimeout(limit)
      resolve(isDone)
    }
    attempt.then(end, () => end(false))
  })
