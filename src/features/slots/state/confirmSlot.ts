import { lastWords } from '@/core/messages/messageStore'
import { Toast, type ToastMessage } from '@/core/messages/toast'
import { updateCollectionMeta } from '@/features/cart/newCartSlice'
import { haveSameTimes, USUAL_HOLD_S } from '@/features/cart/slots/heldSlots'
import { lockSlotsAction } from '@/features/cart/slots/lockSlotsAction'
import { autoSelectNextCollections, confirmStep, openNextCollection } from '@/features/slots/state/slotRules'
import { selectedSlotsOf } from '@/features/slots/state/slotState'
import type { SlotVisit } from '@/features/slots/state/slotVisit'
import {
  eventsOf,
  hasEnded,
  heldChoice,
  keepCartInStep,
  metaOf,
  rememberChoice,
  reportAutoSelected,
} from '@/features/slots/state/slotVisit'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'

/** Called by the bar's button. Opens the next collection or, if all have their slot, locks the slots. */
export function confirmSlot(visit: SlotVisit, collection: number) {
  const state = visit.state.current()
  switch (confirmStep(state, collection)) {
    case 'lock':
      return void lock(visit)
    case 'fill':
      return fill(visit)
    case 'next':
      easeInEaseOut()
      return visit.state.set(openNextCollection(state, collection))
    case 'askForCurrentSlot':
      return Toast.show(REQUESTS.current)
    case 'askForSlot':
      return Toast.show(REQUESTS.any)
  }
}

const toast = (type: ToastMessage['type'], text1: string): ToastMessage => ({
  type,
  position: 'bottom',
  text1,
  onPress: Toast.hide,
})

const REQUESTS = {
  current: toast('tomatoToast', 'Please select a slot for the current collection'),
  any: toast('tomatoToast', 'Please select a slot!!'),
}

/** Hides the request for a slot when one is chosen. Otherwise it would cover the next choice. */
export const stopAskingForSlot = () => Object.values(REQUESTS).forEach(Toast.withdraw)

function fill(visit: SlotVisit) {
  const filled = autoSelectNextCollections(visit.state.current())
  easeInEaseOut()
  visit.state.set(filled)
  reportAutoSelected(visit)
  keepCartInStep(visit)
  if (!selectedSlotsOf(filled).every(Boolean)) return
  const count = filled.collections.length - 1
  const slots = count === 1 ? 'slot has' : 'slots have'
  Toast.show(toast('success', `Remaining ${count} ${slots} been auto selected`))
}

/** Hides the message about the last failed lock. Otherwise it would still show after the next lock succeeds. */
let withdrawFailure: (() => void) | undefined

async function lock(visit: SlotVisit) {
  withdrawFailure?.()
  const { state, store, latitude: lat, longitude: long } = visit
  // Reads the choice before the lock. When the answer comes, the customer may have left, and the screen may have loaded
  // again.
  const chosen = state.current()
  const meta = metaOf(visit)
  const events = eventsOf(visit)
  const selectedSlots = selectedSlotsOf(chosen)
  const dateIndex = chosen.collections[0]?.selectedDateIndex ?? 0
  const isInstantSlot = chosen.instantSlot.isSelected

  const leadOn = () => {
    events.locked(selectedSlots[0], dateIndex)
    store.dispatch(updateCollectionMeta(meta))
    if (!hasEnded(visit)) visit.onLocked()
  }
  // These slots are held already. A new lock would release them first, and another customer might take them.
  if (haveSameTimes(heldChoice(visit)?.selectedSlots ?? [], selectedSlots)) return leadOn()

  // If the lock fails, the screen starts again with this choice, even if the customer has left it meanwhile.
  rememberChoice(visit, chosen)
  state.set({ ...chosen, isCTALoading: true })
  const outcome = await store.dispatch(
    lockSlotsAction({
      lat,
      long,
      timeslots: selectedSlots,
      mobileNumber: store.getState().user.mobile_number ?? '',
      collectionInfo: chosen.collectionInfo,
      isInstantSlot,
    }),
  )
  state.set({ ...state.current(), isCTALoading: false })

  if (lockSlotsAction.rejected.match(outcome)) {
    if (hasEnded(visit)) return
    visit.handleErrors(outcome.error)
    withdrawFailure = lastWords()
    return
  }
  rememberChoice(visit, chosen, Date.now() + USUAL_HOLD_S * 1_000)
  leadOn()
}
