/*
 * Turns one depth into Android's elevation and the iOS shadow: 2 gives an offset of 1.
 */
import type { ViewStyle } from 'react-native'

export const elevationShadowStyle = (depth: number) =>
  ({
    elevation: Math.abs(depth),
    shadowOffset: { width: 0, height: 0.5 * depth },
    shadowOpacity: 0.034 * depth,
    shadowRadius: 0.627 * Math.abs(depth),
  }) satisfies ViewStyle
