import { useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** Up to here the customer still looks at the list's beginning. */
const BEGINNING = 80

/**
 * Props for a `FlashList` that gets new rows at its top while the customer reads. At the beginning they come into view;
 * further down nothing moves.
 */
export function useKeptPlace() {
  const [isAtBeginning, setAtBeginning] = useState(true)
  return {
    maintainVisibleContentPosition: { disabled: isAtBeginning },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setAtBeginning(nativeEvent.contentOffset.y < BEGINNING),
  }
}
