import { useRef } from 'react'

/** So long after a press, a button with two faces, such as `ToggleButton`, may still show the old one. */
export const REST_MS = 420

/** For a button whose second press undoes the first: of a double tap only the first counts. */
export function useFirstTapOnly() {
  const isResting = useRef(false)
  return (press: () => void) => {
    if (isResting.current) return
    isResting.current = true
    // Counted from the next frame: while a slow phone draws it, the second tap is waiting already.
    requestAnimationFrame(() => setTimeout(() => (isResting.current = false), REST_MS))
    press()
  }
}
