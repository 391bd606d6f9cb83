import { useState } from 'react'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppSelector } from '@/core/store/state'
import { didItemsGotRemoved, didPriceChange } from '@/features/cart/cartSelectors'
import { lazyComponent } from '@/ui/loading/lazyComponent'

const FunnelAlert = lazyComponent(
  async () => (await import('@/features/cart/repricing/FunnelAlert')).FunnelAlert,
)
const NotServiceableModal = lazyComponent(
  async () => (await import('@/ui/city/NotServiceableModal')).NotServiceableModal,
)

/** What the customer is told about the city, over the screens of the app. Most starts have nothing to tell. */
export function Notices() {
  const { isNoticeVisible, closeNotice } = useLocationInfo()
  const isUnserved = useOnceTrue(isNoticeVisible)
  const isCartChanged = useOnceTrue(
    useAppSelector(state => didItemsGotRemoved(state) || didPriceChange(state)),
  )
  return (
    <>
      {isUnserved && <NotServiceableModal visible={isNoticeVisible} onClose={closeNotice} />}
      {isCartChanged && <FunnelAlert />}
    </>
  )
}

/** Stays true, so that what was told can move out of view by itself. */
function useOnceTrue(condition: boolean): boolean {
  const [wasTrue, setWasTrue] = useState(condition)
  if (condition && !wasTrue) setWasTrue(true)
  return condition || wasTrue
}
