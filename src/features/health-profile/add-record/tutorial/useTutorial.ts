import { useEffect, useEffectEvent, useState } from 'react'
import { StorageKeys } from '@/core/store/storageKeys'
import { slowStore } from '@/platform/storage/slowStore'
import { useIsInSight } from '@/ui/sheets/SheetHost'
import { useIsStillHere } from '@/ui/useIsStillHere'

const FLAG = StorageKeys.HAS_SHOWN_HEALTH_PROFILE_TUTORIAL
const SHOWN_AFTER_MS = 2_500

type PageState = {
  /** The last load of the values succeeded, even if there were none. */
  isLoaded: boolean
  isButtonShown: boolean
}

/**
 * Explains the button for quick actions once, but never while a failure is shown. The tutorial counts as shown only
 * when the customer has seen it.
 */
export function useTutorial({ isLoaded, isButtonShown }: PageState) {
  const [isDue, setDue] = useState(false)
  const isStillHere = useIsStillHere()
  const isInSight = useIsInSight()
  const isTutorialVisible = isDue && isLoaded && isButtonShown && isInSight

  const show = useEffectEvent(async () => {
    if ((await slowStore.getText(FLAG)) !== 'true' && isStillHere()) setDue(true)
  })
  useEffect(() => {
    if (!isLoaded) return
    const timer = setTimeout(() => void show().catch(() => undefined), SHOWN_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isLoaded])

  useEffect(() => {
    if (isTutorialVisible) slowStore.setText(FLAG, 'true').catch(() => undefined)
  }, [isTutorialVisible])

  return { isTutorialVisible, closeTutorial: () => setDue(false) }
}
