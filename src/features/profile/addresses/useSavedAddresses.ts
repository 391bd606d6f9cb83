import { useEffect, useEffectEvent } from 'react'
import { updateAddresses } from '@/core/api/addressesApi'
import type { SavedAddress } from '@/core/api/customerRecords'
import { isNotFound } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { useLoad } from '@/core/useLoad'
import { getUserAddresses } from '@/core/user/userOperations'
import { updateUser } from '@/core/user/userSlice'
import { selectAddress } from '@/features/cart/selectAddress'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** `addresses` is null until they have come, and `missing` says why. They are fetched once, and follow the store. */
export function useSavedAddresses() {
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const addresses = useAppSelector(state => state.user.addresses) ?? null
  const { load, missing } = useLoad(addresses !== null, () => dispatch(getUserAddresses()).unwrap())

  const loadAtFirst = useEffectEvent(async () => {
    if (!(await load()) && isStillHere()) toastAlertMessage('Failed to get user addresses')
  })
  useEffect(() => void loadAtFirst(), [])

  return { addresses, missing: addresses ? undefined : missing }
}

/** Rejects if the address can't be deleted. Otherwise it leaves the list, even if that can't be fetched again. */
export const deleteAddress =
  (address: SavedAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await untilLogout(updateAddresses({ ...address, is_deleted: true })).catch((error: unknown) => {
      // The address is gone already, for example after a deletion whose answer was lost.
      if (!isNotFound(error)) throw error
    })
    // The cart must not keep a deleted address.
    const { newCart, user } = getState()
    if (newCart.selectedAddress?.id === address.id) dispatch(selectAddress({}))
    dispatch(updateUser({ addresses: user.addresses?.filter(({ id }) => id !== address.id) }))
    void dispatch(getUserAddresses())
  }
