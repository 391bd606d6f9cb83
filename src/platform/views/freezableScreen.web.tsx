import { useEffect, useState } from 'react'
import { UIManager } from 'react-native'
import type { FreezableScreenProps } from './freezableScreen.types'
import { Freeze } from './Freeze'

// A screen is hidden a moment before it freezes. In that moment its views would learn that their size is 0, and a pager
// would throw its other pages away. Phones don't report the layout of hidden views.
const { measure } = UIManager
UIManager.measure = (view, report) =>
  measure(view, (...box) => (view as unknown as Element).getClientRects().length > 0 && report(...box))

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
