import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import type { SafeAreaRootProps, StartInsets } from './safeArea.types'

export const startInsets: StartInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 }

/** It starts with what is known already, so that the first picture needn't wait for a measurement. */
export const SafeAreaRoot = ({ children }: SafeAreaRootProps) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
)
