import { useEffect, useRef, type DependencyList, type EffectCallback } from 'react'

/** An effect that doesn't run after the first drawing. */
export function useUpdateEffect(effect: EffectCallback, dependencies: DependencyList) {
  const isFirst = useRef(true)
  useEffect(() => {
    if (!isFirst.current) return effect()
    isFirst.current = false
    // The caller's list decides.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, dependencies)
}
