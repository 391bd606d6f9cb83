import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, type RefObject } from 'react'
import { selectAccessToken } from '@/core/auth/authSlice'
import { useAppSelector } from '@/core/store/state'
import { endsPayment } from '@/platform/outside/endsPayment'
import { payments } from '@/platform/outside/payments'
import type { WebViewHandle } from '@/platform/views/web-pages/webView.types'

/**
 * Loads a page again after the customer's return from another screen, after a payment, and when the app has renewed its
 * tokens: the page's old ones count no longer. Call the returned function at each load.
 */
export function usePageReloads(view: RefObject<WebViewHandle | null>): () => void {
  const isFocused = useIsFocused()
  const hasLoaded = useRef(false)

  const accessToken = useAppSelector(selectAccessToken)
  const tokenInPage = useRef(accessToken)

  useEffect(() => {
    if (!isFocused) return
    // A page that is still loading may have begun with the old tokens.
    const isRenewed = tokenInPage.current !== accessToken
    tokenInPage.current = accessToken
    if (hasLoaded.current || isRenewed) view.current?.reload()
  }, [isFocused, accessToken, view])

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
