/*
 * Holds the state of the address form: its fields, its errors and whether a home is saved already.
 * The initial values come from what was entered before, if anything, and the label depends on the
 * saved addresses in the store. When their number changes, the label is chosen again, unless
 * keepLabel has been called or this same record was sent earlier.
 */
import { useEffect, useState } from 'react'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { useAppSelector } from '@/core/store/state'
import type { SaveAddressParams } from '@/features/address/addressRouteParams'
import {
  addressRecordOf,
  type AddressErrors,
  type AddressFields,
  type AddressLabel,
} from '@/features/address/save/addressForm'

/** Customers save one home, and label further addresses "other". */
const defaultLabel = (hasHome: boolean): AddressLabel => (hasHome ? 'other' : 'home')

export function useAddressForm({ selectedAddress, entered }: SaveAddressParams) {
  const addresses = useAppSelector(state => state.user.addresses)
  const count = addresses?.length ?? 0
  const isHomeSaved = addresses?.some(({ label }) => label === 'home') ?? false
  // If this very address was sent before, the saved home may be this one.
  const [isLabelKept, setLabelKept] = useState(
    () => entered !== undefined && entered.sent === JSON.stringify(addressRecordOf(selectedAddress, entered)),
  )
  const [hasHome, setHasHome] = useState(isHomeSaved && !isLabelKept)
  // With a saved home the earlier label is ignored and "other" is set. Without one, the earlier
  // label wins over the default "home".
  const [fields, setFields] = useState<AddressFields>({
    address: entered?.address ?? '',
    landmark: entered?.landmark ?? '',
    label: (!hasHome && entered?.label) || defaultLabel(hasHome),
    otherLabel: entered?.otherLabel ?? '',
  })
  const [errors, setErrors] = useState<AddressErrors>({})

  const [knownCount, setKnownCount] = useState(count)
  // Setting state while rendering makes React render again at once, and storing the new count ends
  // the loop. If the list arrives late and holds a home, the count goes from 0 to, say, 3 and the
  // label turns from "home" to "other".
  if (count !== knownCount) {
    setKnownCount(count)
    if (!isLabelKept) {
      setHasHome(hasHome || isHomeSaved)
      setFields({ ...fields, label: defaultLabel(hasHome || isHomeSaved) })
    }
  }
  useEffect(() => GlobalScreenTrackingServiceInstance('Address Save Screen'), [count])

  return {
    fields,
    errors,
    hasHome,
    setErrors,
    // Any edit clears all errors, as they belong to the values that were last sent.
    change(change: Partial<AddressFields>) {
      setErrors({})
      setFields(before => ({ ...before, ...change }))
    },
    /** Storing a home from this form must not change the form's own label to "other". */
    keepLabel: () => setLabelKept(true),
  }
}

export type AddressForm = ReturnType<typeof useAddressForm>
