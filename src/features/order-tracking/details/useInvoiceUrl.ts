import { useEffect, useState } from 'react'
import { getInvoiceURL } from '@/core/api/ordersApi'
import { whileWanted } from '@/core/whileWanted'

/** The link is never opened. It only holds the invoice's number and the token that opens it. */
const INVOICE_LINK = /^https:\/\/.*\/invoice\/(\d+)\?token=(.*)$/i

/** The address of an invoice's file, once it is known. */
export function useInvoiceUrl(publicFileUrl = ''): string | undefined {
  const [found, setFound] = useState<{ publicFileUrl?: string; invoiceUrl?: string }>({})
  useEffect(() => {
    const [, number, token] = INVOICE_LINK.exec(publicFileUrl) ?? []
    if (!number || token === undefined) return
    return whileWanted(getInvoiceURL(Number(number), token), ({ invoice_url: invoiceUrl }) =>
      setFound({ publicFileUrl, invoiceUrl }),
    )
  }, [publicFileUrl])
  return found.publicFileUrl === publicFileUrl ? found.invoiceUrl : undefined
}
