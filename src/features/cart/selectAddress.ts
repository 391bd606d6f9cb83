import { currentSession } from '@/core/store/session'
import type { AppThunk } from '@/core/store/state'
import { buildLeadForm } from '@/features/cart/forms/leadForm'
import { LEAD_STATUS, leadApi } from '@/features/cart/lead/leadApi'
import type { CartAddress } from '@/features/cart/newCartSlice'
import { addCartAddress } from '@/features/cart/newCartSlice'

/** Sends the cart as it is now to the server, which keeps it for a customer who leaves it unfinished. */
const updateLead = (): AppThunk => (dispatch, getState) => {
  const state = getState()
  const session = currentSession()
  requestAnimationFrame(() => {
    if (session !== currentSession()) return
    const lead = { form: buildLeadForm(state, LEAD_STATUS.open), status: LEAD_STATUS.open }
    void dispatch(leadApi.endpoints.createOrUpdateLead.initiate(lead, { track: false }))
  })
}

/** An empty record leaves the cart without an address. */
export const selectAddress =
  (address: CartAddress): AppThunk =>
  dispatch => {
    dispatch(addCartAddress({ address }))
    dispatch(updateLead())
  }
