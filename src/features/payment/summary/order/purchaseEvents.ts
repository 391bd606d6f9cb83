import { EventNames } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import type { PlacedOrder } from '@/core/api/ordersApi'
import type { CityRecord } from '@/core/location/cities'
import { getHubDetails } from '@/core/location/locationSlice'
import type { AppThunk, RootState } from '@/core/store/state'
import { getAdditionalNotes, selectHasCheckups } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice } from '@/features/cart/cartTotals'
import { updateCreateAppLead } from '@/features/cart/lead/updateLead'
import { selectIsNewUser, sourceMeta } from '@/features/payment/summary/state/orderInputs'

/** The order as it stood when the customer confirmed it. */
export type ConfirmedOrder = {
  state: RootState
  estimation: EstimationResponse
  city?: Partial<CityRecord>
  appVersion: string
  /** How long the slots were still held, as it was shown. */
  timer?: string
}

const commonParameters = ({ state, estimation, city, appVersion }: ConfirmedOrder): EventParameters => ({
  appVersion,
  slotSelected: estimation.slot_details_list?.[0]?.slot_datetime,
  otherSourceMeta: sourceMeta(state),
  city: city?.city_code,
  notedAdded: getAdditionalNotes(state),
  isPrescriptionAdded: false,
  currency: 'INR',
})

/** For an order with its price, or for one that the company completes later. */
export const sendConfirmation = (
  event: 'payNowClicked' | 'appConfirmOrderCtaClicked',
  order: ConfirmedOrder,
) => sendToAllServices(EventNames[event], { ...commonParameters(order), timer: order.timer })

export const sendFreeOrder = () => sendToAllServices(EventNames.appConfirmOrderCtaClicked)

/** Reports a placed order, first to the lead, which must come before the cart is emptied. */
export const sendPurchaseEvents =
  (order: ConfirmedOrder, { oms_request_id: id, status }: PlacedOrder): AppThunk =>
  dispatch => {
    dispatch(updateCreateAppLead({ markAsOrdered: true, state: order.state }))

    const { state } = order
    const { collectionMeta = {}, selectedSlotDateIndex = 0 } = state.newCart
    const { noOfCollections = 0 } = collectionMeta
    const hub = getHubDetails(state)
    const price = getMembersTotalPrice(state)
    sendToAllServices(EventNames.purchase, {
      ...commonParameters(order),
      request_id: String(id),
      omsRequestStatus: status,
      estimatedRevenue: price,
      price,
      quantity: 1,
      isAutomaticSlotSelection: collectionMeta.isAutomaticSlotSelection,
      isNoSlotsAvailableForAllDays: collectionMeta.isNoSlotsAvailableForAllDays,
      noOfCollections: collectionMeta.noOfCollections,
      isMultipleCollectionEnabled: collectionMeta.isMultipleCollectionEnabled,
      isMultipleCollections: noOfCollections > 1,
      day_number_selected: `D${selectedSlotDateIndex}`,
      hubName: hub?.name,
      hubId: hub?.id,
    })

    const isNewUser = selectIsNewUser(state)
    if (isNewUser) sendToAllServices(EventNames.purchaseNc)
    if (selectHasCheckups(state)) sendToAllServices(EventNames.purchasePackages)
    if (price >= 1000) sendToAllServices(EventNames.purchase_1000)
    if (price >= 1500) sendToAllServices(EventNames.purchase_1500)
    if (price >= 1000 && isNewUser) sendToAllServices(EventNames.purchase_1000_nc)
    if (price >= 1500 && isNewUser) sendToAllServices(EventNames.purchase_1500_nc)
    const cityCode = String(id).slice(0, 3).toLowerCase()
    if (cityCode) sendToAllServices(`af_purchase_${cityCode}`)
  }
