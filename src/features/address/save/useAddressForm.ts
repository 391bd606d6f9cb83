import { useEffect, useState } from 'react'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { useAppSelector } from '@/core/store/state'
import type { AddressErrors, AddressFields, AddressLabel } from '@/features/address/save/addressForm'

/** There is one home, so the label starts by what is saved already. */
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
    /** The home that this form has just stored must not turn it into another address. */
    keepLabel: () => setLabelKept(true),
  }
}

export type AddressForm = ReturnType<typeof useAddressForm>
