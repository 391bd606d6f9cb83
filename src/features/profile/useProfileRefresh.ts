import { showErrorToast } from '@/core/messages/toast'
import { useAppDispatch } from '@/core/store/state'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** Fetches the customer and the family anew. */
export function useProfileRefresh() {
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  return async () => {
    const loads = await Promise.all([dispatch(getPatientDetails()), dispatch(getPatientMemberList())])
    const hasFailed = loads.some(({ meta }) => meta.requestStatus === 'rejected')
    if (hasFailed && isStillHere()) showErrorToast('Unable to fetch family members')
  }
}
