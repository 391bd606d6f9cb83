import { useEffect, useRef } from 'react'
import { Keyboard, View } from 'react-native'
import type { UnreachableProps } from './unreachable.types'

export function Unreachable({ when, keepsKeyboard, ...others }: UnreachableProps) {
  // Android lets a field in the covered view keep its keyboard, which would then cover the view in front.
  const wasInReach = useRef(false)
  useEffect(() => {
    if (when && wasInReach.current && !keepsKeyboard) Keyboard.dismiss()
    wasInReach.current = !when
  }, [when, keepsKeyboard])
  return (
    <View
      {...others}
      // Otherwise it is a native view only while `when` is true. Each change would then move all its content to another
      // parent.
      collapsable={false}
      pointerEvents={when ? 'none' : others.pointerEvents}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    />
  )
}
