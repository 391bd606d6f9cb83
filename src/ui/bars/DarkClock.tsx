import { useEffect } from 'react'
import { askForClock } from '@/ui/bars/systemSigns'

/**
 * Put this into a window that is white up to its upper edge. It makes the phone's clock dark, even over a dark screen.
 */
export function DarkClock() {
  useEffect(() => askForClock('dark', 'window'), [])
  return null
}
