import { useEffect, useEffectEvent } from 'react'
import type { SavedAddress } from '@/core/api/customerRecords'
import { updateAddresses } from '@/core/api/patientApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { getUserAddresses } from '@/core/user/userOperations'
import { selectAddress } from '@/features/cart/selectAddress'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** Null until they are known. They are fetched once, and follow the store. */
export function useSavedAddresses() {
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const load = useEffectEvent(async () => {
    const { meta } = await dispatch(getUserAddresses())
    if (meta.requestStatus === 'rejected' && isStillHere()) toastAlertMessage('Failed to get user addresses')
  })
  useEffect(() => void load(), [])
  return useAppSelector(state => state.user.addresses) ?? null
}

/** Rejects when the address can't be deleted. The list follows a moment later. */
export const deleteAddress =
  (address: SavedAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await untilLogout(updateAddresses({ ...address, is_deleted: true }))
    // No order may go there any more.
    if (getState().newCart.selectedAddress?.id === address.id) dispatch(selectAddress({}))
    void dispatch(getUserAddresses())
  }
