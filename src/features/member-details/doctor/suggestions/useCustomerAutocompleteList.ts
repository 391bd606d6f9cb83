import { useEffect, useEffectEvent, useState } from 'react'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { useBackButton } from '@/ui/useBackButton'

const SHORTEST_QUERY = 3
const PAUSE_MS = 100

export type Suggestion = {
  name: string
  mobile_number?: string
  formattedPhoneNumber?: string
  thread_id?: string
}

type Details = Suggestion & {
  phoneNumber: string
  threadId?: string | null
  /** The name was picked, not typed. */
  isAutoCompleted: boolean
  /** These details belong to a picked person. So the next change first empties the form. */
  shouldResetOnEdit?: boolean
}
export type GivenDetails = Partial<Details>

const NO_DETAILS: Details = { name: '', phoneNumber: '', threadId: null, isAutoCompleted: false }

type Options = {
  start?: GivenDetails
  /** Without a source nothing is suggested. */
  getCustomerDetails?: (query: string) => Promise<{ result: Suggestion[] }>
  errorMessage: string
  showError?: (text: string) => void
}

/** A form for a name and a number. Typing a name brings suggestions. The last one is the typed name itself. */
export function useCustomerAutocompleteList({ start, getCustomerDetails, errorMessage, showError }: Options) {
  const [customerDetails, setDetails] = useState({ ...NO_DETAILS, ...start })
  const [err, updateErr] = useState<Record<string, string | undefined>>({})
  const [customerList, updateCustomerList] = useState<Suggestion[]>([])
  /** The typed name, for as long as suggestions are wanted. */
  const [query, setQuery] = useState<string>()
  const show = showError ?? toastAlertMessage

  const suggest = useEffectEvent((isWanted: () => boolean) => {
    if (!getCustomerDetails || !query || query.length < SHORTEST_QUERY) return updateCustomerList([])
    const addEntry = { name: query }
    updateCustomerList([addEntry])
    getCustomerDetails(query).then(
      ({ result }) => isWanted() && updateCustomerList([...result, addEntry]),
      () => isWanted() && show(errorMessage),
    )
  })
  useEffect(() => {
    if (query === undefined) return
    let isWanted = true
    const timer = setTimeout(() => suggest(() => isWanted), PAUSE_MS)
    return () => {
      isWanted = false
      clearTimeout(timer)
    }
  }, [query])

  /** Also cancels the request that is still running. */
  function closeCustomerList() {
    setQuery(undefined)
    updateCustomerList([])
  }
  useBackButton(closeCustomerList, customerList.length > 0)

  function updateCustomerDetails(given: GivenDetails) {
    const { name, phoneNumber, isAutoCompleted = false, shouldResetOnEdit = false } = given
    if (phoneNumber && !PhoneNumberHelper.canBecomeValid(phoneNumber)) {
      show('Enter a valid phone number')
      return
    }
    updateErr(before => ({
      ...before,
      ...(name !== undefined && { name: undefined }),
      ...(phoneNumber !== undefined && { phoneNumber: undefined }),
    }))
    setDetails(before => ({
      ...(before.shouldResetOnEdit ? NO_DETAILS : before),
      ...given,
      isAutoCompleted,
      shouldResetOnEdit,
    }))
    if (name !== undefined) setQuery(isAutoCompleted ? '' : name)
  }

  function onCustomerSelection(picked: GivenDetails) {
    updateCustomerDetails(picked)
    closeCustomerList()
  }

  return {
    customerDetails,
    customerList,
    err,
    updateErr,
    updateCustomerDetails,
    onCustomerSelection,
    closeCustomerList,
  }
}
