import { useState } from 'react'

/**
 * Keeps the same list while its heights are the same: a new one would send a sheet that is still opening back to its
 * first position.
 */
export function useUnchanged<Height extends number | string>(heights: Height[]): Height[] {
  const [kept, setKept] = useState(heights)
  if (kept.join() !== heights.join()) setKept(heights)
  return kept
}
