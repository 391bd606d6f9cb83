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

/**
 * Tells that the company doesn't come to the phone's place, or how a change of city changed the cart. Most starts need
 * neither.
 */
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

/** Stays true, so that a notice can still move out of view. */
function useOnceTrue(condition: boolean): boolean {
  const [wasTrue, setWasTrue] = useState(condition)
  if (condition && !wasTrue) setWasTrue(true)
  return condition || wasTrue
}
