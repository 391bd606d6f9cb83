import { GestureHandlerRootView } from 'react-native-gesture-handler'
import type { GestureRootProps } from './gestureRoot.types'

// Its own style already fills the parent.
export const GestureRoot = ({ children }: GestureRootProps) => (
  <GestureHandlerRootView>{children}</GestureHandlerRootView>
)
