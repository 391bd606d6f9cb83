import type { NativeDriver } from './nativeDriver.types'

/** While an interaction runs, no list draws further rows. */
export const nativeDriver: NativeDriver = { useNativeDriver: false, isInteraction: false }
