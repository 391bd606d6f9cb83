import { useEffect } from 'react'
import { askForClock } from '@/ui/bars/systemSigns'

/** Part of a window that is white up to its upper edge: the clock is dark there, whatever screen lies behind. */
export function DarkClock() {
  useEffect(() => askForClock('dark', 'window'), [])
  return null
}
