import { useEffect } from 'react'
import { askForButtons } from '@/ui/bars/systemSigns'
import { useIsInFront } from '@/ui/useIsInFront'

/** Part of what darkens the whole app: on the darkened ground the phone's buttons are light. */
export function LightButtons() {
  const isInFront = useIsInFront()
  useEffect(() => (isInFront ? askForButtons('light', 'window') : undefined), [isInFront])
  return null
}
