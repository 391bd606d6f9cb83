import { useAnswer } from '@/core/useAnswer'
import { loadInvoices } from '@/features/profile/invoices/invoices'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** `groups` is empty until the invoices are loaded; `isEmpty` tells that there are none, `onRetry` that loading failed. */
export function useInvoices(onFailure?: () => void) {
  const { answer, hasFailed, retry, refresh } = useAnswer(
    'invoices',
    loadInvoices,
    groups => groups || onFailure?.(),
  )
  useReturnToScreen(from => from === 'screen' || refresh())
  const isEmpty = answer?.every(({ invoices }) => invoices.length === 0)
  return { groups: answer ?? [], isEmpty, onRetry: hasFailed ? retry : undefined }
}
