import { startTransition, useEffect, useEffectEvent, useState } from 'react'

type Stage = 'first fold' | 'rows' | 'footer'

/** The page comes in three steps, so that none waits for the next: its first fold, its rows with one scroll, its footer. */
export function useEntrance(firstScroll: () => Promise<void>): Stage {
  const [stage, setStage] = useState<Stage>('first fold')
  const scroll = useEffectEvent(firstScroll)

  useEffect(() => {
    if (stage === 'rows') void scroll().then(() => startTransition(() => setStage('footer')))
    if (stage !== 'first fold') return
    const frame = requestAnimationFrame(() => setStage('rows'))
    return () => cancelAnimationFrame(frame)
  }, [stage])

  return stage
}
