import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, type RefObject } from 'react'
import { endsPayment } from '@/platform/outside/endsPayment'
import { payments } from '@/platform/outside/payments'
import type { WebViewHandle } from '@/platform/views/web-pages/webView.types'

/** Loads a page again after the customer's return and after a payment. Call the returned function at each load. */
export function usePageReloads(view: RefObject<WebViewHandle | null>): () => void {
  const isFocused = useIsFocused()
  const hasLoaded = useRef(false)

  useEffect(() => {
    if (isFocused && hasLoaded.current) view.current?.reload()
  }, [isFocused, view])

  useEffect(
    () =>
      payments.onEvent(event => {
        if (endsPayment(event)) view.current?.reload()
      }),
    [view],
  )

  return () => {
    hasLoaded.current = true
  }
}
