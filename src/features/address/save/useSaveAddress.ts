/*
 * Stores the address of the form and then moves the customer on. A press goes through save, which
 * checks the address text, stores the record through storeForm and storeOnce, and ends in goOn or
 * tellFailure. Two memories prevent duplicates: `running` is shared by all forms and outlives
 * them, while `lastTry` belongs to one form and is handed to the map's params when the form
 * closes. Since the customer may leave during a wait, the focus is checked again before each step
 * that navigates.
 */
import { CommonActions, StackActions } from '@react-navigation/native'
import { useRef } from 'react'
import { Keyboard } from 'react-native'
import { useStore } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { createAddresses, getAddresses } from '@/core/api/addressesApi'
import type { SavedAddress } from '@/core/api/customerRecords'
import { readApiError, refusedFields } from '@/core/http/apiError'
import { getCurrentLocation } from '@/core/location/locationSlice'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { showErrorToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { PENDING } from '@/core/store/requestStatus'
import { currentSession, untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store/state'
import { compareStrings } from '@/core/text'
import { getUserAddresses } from '@/core/user/userOperations'
import { isCartKept } from '@/features/address/isCartKept'
import { openSlots } from '@/features/address/openSlots'
import { addressRecordOf } from '@/features/address/save/addressForm'
import type { AddressForm } from '@/features/address/save/useAddressForm'
import { useCheckConfirmLocation } from '@/features/address/useCheckConfirmLocation'
import { selectAddress } from '@/features/cart/selectAddress'
import { useBeforeClosing } from '@/ui/useBeforeClosing'
import { useOneAtATime } from '@/ui/useOneAtATime'

const { PROFILE, ADDRESSES, ADDRESS_MAP, HOME_CONTAINER, SAVE_ADDRESS_PAGE } = RouteNames

/** Errors that the form shows beside a field. */
const SHOWN_ERRORS = ['address', 'label', 'error']

type PlaceTexts = Pick<SavedAddress, 'address' | 'autofill_location'>

/**
 * Looks for a record whose address text matches by compareStrings and whose place text is strictly
 * equal. It gives undefined if there is no list or no match.
 */
async function findStored({ address, autofill_location: place }: PlaceTexts) {
  const { data } = await getAddresses()
  return data?.find(one => compareStrings(one.address, address) && one.autofill_location === place)
}

/** The save under way. It goes on after its form has closed. */
let running: { session: number; sent: string; end: Promise<SavedAddress> } | undefined

/**
 * Stores an address once. If the same one is being stored already, this waits for the outcome. If an earlier try may
 * have stored it, this looks for it first.
 */
function storeOnce(record: Omit<SavedAddress, 'id'>, isRepeated: boolean): Promise<SavedAddress> {
  // The serialised record serves as the key, so two saves count as the same only if every part is
  // equal. The session is compared too, so that a save begun in another session is not taken over.
  const sent = JSON.stringify(record)
  const session = currentSession()
  const last = running?.session === session && running.sent === sent ? running.end : undefined
  async function store() {
    // A failure of the earlier save becomes undefined here and does not end this one. As that save
    // may still have reached the server, a set `last` leads to a search of the list before
    // anything is created.
    const known = await untilLogout(Promise.resolve(last).catch(() => undefined))
    const found = known ?? (last || isRepeated ? await untilLogout(findStored(record)) : undefined)
    return found ?? untilLogout(createAddresses(record))
  }
  // store() runs up to its first await before `running` is replaced, and `last` was read earlier
  // still. A third call therefore waits for the second one.
  const save = { session, sent, end: store() }
  running = save
  // A newer save may have taken the place of this one, and the comparison keeps it from being
  // erased. Passing this as both handlers also covers a rejection on this side chain, while the
  // caller gets the failure from save.end.
  const forget = () => {
    if (running === save) running = undefined
  }
  save.end.then(forget, forget)
  return save.end
}

/**
 * Takes off the top two routes, whatever they are, so it must run while the form is on top with
 * the map beneath it.
 */
const leaveFormAndMap = () => navigationRef.dispatch(StackActions.pop(2))

/** Stores the form's address, and leads on to the slots or back to the list that the customer came from. */
export function useSaveAddress({ navigation, route }: ScreenProps<'SaveAddressPage'>, form: AddressForm) {
  const { selectedAddress, hubDetails, fromScreen, entered } = route.params
  const store = useStore<RootState>()
  const dispatch = useAppDispatch()
  const { getWrongCitySelected } = useCheckConfirmLocation()
  const isCartLoading = useAppSelector(state => state.newCart.loadingStatus === PENDING)
  const [isSaving, run] = useOneAtATime()
  /** If `stored` is missing, the address may still exist, since the answer may have been lost. */
  const lastTry = useRef<{ sent: string; stored?: SavedAddress }>(
    entered?.sent ? { sent: entered.sent } : undefined,
  )
  // Hands the fields to the nearest map below, so that a form opened from it again can start with
  // them. The map's key as source aims the params at that route and not at this form. If the stack
  // has no map, nothing is kept.
  useBeforeClosing(function keepOnMap() {
    const map = navigation.getState().routes.findLast(({ name }) => name === ADDRESS_MAP)
    const held = { entered: { ...form.fields, sent: lastTry.current?.sent } }
    if (map) navigation.dispatch({ ...CommonActions.setParams(held), source: map.key })
  })

  // The try is noted before the request goes out, so a lost answer still leaves a trace. A first
  // press has no matching try and creates at once. A second press with equal fields after a
  // failure searches first, and after a success it reuses the stored record without a request.
  // Changed fields give another key and start afresh.
  async function storeForm(): Promise<SavedAddress> {
    const record = addressRecordOf(selectedAddress, form.fields)
    const sent = JSON.stringify(record)
    const last = lastTry.current?.sent === sent ? lastTry.current : undefined
    lastTry.current = last ?? { sent }
    const stored = last?.stored ?? (await storeOnce(record, last !== undefined))
    lastTry.current = { sent, stored }
    form.keepLabel()
    return stored
  }

  // An address that already has an id is not stored again and goes straight on. Both handlers sit
  // in one then, so tellFailure hears of a failed save but not of an error inside goOn, when the
  // address is stored already.
  async function save() {
    form.setErrors({})
    if (!form.fields.address) return askForAddress()
    if (selectedAddress.id) return goOn()
    await storeForm().then(goOn, tellFailure)
  }

  // An error for "address" appears in the form. One for a field outside SHOWN_ERRORS, such as
  // "landmark", would stay invisible there, so a toast tells it, but only while the form is in
  // front.
  function tellFailure(failure: unknown) {
    const errors = refusedFields(failure)
    form.setErrors(errors)
    const isSeen = SHOWN_ERRORS.some(field => errors[field])
    if (!isSeen && navigation.isFocused())
      toastAlertMessage(readApiError(failure).name ?? 'Something went wrong')
  }

  function askForAddress() {
    form.setErrors({ address: 'Enter your address details' })
    showErrorToast('Please enter address details to proceed.')
  }

  // The saved list is fetched again even if the customer has left, because the new address belongs
  // in it either way. The cart is changed only while the form has the focus. Coming from ADDRESSES
  // with a hub in "HYD" and a current city "BLR", the address is saved but not put into the cart.
  async function goOn(stored?: SavedAddress) {
    const isBooking = fromScreen !== PROFILE && fromScreen !== ADDRESSES
    const cityCode = hubDetails?.city_code
    // Only a booking switches the city. Elsewhere the cart would be priced for one city and collected in another.
    const suitsCart = isBooking || (cityCode && cityCode === getCurrentLocation(store.getState())?.city_code)
    if (stored && suitsCart && navigation.isFocused()) dispatch(selectAddress({ ...stored, cityCode }))
    void dispatch(getUserAddresses())
    if (!navigation.isFocused()) return
    Keyboard.dismiss()
    sendToAllButFirebase(EventNames.appSelectSlotCtaClicked, { userAddress: selectedAddress })
    if (!isBooking) return returnToList()

    getWrongCitySelected(hubDetails)
    // On false the customer stays on the form, and a further press reuses the record held in
    // lastTry.
    if (!(await isCartKept(store))) return
    await new Promise(requestAnimationFrame)
    if (!navigation.isFocused()) return
    // Popping comes first, because pop(2) counts from the top and could otherwise take off the
    // slots.
    leaveFormAndMap()
    openSlots()
  }

  function returnToList() {
    const params = { fromScreen: SAVE_ADDRESS_PAGE }
    // Counted from the top, -1 is the form, -2 the map and -3 the screen that the customer returns
    // to. This must be read before the pop changes the stack. With HomeContainer there, Profile is
    // pushed on top of it; any other route is replaced.
    const isInTabs = navigation.getState().routes.at(-3)?.name === HOME_CONTAINER
    leaveFormAndMap()
    if (fromScreen === ADDRESSES) return navigationRef.navigate(ADDRESSES, params)
    // A new Profile opens. If it replaced the one in the tabs, all tabs would be gone.
    const open = isInTabs ? StackActions.push : StackActions.replace
    navigationRef.dispatch(open(PROFILE, params))
  }

  return { isBusy: isSaving || isCartLoading, save: () => run(save) }
}
