import { useEffect, useEffectEvent, useState } from 'react'
import type { SavedAddress } from '@/core/api/customerRecords'
import { updateAddresses } from '@/core/api/patientApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { getUserAddresses } from '@/core/user/userOperations'
import { updateUser } from '@/core/user/userSlice'
import { selectAddress } from '@/features/cart/selectAddress'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** Null until they are known. They are fetched once, and follow the store; `onRetry` is there when none came. */
export function useSavedAddresses() {
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const addresses = useAppSelector(state => state.user.addresses) ?? null
  const [hasFailed, setFailed] = useState(false)

  const load = () =>
    dispatch(getUserAddresses()).then(({ meta }) => {
      const isRejected = meta.requestStatus === 'rejected'
      setFailed(isRejected)
      if (isRejected && isStillHere()) toastAlertMessage('Failed to get user addresses')
    })
  function retry() {
    setFailed(false)
    void load()
  }
  const loadAtFirst = useEffectEvent(load)
  useEffect(() => void loadAtFirst(), [])

  return { addresses, onRetry: hasFailed && !addresses ? retry : undefined }
}

/** Rejects when the address can't be deleted. It is gone at once, also when the list can't be fetched again. */
export const deleteAddress =
  (address: SavedAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await untilLogout(updateAddresses({ ...address, is_deleted: true }))
    // No order may go there any more.
    const { newCart, user } = getState()
    if (newCart.selectedAddress?.id === address.id) dispatch(selectAddress({}))
    dispatch(updateUser({ addresses: user.addresses?.filter(({ id }) => id !== address.id) }))
    void dispatch(getUserAddresses())
  }
