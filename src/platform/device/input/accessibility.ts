import { AccessibilityInfo, Platform } from 'react-native'
import type { Accessibility } from './accessibility.types'

export const accessibility: Accessibility = {
  moveFocusTo: view => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
  announce: text => AccessibilityInfo.announceForAccessibility(text),
  prefersSolidColors: async () => Platform.OS === 'ios' && AccessibilityInfo.isReduceTransparencyEnabled(),
  prefersReducedMotion: () => AccessibilityInfo.isReduceMotionEnabled(),
}
