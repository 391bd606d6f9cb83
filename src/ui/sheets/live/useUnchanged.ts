import { useState } from 'react'

/**
 * Returns the old list while the heights in it are the same. A new list would send a sheet that is still opening back
 * to its first position.
 */
export function useUnchanged<Height extends number | string>(heights: Height[]): Height[] {
  const [kept, setKept] = useState(heights)
  if (kept.join() !== heights.join()) setKept(heights)
  return kept
}
