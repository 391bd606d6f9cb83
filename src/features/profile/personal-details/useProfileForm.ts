/*
 * Keeps a typed copy of the stored record, so that a refresh of the store doesn't disturb the
 * customer. The birth date is saved by itself as soon as it is complete and valid, while the other
 * fields wait for the submit. Dates go through a queue of promises, and a submit waits for that
 * queue before it sends everything. Whether the record is changed or created depends on a stored
 * `user_id`. Failures end up at the fields or in a toast.
 */
import { useRef, useState } from 'react'
import { updatePatientApi } from '@/core/api/customerApi'
import { isDateComplete, validateDateAndAge, writtenDate, type TypedDate } from '@/core/dates/birthDate'
import { readApiError, refusalWords, refusedFields } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { currentSession, untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { stripAndLowerCase } from '@/core/text'
import {
  createPatientAction,
  getPatientDetails,
  getPatientMemberList,
  updatePatientDetails,
} from '@/core/user/userOperations'
import { userDetails } from '@/core/user/userSlice'
import {
  fieldsOf,
  isSameEmail,
  NO_DATE,
  profileErrors,
  typedNames,
  type ProfileErrors,
  type ProfileFields,
} from '@/features/profile/personal-details/profileFields'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The customer's own record during a change. An answer that arrives in the meantime doesn't replace the typed text. */
export function useProfileForm(onSaved: () => void) {
  const dispatch = useAppDispatch()
  const stored = useAppSelector(userDetails)
  const [fields, setFields] = useState(() => fieldsOf(stored))
  const [errors, setErrors] = useState<ProfileErrors>({})
  const [isSaving, run] = useOneAtATime()
  const isStillHere = useIsStillHere()
  // The last digit moves the focus, which saves the date before React has the new state.
  const birthDate = useRef(fields.dob)
  // Dates are sent one after the other, so that an older one can't arrive last.
  const dateSaved = useRef(Promise.resolve())

  const setError = (field: keyof ProfileErrors, error?: string) =>
    setErrors(before => ({ ...before, [field]: error }))

  function change(changes: Partial<Omit<ProfileFields, 'dob'>>) {
    setFields(before => ({ ...before, ...changes }))
    for (const field in changes) setError(field as keyof typeof changes)
  }

  // The ref is set at once and not inside the state's updater, so autoSaveBirthDate may be called
  // straight after this and still reads the new date.
  function updateDate(next: (before: TypedDate) => TypedDate) {
    birthDate.current = next(birthDate.current)
    setFields(before => ({ ...before, dob: birthDate.current }))
  }

  function refresh() {
    void dispatch(getPatientDetails())
    void dispatch(getPatientMemberList())
  }

  function autoSaveBirthDate() {
    const date = birthDate.current
    // A date that is still being typed is no error yet, so an older message goes and nothing is
    // sent.
    if (!isDateComplete(date)) return setError('dob')
    if (!validateDateAndAge(date)) return setError('dob', NO_DATE)
    const session = currentSession()
    // Compares the object itself, not its digits, so `next` has to return a new object for a
    // changed date.
    const isNewest = () => birthDate.current === date && session === currentSession()
    const saveDate = () =>
      updatePatientApi({ dob: writtenDate(date) }).then(
        () => {
          // An older date that was saved still changed the record, so it leads to a refresh, but
          // only the newest may touch the message.
          if (session === currentSession()) refresh()
          if (isNewest()) setError('dob')
        },
        (failure: unknown) => isNewest() && setError('dob', refusalWords(failure)),
      )
    // The check is made when the date's turn comes. If B and C are typed while A is being sent, B
    // is skipped and C follows A.
    dateSaved.current = dateSaved.current.then(async () => {
      if (isNewest()) await saveDate()
    })
  }

  function submitForm() {
    const faults = profileErrors(fields, stored)
    setErrors(faults)
    if (Object.keys(faults).length === 0) run(save)
  }

  async function save() {
    // Undefined means that the address is unchanged, apart from things like capitals. It also
    // keeps back the message about a verification mail.
    const email = isSameEmail(fields.email, stored.email) ? undefined : stripAndLowerCase(fields.email)
    // A date still in the queue would otherwise arrive after the form's own and replace it.
    await untilLogout(dateSaved.current)
    const failure = await untilLogout(send(email))
    if (failure) return explain(failure)
    if (email)
      toastAlertMessage('A verification mail has been sent to your inbox. Please click on link to verify')
    refresh()
    if (isStillHere()) onSaved()
  }

  /** Resolves to the failure, if there was one. */
  async function send(email?: string): Promise<unknown> {
    const { first_name, gender, dob } = fields
    const names = typedNames(first_name, stored)
    const details = { ...names, return_self_relation: true, email, gender } as const
    const date = { dob: writtenDate(dob) }
    if (stored.user_id) {
      const outcome = await dispatch(updatePatientDetails({ ...details, ...date }))
      // Gives false after a success, so save tests only whether the result is truthy.
      return updatePatientDetails.rejected.match(outcome) && outcome.error
    }
    // The record has to exist before its date can be sent. If the second request fails, the record
    // stays and the failure is still reported.
    const outcome = await dispatch(createPatientAction(details))
    if (createPatientAction.rejected.match(outcome)) return outcome.error
    // The request that creates a record takes no birth date.
    return updatePatientApi(date).then(
      () => undefined,
      (caught: unknown) => caught,
    )
  }

  function explain(failure: unknown) {
    const refused = refusedFields(failure)
    // Replaces all earlier messages, since the server's answer is about the fields as they were
    // sent.
    setErrors(refused)
    // No field of the form can show this failure.
    if (!Object.keys(fields).some(field => refused[field]))
      toastAlertMessage(readApiError(failure).name ?? 'Something went wrong')
  }

  return { fields, errors, change, updateDate, autoSaveBirthDate, isSaving, submitForm }
}
