import { useEffect } from 'react'
import { askForClock } from '@/ui/bars/systemSigns'

/**
 * Goes into a window that is white up to its upper edge: it makes the phone's clock dark, whatever screen lies behind.
 */
export function DarkClock() {
  useEffect(() => askForClock('dark', 'window'), [])
  return null
}
