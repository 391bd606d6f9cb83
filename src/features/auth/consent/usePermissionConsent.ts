import { useEffect, useState } from 'react'
import { MIXPANEL_EVENTS_CONSTANTS, MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { fastStorage } from '@/core/store/fastStorage'
import { StorageKeys } from '@/core/store/storageKeys'
import { system } from '@/platform/device/system'

const { PERMISSIONS_ASKED, PERMISSIONS_AGREED } = MIXPANEL_EVENTS_CONSTANTS.LOGIN

/** Whether the customer still has to learn what the app uses of an Android phone. They agree only once. */
export function usePermissionConsent(isEnabled: boolean) {
  const [isAsked, setAsked] = useState(false)

  useEffect(() => {
    const check = async () => {
      if (system.os !== 'android' || !isEnabled) return
      if (await fastStorage.getItem(StorageKeys.USER_PERMISSION_CONSENT)) return
      MixpanelInstanceEvent(PERMISSIONS_ASKED)
      setAsked(true)
    }
    // Waits a frame, so that the login screen is drawn first.
    const frame = requestAnimationFrame(() => void check())
    return () => cancelAnimationFrame(frame)
  }, [isEnabled])

  useEffect(() => {
    if (isAsked) MixpanelInstanceEvent(PERMISSIONS_ASKED)
  }, [isAsked])

  return {
    isAsked,
    endAsking: () => setAsked(false),
    async keepConsent() {
      MixpanelInstanceEvent(PERMISSIONS_AGREED)
      await fastStorage.setItem(StorageKeys.USER_PERMISSION_CONSENT, 'Agreed')
    },
  }
}
