import { useEffect, useRef } from 'react'
import { Keyboard, View } from 'react-native'
import type { UnreachableProps } from './unreachable.types'

export function Unreachable({ when, keepsKeyboard, ...others }: UnreachableProps) {
  // Android leaves a field in it the keyboard, which would cover what has come in front.
  const wasInReach = useRef(false)
  useEffect(() => {
    if (when && wasInReach.current && !keepsKeyboard) Keyboard.dismiss()
    wasInReach.current = !when
  }, [when, keepsKeyboard])
  return (
    <View
      {...others}
      // Otherwise it is a native view only while `when` is true, and each change moves all it holds to another parent.
      collapsable={false}
      pointerEvents={when ? 'none' : others.pointerEvents}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    />
  )
}
