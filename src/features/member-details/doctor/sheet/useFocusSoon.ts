import { useEffect, type RefObject } from 'react'
import type { TextInput } from 'react-native'

/** A sheet follows the keyboard only once it has been laid out. */
const DELAY_MS = 100

export function useFocusSoon(field: RefObject<TextInput | null>): void {
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), DELAY_MS)
    return () => clearTimeout(timer)
  }, [field])
}
