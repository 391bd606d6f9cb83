/*
 * Loads the customer and the family together and reports a failure of either with one toast,
 * unless the customer has left. The family also counts as missing or known for the caller, by what
 * the store holds.
 */
import { showErrorToast } from '@/core/messages/toast'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { useLoad } from '@/core/useLoad'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** Fetches the customer and the family again. */
export function useProfileRefresh() {
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const isFamilyKnown = useAppSelector(state => state.user.membersList.members !== undefined)
  const family = useLoad(isFamilyKnown, () => dispatch(getPatientMemberList()).unwrap())

  async function refreshProfile() {
    // Not awaited yet, so that both requests run at the same time.
    const customer = dispatch(getPatientDetails())
    const hasFamily = await family.load()
    const hasFailed = !hasFamily || getPatientDetails.rejected.match(await customer)
    if (hasFailed && isStillHere()) showErrorToast('Unable to fetch family members')
  }
  return { refreshProfile, missingFamily: family.missing }
}
