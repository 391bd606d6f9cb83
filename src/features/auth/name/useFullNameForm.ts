/*
 * Holds the state of the name form and sends the name to the server. A submit passes the checks,
 * remembers the session, waits for the record and then either shows an error or ends the
 * onboarding in the store. The field stays blocked for a second submit while this request or a
 * sign-in is running.
 */
import { useRef, useState } from 'react'
import { Keyboard, type TextInput } from 'react-native'
import { setOnBoardingState } from '@/core/auth/authSlice'
import { readApiError, type ApiError } from '@/core/http/apiError'
import { isRecord } from '@/core/plainObjects'
import { currentSession } from '@/core/store/session'
import { useAppDispatch } from '@/core/store/state'
import { createPatientAction } from '@/core/user/userOperations'
import { sendOnboardingEvents } from '@/features/auth/name/onboardingEvents'
import { useIsSigningIn } from '@/features/auth/useIsSigningIn'

/** Creates the record of a new customer, which ends the onboarding. */
export function useFullNameForm(onSaved?: () => void) {
  const dispatch = useAppDispatch()
  const field = useRef<TextInput>(null)
  const [name, setName] = useState('')
  const [error, setError] = useState<string>()
  const [isSending, setSending] = useState(false)
  const isLoading = useIsSigningIn() || isSending

  // The text is kept as typed, since trimming here would remove the space between two names while
  // the customer types it.
  function updateName(text: string) {
    setName(text)
    setError(undefined)
  }

  async function submit() {
    Keyboard.dismiss()
    if (isLoading) return
    const fullName = name.trim()
    // A name of spaces alone is trimmed to nothing and never reaches the server.
    if (!fullName) return setError('Please enter a valid name')
    setError(undefined)
    setSending(true)
    const session = currentSession()
    const outcome = await dispatch(createPatientAction({ first_name: fullName }))
    setSending(false)
    // If the customer has logged out meanwhile, the onboarding must not end for the next customer.
    if (session !== currentSession()) return
    // The dispatched action resolves even after a failure, so the outcome is matched here instead
    // of caught.
    if (createPatientAction.rejected.match(outcome)) {
      field.current?.focus()
      return setError(explain(readApiError(outcome.error)))
    }
    // An accepted request isn't enough: without a clear true the customer stays on this step and
    // can try again.
    if (outcome.payload.result?.has_onboarded !== true) return setError(NOT_READY)
    onSaved?.()
    sendOnboardingEvents(fullName)
    dispatch(setOnBoardingState(outcome.payload))
  }

  return { field, name, error, isLoading, updateName, submit }
}

const NOT_READY = 'Your account isn’t ready yet. Please try again in a moment.'

/**
 * The server's reasons for the name come first: ['Too short', 'No digits'] becomes "Too short, No
 * digits". Without such a list, the error's name is shown, or else a general sentence.
 */
function explain({ message, name }: ApiError): string {
  const refusals = isRecord(message) ? message.full_name : undefined
  if (Array.isArray(refusals)) return refusals.join(', ')
  return name || 'We couldn’t save your name. Please try again.'
}
