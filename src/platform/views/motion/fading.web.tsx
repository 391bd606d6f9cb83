import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { FadingProps } from './fading.types'

const DURATION_MS = 300

// The browser fades by itself. The phones' library is so large that the first screen would have to wait for it.
export function Fading({ leavesAtOnce: _always, ...others }: FadingProps) {
  const view = useRef<View>(null)
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const element = view.current as unknown as HTMLElement
    element.animate({ opacity: [0, 1] }, DURATION_MS)
  }, [])
  return <View {...others} ref={view} />
}
