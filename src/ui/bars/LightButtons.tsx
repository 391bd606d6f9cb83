import { useEffect } from 'react'
import { askForButtons } from '@/ui/bars/systemSigns'
import { useIsInFront } from '@/ui/useIsInFront'

/** Put this into a view that darkens the whole app. It makes the phone's own buttons light. */
export function LightButtons() {
  const isInFront = useIsInFront()
  useEffect(() => (isInFront ? askForButtons('light', 'window') : undefined), [isInFront])
  return null
}
