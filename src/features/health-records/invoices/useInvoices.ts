import { useEffect, useEffectEvent, useState } from 'react'
import { whileWanted } from '@/core/whileWanted'
import { loadInvoices, type InvoiceGroup } from '@/features/health-records/invoices/invoices'

/** Fetched once; none until they have come. */
export function useInvoices(onFailure?: () => void): InvoiceGroup[] {
  const [groups, setGroups] = useState<InvoiceGroup[]>([])
  const fail = useEffectEvent(() => onFailure?.())
  useEffect(() => whileWanted(loadInvoices(), setGroups, () => fail()), [])
  return groups
}
