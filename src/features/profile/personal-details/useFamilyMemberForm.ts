/*
 * Holds the typed fields and the errors of one family member's form, and sends them as a new or a
 * changed record. A submit checks the fields first and saves only if there are no faults. Saving
 * and removing both end in the same finish, and each has its own guard against a second run. A
 * refused save puts its reasons at the fields, or in a toast if no field can show them.
 */
import { useState } from 'react'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { TypedDate } from '@/core/dates/birthDate'
import { isRefusal, readApiError, refusedFields } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch } from '@/core/store/state'
import { useNewMember } from '@/core/user/useNewMember'
import {
  createCustomerRelationAction,
  getPatientDetails,
  getPatientMemberList,
  updateCustomerRelationAction,
} from '@/core/user/userOperations'
import {
  memberErrors,
  memberRecordOf,
  typedMemberOf,
  type MemberErrors,
  type TypedMember,
} from '@/features/profile/personal-details/familyMemberFields'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Adds a family member, or changes and removes the given one. */
export function useMemberForm(member: CustomerRelation | undefined, onDone: () => void) {
  const dispatch = useAppDispatch()
  const [fields, setFields] = useState(() => typedMemberOf(member))
  const [errors, setErrors] = useState<MemberErrors>({})
  const [isSaving, runSave] = useOneAtATime()
  const [isRemoving, runRemoval] = useOneAtATime()
  const newMember = useNewMember()
  const isStillHere = useIsStillHere()

  function change(changes: Partial<TypedMember>) {
    setFields(before => ({ ...before, ...changes }))
    // Only the changed fields lose their message: a change of `name` gives { name: undefined },
    // and the other errors stay.
    const corrected = Object.fromEntries(Object.keys(changes).map(field => [field, undefined]))
    setErrors(before => ({ ...before, ...corrected }))
  }

  function updateDate(next: (before: TypedDate) => TypedDate) {
    setFields(before => ({ ...before, dob: next(before.dob) }))
    setErrors(before => ({ ...before, dob: undefined }))
  }

  // The list is fetched even if the customer has left the form, but then nothing more is navigated
  // or closed.
  function finish() {
    void dispatch(getPatientMemberList())
    if (isStillHere()) onDone()
  }

  function submitForm() {
    // The check below counts keys, so a field without a fault has to be absent here, not
    // undefined.
    const faults = memberErrors(fields, member)
    setErrors(faults)
    if (Object.keys(faults).length === 0) runSave(save)
  }

  async function save() {
    const data = memberRecordOf(fields, member)
    // A dispatched thunk resolves even when it was rejected. unwrap() makes it throw, which the
    // catch in save depends on.
    const create = () => untilLogout(dispatch(createCustomerRelationAction(data)).unwrap())
    const changeTo = (id: RecordId) =>
      untilLogout(dispatch(updateCustomerRelationAction({ id, data })).unwrap())
    try {
      await (member ? changeTo(member.id) : newMember.add(data.name, create, changeTo))
    } catch (error) {
      return explain(error)
    }
    finish()
  }

  function explain(error: unknown) {
    // The member may have been saved. Fetch the family again, so that the customer doesn't add them twice.
    if (!isRefusal(error)) void dispatch(getPatientDetails())
    // The server's name for the number differs from the form's. The renamed key is there even
    // without a refusal, so the test below looks at values, not keys.
    const { mobile_number: mobileNumber, ...refused } = refusedFields(error, ', ')
    const shown = { ...refused, mobileNumber }
    setErrors(shown)
    if (!Object.keys(fields).some(field => shown[field as keyof typeof shown]))
      toastAlertMessage(readApiError(error).name ?? 'Something went wrong')
  }

  const remove = (id: CustomerRelation['id']) =>
    runRemoval(async () => {
      const change = updateCustomerRelationAction({ id, data: { is_deleted: true } })
      const outcome = await untilLogout(dispatch(change))
      if (updateCustomerRelationAction.fulfilled.match(outcome)) finish()
      else toastAlertMessage('Something went wrong')
    })

  return { fields, errors, change, updateDate, isSaving, submitForm, isRemoving, remove }
}
