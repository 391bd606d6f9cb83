import { useEffect } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { picture } from '@/core/config/addresses'
import { useAppSelector } from '@/core/store/state'
import { AppUpdateCard } from '@/features/home/sections/update/AppUpdateCard'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import { updates } from '@/platform/outside/updates/updates'
import { UPDATE_STATUS } from '@/platform/outside/updates/updates.types'

/** Offers to restart into an update that was installed in the background. */
export function AppUpdateSection() {
  const isWaiting = useAppSelector(({ update }) => update.status === UPDATE_STATUS.installing)

  useEffect(() => {
    if (isWaiting) sendToAllButFirebase(EventNames.codepushCardShown)
  }, [isWaiting])

  if (!isWaiting) return <NoDataFallbackComponent />
  return (
    <AppUpdateCard
      IconUrl={picture('appUpdate')}
      title="App update available"
      subText="We have fixed some issues and added some cool features in this update."
      onUpdatePress={restart}
    />
  )
}

function restart() {
  sendToAllButFirebase(EventNames.codepushUpdateCtaClicked)
  updates.restart({ onlyIfPending: false }).catch(() => undefined)
}
