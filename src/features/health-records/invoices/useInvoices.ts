import { useEffect, useEffectEvent, useState } from 'react'
import { whileWanted } from '@/core/whileWanted'
import { loadInvoices, type InvoiceGroup } from '@/features/health-records/invoices/invoices'

/** None until they have come. `onRetry` is there when they didn't. */
export function useInvoices(onFailure?: () => void) {
  const [groups, setGroups] = useState<InvoiceGroup[]>([])
  const [attempt, setAttempt] = useState({ number: 1, hasFailed: false })
  const fail = useEffectEvent(() => {
    setAttempt({ ...attempt, hasFailed: true })
    onFailure?.()
  })
  useEffect(() => whileWanted(loadInvoices(), setGroups, () => fail()), [attempt.number])
  const retry = () => setAttempt({ number: attempt.number + 1, hasFailed: false })
  return { groups, onRetry: attempt.hasFailed ? retry : undefined }
}
