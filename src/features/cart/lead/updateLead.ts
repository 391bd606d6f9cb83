import { Toast } from '@/core/messages/toast'
import { currentSession } from '@/core/store/session'
import type { AppThunk, RootState } from '@/core/store/state'
import type { ItemType } from '@/features/cart/cartItemsSlices'
import { generateAppLeadPayload } from '@/features/cart/lead/generateAppLeadPayload'
import type { LeadStatus } from '@/features/cart/lead/leadApi'
import { LEAD_STATUS, leadApi } from '@/features/cart/lead/leadApi'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'

/** Without a patient, the change was made for the whole cart. */
type ItemChange = { type: ItemType; change: 'add' | 'remove'; patientId?: string }

/** The last step of every change of the cart. A change of its items is also told to the customer. */
export const updateLead = (itemChange?: ItemChange) => sendInNextFrame(LEAD_STATUS.open, itemChange)

type LeadStep = {
  markAsOrdered?: boolean
  /** The state with the cart to send, if that isn't the present one. */
  state?: RootState
}

export const updateCreateAppLead = ({ markAsOrdered = false, state }: LeadStep = {}) =>
  sendInNextFrame(markAsOrdered ? LEAD_STATUS.ordered : LEAD_STATUS.open, undefined, state)

/** Sends the cart as it is now, but only after the tap has been drawn. */
const sendInNextFrame =
  (status: LeadStatus, itemChange?: ItemChange, given?: RootState): AppThunk =>
  (dispatch, getState) => {
    const now = getState()
    // The server may have named the lead while the order was being sent.
    const state = given ? { ...given, appLeads: now.appLeads } : now
    const session = currentSession()

    function send() {
      if (session !== currentSession()) return
      try {
        const form = generateAppLeadPayload({ state, status })
        const lead = { form, status, cartNumber: state.appLeads.cartNumber }
        void dispatch(leadApi.endpoints.createOrUpdateLead.initiate(lead, { track: false }))
      } catch {
        // The cart works without its lead, and the next change sends it again.
      }
    }

    requestAnimationFrame(() => {
      if (itemChange && session === currentSession()) showChange(state, itemChange)
      // A browser paints the frame only after this callback.
      setTimeout(send, 0)
    })
  }

const ITEM_WORDS = { test: 'Test', checkup: 'Checkup' }
const CHANGE_WORDS = { add: 'added to', remove: 'removed from' }

function showChange(state: RootState, { type, change, patientId = '' }: ItemChange) {
  const name = selectPatientById(state, patientId)?.name
  Toast.show({
    type: 'tomatoToast',
    position: 'top',
    showRightCheckIcon: true,
    text1: `${ITEM_WORDS[type]} ${CHANGE_WORDS[change]} the ${name ? `${name}'s cart` : 'cart'}`,
    onPress: Toast.hide,
  })
}
