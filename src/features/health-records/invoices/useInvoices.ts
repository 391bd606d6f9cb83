import { useEffect, useEffectEvent, useState } from 'react'
import { loadInvoices, type InvoiceGroup } from '@/features/health-records/invoices/invoices'

/** Fetched once; none until they have come. */
export function useInvoices(onFailure?: () => void): InvoiceGroup[] {
  const [groups, setGroups] = useState<InvoiceGroup[]>([])
  const fail = useEffectEvent(() => onFailure?.())
  useEffect(() => {
    let isOpen = true
    loadInvoices().then(
      loaded => isOpen && setGroups(loaded),
      () => isOpen && fail(),
    )
    return () => {
      isOpen = false
    }
  }, [])
  return groups
}
