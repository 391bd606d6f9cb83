import { startTransition, useEffect, useEffectEvent, useState } from 'react'

type Stage = 'first fold' | 'rows' | 'footer'

/**
 * The page comes in three steps: its first fold, its rows with one scroll, and its footer. So no step waits for the
 * next.
 */
export function useEntrance(firstScroll: () => Promise<void>): Stage {
  const [stage, setStage] = useState<Stage>('first fold')
  const goOn = useEffectEvent(() => {
    if (stage === 'first fold') setStage('rows')
    if (stage === 'rows') void firstScroll().then(() => startTransition(() => setStage('footer')))
  })
  useEffect(() => {
    // After one frame the list has drawn and measured the step.
    const frame = requestAnimationFrame(() => goOn())
    return () => cancelAnimationFrame(frame)
  }, [stage])
  return stage
}
