import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useState } from 'react'
import { useStore } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { SavedAddress } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { createNewestRun } from '@/core/newestRun'
import { useAppDispatch, type RootState } from '@/core/store/state'
import { isCartKept } from '@/features/address/isCartKept'
import { openSlots } from '@/features/address/openSlots'
import { CheckLocationErrors, useCheckConfirmLocation } from '@/features/address/useCheckConfirmLocation'
import { selectAddress } from '@/features/cart/selectAddress'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The two ways out of the address sheet: with a saved address to the slots, or to the map for a new one. */
export function useAddressChoice(closeSheet: () => void) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const store = useStore<RootState>()
  const dispatch = useAppDispatch()
  const { loading, getIsLocationServiceable, getWrongCitySelected } = useCheckConfirmLocation()
  const [isChoosing, run] = useOneAtATime()
  const [error, setError] = useState<string>()
  const [check] = useState(createNewestRun)

  // One run from the press to the slots: when the address changes, the slot screen unmounts its bar and this sheet.
  async function choose(selectedAddress: SavedAddress) {
    if (!selectedAddress.id) return setError(CheckLocationErrors.SelectAddress)
    const signal = check.begin()
    const { serviceable, hubDetails, message } = await getIsLocationServiceable(
      selectedAddress,
      'selection',
      signal,
    )
    if (signal.aborted || !navigation.isFocused()) return
    if (message) return setError(CheckLocationErrors.NetworkError)
    if (!serviceable) {
      setError(CheckLocationErrors.UnServiceable)
      return sendToAllButFirebase(EventNames.appAddressSavedAddressSelectedUnServiceable, { selectedAddress })
    }
    sendToAllButFirebase(EventNames.appAddressSelectedCtaClicked, { selectedAddress })
    dispatch(selectAddress({ ...selectedAddress, cityCode: hubDetails?.city_code }))
    getWrongCitySelected(hubDetails)
    const goesOn = await isCartKept(store)
    closeSheet()
    if (goesOn) requestAnimationFrame(() => navigation.isFocused() && openSlots())
  }

  function addNewAddress() {
    closeSheet()
    sendToAllButFirebase(EventNames.appAddressAddNewAddressCtaClicked)
    requestAnimationFrame(() => navigation.navigate(RouteNames.ADDRESS_MAP))
  }

  return {
    loading: loading || isChoosing,
    error,
    clearError: () => setError(undefined),
    handleChangeAddress: (address: SavedAddress) => run(() => choose(address)),
    addNewAddress,
    /** Ends the address's check when the sheet closes. Once in the cart, an address opens the slots anyway. */
    callOff: check.end,
  }
}
