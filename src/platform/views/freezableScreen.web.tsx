import { Suspense, use, useEffect, useState } from 'react'
import type { FreezableScreenProps } from './freezableScreen.types'

const never = new Promise<never>(() => undefined)

export function FreezableScreen({ isHidden, children }: FreezableScreenProps) {
  // Drawn once more before it freezes: the screen has to learn that it is not in front any more.
  const [hasLearned, setLearned] = useState(false)
  useEffect(() => {
    if (hasLearned === isHidden) return
    const timer = setTimeout(() => setLearned(isHidden))
    return () => clearTimeout(timer)
  }, [hasLearned, isHidden])
  return (
    <Suspense fallback={null}>
      <Content isFrozen={isHidden && hasLearned}>{children}</Content>
    </Suspense>
  )
}

/** React leaves alone, hidden and with its state, what waits for something. */
function Content({ isFrozen, children }: Pick<FreezableScreenProps, 'children'> & { isFrozen: boolean }) {
  if (isFrozen) use(never)
  return children
}
