import { hasSucceeded } from '@/core/hasSucceeded'
import { withinLimit } from '@/core/http/keepTrying'
import { untilLogout } from '@/core/store/session'

/** One of several tries to store the same thing. */
export type Try = {
  /** Settled when the tries before this one have ended. */
  begin: Promise<unknown>
  end: Promise<void>
  request: AbortController
}

/** A phone's connection can die without notice. An upload would then hold up the next one for minutes. */
const LONGEST_WAIT_MS = 30_000
/** An ended request may have left the phone already. It gets this time to arrive before anybody looks for it. */
const ARRIVAL_MS = 10_000

/**
 * Sends something after the last try has ended. If that takes too long, this ends the last try, whose answer then counts
 * as lost. `send` is told whether the last try has succeeded.
 */
export function tryAfter(
  last: Try | undefined,
  send: (signal: AbortSignal, isDone: boolean) => Promise<void>,
): Try {
  const request = new AbortController()
  const begin = last ? hasSucceededInTime(last) : Promise.resolve(false)
  return { begin, end: begin.then(isDone => send(request.signal, isDone)), request }
}

async function hasSucceededInTime({ begin, end, request }: Try) {
  // Until then, it hasn't sent anything.
  await begin
  const outcome = hasSucceeded(end)
  const ending = outcome.then(() => true)
  if (await untilLogout(withinLimit(ending, LONGEST_WAIT_MS))) return outcome
  request.abort()
  await untilLogout(new Promise<void>(resolve => setTimeout(resolve, ARRIVAL_MS)))
  return false
}
