import { useRef, useState } from 'react'
import { StorageKeys } from '@/core/store/storageKeys'
import { slowStore } from '@/platform/storage/slowStore'

const FLAG = StorageKeys.HAS_SHOWN_HEALTH_PROFILE_TUTORIAL
const SHOWN_AFTER_MS = 2_500

/** Explains once, on a customer's first visit, what the button for quick actions is for. */
export function useTutorial() {
  const [isVisible, setVisible] = useState(false)
  const isPlanned = useRef(false)

  async function plan() {
    if ((await slowStore.getText(FLAG)) === 'true' || isPlanned.current) return
    isPlanned.current = true
    setTimeout(() => {
      setVisible(true)
      void slowStore.setText(FLAG, 'true')
    }, SHOWN_AFTER_MS)
  }

  return {
    isTutorialVisible: isVisible,
    planTutorial: () => void plan().catch(() => undefined),
    closeTutorial: () => setVisible(false),
  }
}
