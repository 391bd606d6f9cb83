import { useEffect, useEffectEvent, useState } from 'react'
import { whileWanted } from '@/core/whileWanted'
import { loadInvoices, type InvoiceGroup } from '@/features/profile/invoices/invoices'

/** `groups` is empty until the invoices are loaded; `isEmpty` tells that there are none, `onRetry` that loading failed. */
export function useInvoices(onFailure?: () => void) {
  const [groups, setGroups] = useState<InvoiceGroup[]>()
  const [attempt, setAttempt] = useState({ number: 1, hasFailed: false })
  const fail = useEffectEvent(() => {
    setAttempt({ ...attempt, hasFailed: true })
    onFailure?.()
  })
  useEffect(() => whileWanted(loadInvoices(), setGroups, () => fail()), [attempt.number])
  const retry = () => setAttempt({ number: attempt.number + 1, hasFailed: false })
  const isEmpty = groups?.every(({ invoices }) => invoices.length === 0)
  return { groups: groups ?? [], isEmpty, onRetry: attempt.hasFailed ? retry : undefined }
}
