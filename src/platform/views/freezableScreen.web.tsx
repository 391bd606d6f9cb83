import { useEffect, useState } from 'react'
import type { FreezableScreenProps } from './freezableScreen.types'
import { Freeze } from './Freeze'

export function FreezableScreen({ isHidden, children }: FreezableScreenProps) {
  // Drawn once more before it freezes: the screen has to learn that it is not in front any more.
  const [hasLearned, setLearned] = useState(false)
  useEffect(() => {
    if (hasLearned === isHidden) return
    const timer = setTimeout(() => setLearned(isHidden))
    return () => clearTimeout(timer)
  }, [hasLearned, isHidden])
  return <Freeze freeze={isHidden && hasLearned}>{children}</Freeze>
}
