import { useState } from 'react'
import { hasSucceeded } from '@/core/hasSucceeded'
import { createNewestRun } from '@/core/newestRun'

/** The reason why a list has no rows yet: they are on their way or, with `onRetry`, the request failed. */
export type Missing = { onRetry?: () => void }

/**
 * Fetches a list, and tells whether an empty list is really empty or hasn't come yet. `missing` is set after a failure,
 * too, even if an earlier answer is there. A screen that has rows to show can ignore it. Only the newest answer counts.
 */
export function useLoad<Answer>(
  isKnown: boolean,
  ask: () => Promise<Answer>,
  onAnswer: (answer: Answer) => void = () => {},
) {
  const [state, setState] = useState<'awaited' | 'known' | 'failed'>(isKnown ? 'known' : 'awaited')
  const [request] = useState(createNewestRun)

  /** Returns whether the answer has come. */
  async function load(): Promise<boolean> {
    const signal = request.begin()
    setState(before => (before === 'failed' ? 'awaited' : before))
    const hasCome = await hasSucceeded(ask().then(answer => signal.aborted || onAnswer(answer)))
    if (!signal.aborted) setState(hasCome ? 'known' : 'failed')
    return hasCome
  }

  const missing: Missing | undefined =
    state === 'known' ? undefined : state === 'failed' ? { onRetry: () => void load() } : {}
  return { load, missing }
}
