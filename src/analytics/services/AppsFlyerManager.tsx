/*
 * Feeds what the attribution service reports into the store, and tells that service who the
 * customer is. The component renders nothing and works through two effects: one hands over the
 * customer's id, the other subscribes to installs and links and then starts the service. Both
 * kinds of report are first turned into plain records, then dispatched.
 */
import { useEffect } from 'react'
import { handleDeeplinkData, handleSourceData, setAppsFlyerId } from '@/analytics/deeplinks/deeplinkingSlice'
import { getDeviceToken } from '@/analytics/push/pushToken'
import {
  AFInit,
  AFUnInstallListener,
  appsFlyerEventNames,
  appsFlyerEventParameters,
  AppsFlyerGetUID,
  AppsFlyerInstanceCUId,
  AppsFlyerInstanceEvent,
} from '@/analytics/services/appsFlyer'
import { quietly } from '@/analytics/services/sendQueue'
import { isRecord } from '@/core/plainObjects'
import type { AppDispatch } from '@/core/store/state'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { attribution } from '@/platform/outside/analytics/attribution'
import { engagement } from '@/platform/outside/analytics/engagement'

/** The `media_source` of a link that was opened from one of the engagement service's notifications. */
const CLEVERTAP_NOTIFICATION = 'clever_tap'

/** Connects the attribution service. It tells which campaign brought the customer, and which link opened the app. */
export function AppsFlyerManager({ isEnabled }: { isEnabled: boolean }) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(state => state.user.uuid)

  useEffect(() => {
    if (customerId) AppsFlyerInstanceCUId(customerId)
  }, [customerId])

  useEffect(() => {
    if (!isEnabled) return
    // Both listeners must be in place before `AFInit`, or the link that opened the app could be
    // reported with nobody listening.
    const stopInstalls = attribution.onInstallConversion(data =>
      onInstallConversion(asRecord(data), dispatch),
    )
    const stopLinks = attribution.onDeepLink(data => onDeepLink(asRecord(data), dispatch))
    AFInit()
    getDeviceToken(AFUnInstallListener)
    return () => {
      stopInstalls()
      stopLinks()
    }
  }, [isEnabled, dispatch])

  return null
}

type Data = Record<string, unknown>

/**
 * Anything that isn't a record becomes `{}`, so the handlers can read fields without checks, and
 * `onDeepLink` can drop it as empty.
 */
const asRecord = (data: unknown): Data => (isRecord(data) ? { ...data } : {})

function onInstallConversion(data: Data, dispatch: AppDispatch) {
  dispatch(handleSourceData(data))
  // The id arrives later and is stored by itself. The event below doesn't wait for it.
  void quietly(async () => dispatch(setAppsFlyerId(await AppsFlyerGetUID())))
  AppsFlyerInstanceEvent(appsFlyerEventNames.appOpened, {
    [appsFlyerEventParameters.timeStamp]: Date.now(),
    [appsFlyerEventParameters.isFirstLaunch]: String(data.is_first_launch) === 'true',
  })
}

function onDeepLink(data: Data, dispatch: AppDispatch) {
  if (Object.keys(data).length === 0) return
  dispatch(handleDeeplinkData(data))
  // Both conditions matter: a link from another source may carry a `messageId` too, and it must
  // not count as a click on a notification.
  if (data.media_source === CLEVERTAP_NOTIFICATION && data.messageId) {
    engagement.pushInboxNotificationClicked(String(data.messageId))
  }
}
