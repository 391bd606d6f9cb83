import { readApiError } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { lockErrorOf } from '@/features/slots/lockErrors'
import { useErrorSheet } from '@/ui/sheets/error/useErrorSheet'

/** Time to see the button's loader stop before the sheet covers it. */
const OPENS_AFTER_MS = 200

/**
 * The sheet that says why slots could not be held, and the handler that opens it. If the answer was lost, a short
 * message says so.
 */
export function useLockErrorSheet() {
  const { showError, ...sheet } = useErrorSheet(OPENS_AFTER_MS)
  function handleErrors(failure: unknown) {
    const row = lockErrorOf(failure)
    if (row) showError(row)
    else if (readApiError(failure).code === 'ERR_NETWORK') toastAlertMessage('Network Error')
  }
  return { ...sheet, handleErrors }
}
