import { useState } from 'react'
import { layoutAnimation } from '@/platform/views/motion/layoutAnimation'

export const TOGGLE_MS = 300

/** An accordion's state: at first no entry is open, and never more than one. */
export function useOpenEntry() {
  const [openIndex, setOpenIndex] = useState<number>()
  function toggle(index: number) {
    layoutAnimation.easeNextLayout(TOGGLE_MS)
    setOpenIndex(open => (open === index ? undefined : index))
  }
  return [openIndex, toggle] as const
}
