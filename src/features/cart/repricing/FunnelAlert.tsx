import { useEffect, useRef } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { Toast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { useRootRouteName } from '@/core/navigation/useRootRouteName'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { didItemsGotRemoved, didPriceChange, getIsCartEmpty } from '@/features/cart/cartSelectors'
import { clearChanges } from '@/features/cart/newCartSlice'
import { CartRefreshed } from '@/features/cart/pictures/CartRefreshed'
import { chooseFunnelAlert, removalMessage } from '@/features/cart/repricing/chooseFunnelAlert'
import { FunnelAlertBottomSheet } from '@/features/cart/repricing/FunnelAlertBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** Tells the customer how a re-pricing changed the cart: once. */
export function FunnelAlert() {
  const dispatch = useAppDispatch()
  const sheet = useRef<SheetMethods>(null)
  const areItemsRemoved = useAppSelector(didItemsGotRemoved)
  const isSameCity = useAppSelector(state => state.newCart.removedItems.isSameCity)
  const isPriceChanged = useAppSelector(didPriceChange)
  const isCartEmpty = useAppSelector(getIsCartEmpty)
  const cityName = useAppSelector(state => state.location.currentLocation?.name || 'Bangalore')
  const routeName = useRootRouteName()

  // Runs with each change until the customer has been told.
  useEffect(() => {
    const changes = { areItemsRemoved, isSameCity, isPriceChanged }
    const alert = chooseFunnelAlert({ ...changes, isCartEmpty, cityName, routeName })
    if (!alert) return
    const { shownAs, message } = alert
    if (shownAs === 'sheet') {
      sheet.current?.present()
      sendToAllServices(EventNames.nofCartEmptyErrorShown, { message })
    } else {
      const onHide = () => void dispatch(clearChanges())
      Toast.show({ type: 'info', position: 'bottom', text1: message, onPress: Toast.hide, onHide })
      sendToAllServices(EventNames.nofToastShown, { message })
    }
  }, [dispatch, areItemsRemoved, isSameCity, isPriceChanged, isCartEmpty, cityName, routeName])

  function viewCart() {
    dispatch(clearChanges())
    sheet.current?.close()
    navigationRef.navigate(RouteNames.MEMBER_DETAILS)
  }

  return (
    <FunnelAlertBottomSheet
      ref={sheet}
      closeBottomSheet={viewCart}
      icon={<CartRefreshed />}
      title={`Your cart has been refreshed${isSameCity ? '' : ' due to city change'}`}
      description={removalMessage({ isCartEmpty, cityName })}
      ctaText="View Cart"
      routeName={routeName}
    />
  )
}
