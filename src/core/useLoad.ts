import { useState } from 'react'
import { hasSucceeded } from '@/core/hasSucceeded'
import { createNewestRun } from '@/core/newestRun'

/** Why a list's rows aren't known: they are on their way or, with `onRetry`, failed to come. */
export type Missing = { onRetry?: () => void }

/**
 * Fetches a list, and tells one that hasn't come from an empty one. A failure also puts in doubt what was known before:
 * `missing` is for whoever has no rows to show. Only the newest answer is heard.
 */
export function useLoad<Answer>(
  isKnown: boolean,
  ask: () => Promise<Answer>,
  onAnswer: (answer: Answer) => void = () => {},
) {
  const [state, setState] = useState<'awaited' | 'known' | 'failed'>(isKnown ? 'known' : 'awaited')
  const [request] = useState(createNewestRun)

  /** Says whether the answer has come. */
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
