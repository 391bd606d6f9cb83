import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StorageKeys } from '@/core/store/storageKeys'
import { slowStore } from '@/platform/storage/slowStore'
import { useIsStillHere } from '@/ui/useIsStillHere'

const FLAG = StorageKeys.HAS_SHOWN_HEALTH_PROFILE_TUTORIAL
const SHOWN_AFTER_MS = 2_500

/** Explains once what the button for quick actions is for. It counts as shown when the customer sees it, not before. */
export function useTutorial(isButtonShown: boolean) {
  const [isDue, setDue] = useState(false)
  const isStillHere = useIsStillHere()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isTutorialVisible = isDue && isButtonShown

  async function plan() {
    if ((await slowStore.getText(FLAG)) === 'true') return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => isStillHere() && setDue(true), SHOWN_AFTER_MS)
  }

  const remember = useEffectEvent(() => {
    if (isStillHere()) slowStore.setText(FLAG, 'true').catch(() => undefined)
  })
  useEffect(() => {
    if (isTutorialVisible) remember()
  }, [isTutorialVisible])

  return {
    isTutorialVisible,
    planTutorial: () => void plan().catch(() => undefined),
    closeTutorial: () => setDue(false),
  }
}
