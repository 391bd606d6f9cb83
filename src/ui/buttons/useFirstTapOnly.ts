import { useRef } from 'react'

/** After a press, a button with two faces, such as `ToggleButton`, may show the old face for this long. */
export const REST_MS = 420

/** For a button whose second press undoes the first: of a double tap only the first counts. */
export function useFirstTapOnly() {
  const isResting = useRef(false)
  return (press: () => void) => {
    if (isResting.current) return
    isResting.current = true
    // The time runs from the next frame on. While a slow phone draws that frame, the second tap is already waiting.
    requestAnimationFrame(() => setTimeout(() => (isResting.current = false), REST_MS))
    press()
  }
}
