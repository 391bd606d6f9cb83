import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { LONGEST_ATTEMPT_MS } from '@/core/http/keepTrying'
import { whileWanted } from '@/core/whileWanted'

/**
 * Asks when the caller is first drawn, with each new question, and again after each of the `changes`. Without a question
 * it waits. Only the newest answer is heard; one that is undefined counts as a failure.
 */
export function useAnswer<Answer>(
  question: string | undefined,
  ask: () => Promise<Answer>,
  /** Called without an answer after a failure. */
  onEnd: (answer?: Answer) => void = () => {},
  changes = 0,
) {
  const [attempt, setAttempt] = useState(1)
  const [refreshes, setRefreshes] = useState(0)
  const [last, setLast] = useState<{ question: string; answer?: Answer }>()
  /** When something was asked for otherwise than by `refresh`, if it hasn't ended yet. */
  const awaitedSince = useRef<number>(undefined)
  const onRefreshed = useRef<(hasCome: boolean) => void>(undefined)
  const start = useEffectEvent(ask)
  const end = useEffectEvent((asked: string, answer?: Answer) => {
    // It may end just as the question changes, before the effect does.
    if (asked !== question) return
    onRefreshed.current?.(answer !== undefined)
    onRefreshed.current = undefined
    if (answer === undefined && awaitedSince.current === undefined) return
    awaitedSince.current = undefined
    setLast({ question, answer })
    onEnd(answer)
  })

  useEffect(() => void (awaitedSince.current = Date.now()), [question, attempt, changes])
  useEffect(() => {
    if (question === undefined) return
    return whileWanted(
      start(),
      answer => end(question, answer),
      () => end(question),
    )
  }, [question, attempt, changes, refreshes])

  const askAgain = () => setAttempt(before => before + 1)
  return {
    /** The last question's answer, also while the next one is on its way. A failure removes it. */
    answer: last?.answer,
    /** Nothing has come for this question yet. */
    isLoading: question !== undefined && last?.question !== question,
    hasFailed: last !== undefined && last.answer === undefined,
    /** Asks quietly: all stays as it is until the answer has come. */
    askAgain,
    /**
     * As `askAgain`, but a failure changes nothing, and nobody hears of it, unless something else is awaited, too: then
     * its answer is enough. Resolves to whether an answer has come.
     */
    refresh: () =>
      new Promise<boolean>(resolve => {
        onRefreshed.current = resolve
        const isUnderWay = Date.now() - (awaitedSince.current ?? 0) < LONGEST_ATTEMPT_MS
        if (!isUnderWay) setRefreshes(before => before + 1)
      }),
    /** Asks as if for the first time, and `isLoading` meanwhile. */
    retry() {
      setLast(undefined)
      askAgain()
    },
  }
}
