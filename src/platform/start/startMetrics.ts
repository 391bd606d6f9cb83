import { initialWindowMetrics } from 'react-native-safe-area-context'

/** The window and its safe area as they are when the app starts, so that the first picture needn't wait for them. */
export const startMetrics = initialWindowMetrics
