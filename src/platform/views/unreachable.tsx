import { View } from 'react-native'
import type { UnreachableProps } from './unreachable.types'

export function Unreachable({ when, ...others }: UnreachableProps) {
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
