import { useRef } from 'react'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { exchangeScreens } from '@/core/navigation/stackChanges'
import { useAppDispatch, type AppThunk, type RootState } from '@/core/store/state'
import { getAdditionalNotes } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice } from '@/features/cart/cartTotals'
import { updateLead } from '@/features/cart/lead/updateLead'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { removeAllPatients, removePatients } from '@/features/cart/patients/patientsSlice'
import { isUntouched } from '@/features/member-details/memberRules'
import { storeTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { useFirstTapOnly } from '@/ui/buttons/useFirstTapOnly'

type Screen = ScreenProps<'MemberDetails'>

const { HOME, HOME_CONTAINER, MEMBER_DETAILS, SELECT_SLOTS, NEW_PAYMENT_SUMMARY } = RouteNames
const BOOKING_STEPS: string[] = [MEMBER_DETAILS, SELECT_SLOTS, NEW_PAYMENT_SUMMARY]

/** Goes back. If nothing is left in the booking, it ends, and the screens that led to it close, too. */
export function useWayBack(screen: Screen, isMemberValid: (fullCheck: boolean) => boolean) {
  const dispatch = useAppDispatch()
  // If the first press shows what is missing, the second one of a double press must not leave the booking.
  const runFirst = useFirstTapOnly()
  const shown = useRef<string>(undefined)
  return () =>
    runFirst(() => {
      shown.current = dispatch(leave(screen, isMemberValid, shown.current))
    })
}

/**
 * The summary would let the customer pay for an incomplete order. So the first press shows what is missing, and this
 * returns it. If she presses again and the same is still missing, she leaves the booking.
 */
const leave =
  (
    { navigation, route }: Screen,
    isMemberValid: (fullCheck: boolean) => boolean,
    lastShown?: string,
  ): AppThunk<string | undefined> =>
  (dispatch, getState) => {
    const isAboveSummary = navigation.getState().routes.at(-2)?.name === NEW_PAYMENT_SUMMARY
    if (isAboveSummary) dispatch(finishEditing())
    const isEnded = isEmptied(getState())
    if (isEnded) dispatch(removeAllPatients())
    if (isEnded || !navigation.canGoBack())
      navigation.reset({ routes: [{ name: HOME_CONTAINER, params: { screen: HOME } }] })
    else if (!isAboveSummary || isMemberValid(true)) navigation.goBack()
    else {
      const shown = JSON.stringify(
        selectPatientsAddedToCart(getState()).map(({ id, errors }) => [id, errors]),
      )
      if (shown !== lastShown) return shown
      closeBooking(route.key)
    }
    return undefined
  }

const isEmptied = (state: RootState) =>
  getMembersTotalPrice(state) === 0 &&
  !getAdditionalNotes(state).trim() &&
  selectPatientsAddedToCart(state).length > 0

/** Stores what was typed. If the customer added a member and then thought better of it, the summary must not show one. */
const finishEditing = (): AppThunk => (dispatch, getState) => {
  void storeTypedDetails()
  const untouched = selectPatientsAddedToCart(getState()).filter(isUntouched)
  if (untouched.length === 0) return
  dispatch(removePatients(untouched.map(({ id }) => id)))
  dispatch(updateLead())
}

const closeBooking = (lastStepKey: string) =>
  exchangeScreens(lastStepKey, below =>
    below.slice(
      0,
      below.findIndex(({ name }) => BOOKING_STEPS.includes(name)),
    ),
  )
