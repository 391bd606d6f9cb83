import { useEffect, useState } from 'react'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { useAppSelector } from '@/core/store/state'
import type { AddressErrors, AddressFields, AddressLabel } from '@/features/address/save/addressForm'

/** Customers save one home, and label further addresses "other". */
const defaultLabel = (hasHome: boolean): AddressLabel => (hasHome ? 'other' : 'home')

export function useAddressForm() {
  const addresses = useAppSelector(state => state.user.addresses)
  const count = addresses?.length ?? 0
  const isHomeSaved = addresses?.some(({ label }) => label === 'home') ?? false
  const [hasHome, setHasHome] = useState(isHomeSaved)
  const [fields, setFields] = useState<AddressFields>({
    address: '',
    landmark: '',
    label: defaultLabel(isHomeSaved),
    otherLabel: '',
  })
  const [errors, setErrors] = useState<AddressErrors>({})
  const [isLabelKept, setLabelKept] = useState(false)

  const [knownCount, setKnownCount] = useState(count)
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
    change(change: Partial<AddressFields>) {
      setErrors({})
      setFields(before => ({ ...before, ...change }))
    },
    /** Storing a home from this form must not change the form's own label to "other". */
    keepLabel: () => setLabelKept(true),
  }
}

export type AddressForm = ReturnType<typeof useAddressForm>
