import { hasSucceeded } from '@/core/hasSucceeded'
import { withinLimit } from '@/core/http/keepTrying'
import { untilLogout } from '@/core/store/session'

/** One of several tries to store the same thing. */
export type Try = {
  /** Resolves once the tries before this one have ended, to the time when this one began. */
  begunAt: Promise<number>
  end: Promise<void>
  request: AbortController
}

/**
 * Photos may need this long over a slow line. A phone's connection can also die without notice, and an upload would then
 * hold up the next one for even longer.
 */
const LONGEST_TRY_MS = 120_000
/** An ended request may have left the phone already. It gets this time to arrive before anybody looks for it. */
const ARRIVAL_MS = 10_000

/**
 * Sends something after the last try has ended. If the last try has had its time, this ends it, and its answer counts as
 * lost. `send` is told whether the last try has succeeded.
 */
export function tryAfter(
  last: Try | undefined,
  send: (signal: AbortSignal, isDone: boolean) => Promise<void>,
): Try {
  const request = new AbortController()
  const turn = last ? hasSucceededInTime(last) : Promise.resolve(false)
  return {
    begunAt: turn.then(() => Date.now()),
    end: turn.then(isDone => send(request.signal, isDone)),
    request,
  }
}

async function hasSucceededInTime({ begunAt, end, request }: Try) {
  const msLeft = (await begunAt) + LONGEST_TRY_MS - Date.now()
  const outcome = hasSucceeded(end)
  const ending = outcome.then(() => true)
  if (await untilLogout(withinLimit(ending, msLeft))) return outcome
  request.abort()
  await untilLogout(new Promise<void>(resolve => setTimeout(resolve, ARRIVAL_MS)))
  return false
}
