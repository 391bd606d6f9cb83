import { useEffect } from 'react'
import { useCurrentScreenKey } from '@/core/navigation/useRootRouteName'
import { DOUBLE_TAP_MS } from '@/ui/dialogs/DoubleTapShield'
import { REACH, type ScreenShieldProps } from './ScreenShield.types'

const lastPress = { x: -Infinity, y: -Infinity }
addEventListener(
  'pointerdown',
  ({ clientX, clientY }) => Object.assign(lastPress, { x: clientX, y: clientY }),
  true,
)

const shield = document.createElement('div')
shield.style.cssText = `position: fixed; z-index: 9998; width: ${2 * REACH}px; height: ${2 * REACH}px`
// The shield goes as soon as the customer scrolls.
for (const scroll of ['wheel', 'touchmove'])
  shield.addEventListener(scroll, () => shield.remove(), { passive: true })

export function ScreenShield({ children }: ScreenShieldProps) {
  const screen = useCurrentScreenKey()
  useEffect(() => {
    if (lastPress.x < 0) return
    shield.style.left = `${lastPress.x - REACH}px`
    shield.style.top = `${lastPress.y - REACH}px`
    document.body.append(shield)
    const timer = setTimeout(() => shield.remove(), DOUBLE_TAP_MS)
    return () => clearTimeout(timer)
  }, [screen])
  return children
}
