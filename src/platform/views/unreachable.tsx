import { View } from 'react-native'
import type { UnreachableProps } from './unreachable.types'

export function Unreachable({ when, ...others }: UnreachableProps) {
  return (
    <View
      {...others}
      pointerEvents={when ? 'none' : others.pointerEvents}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    />
  )
}
