/*
 * Loads the link from the route between a top bar and, unless it is hidden, a history bar. Each
 * report from the web view goes into `page`, which both bars read, and is compared with the
 * address of success. Arrival there and a press on the close button end in the same `close`, which
 * calls the opener's callback at most once. Addresses that the view may not load are handed to
 * `openOutside`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isDownload, isWebPage, mayLoadInView } from '@/core/http/uri'
import type { ScreenProps } from '@/core/navigation/routes'
import { openOutside } from '@/core/openOutside'
import { BrowserHistoryBar, BrowserTopBar } from '@/features/web-pages/browserBars'
import { WebView } from '@/platform/views/web-pages/webView'
import type { PageReport, WebViewHandle } from '@/platform/views/web-pages/webView.types'
import { PageFailed } from '@/ui/failures/PageFailed'
import { Colors } from '@/ui/kit/colors'
import { PageLoader } from '@/ui/loading/PageLoader'
import { SafeArea } from '@/ui/SafeArea'
import { useIsStillHere } from '@/ui/useIsStillHere'

/** A browser for one link, mostly a payment page. Nobody is signed in here. */
export function Webview({ route: { params = {} } }: ScreenProps<'WebView'>) {
  const { link = '', cancelText = 'Cancel', successPaymentURL, hideBottomBar } = params
  const view = useRef<WebViewHandle>(null)
  const [page, setPage] = useState<PageReport>()
  const isStillHere = useIsStillHere()
  // A ref rather than state, so that a second report sees the change at once, before any new
  // render.
  const hasClosed = useRef(false)

  // The effect event reads the current `params` when it runs, so the effect can keep its empty
  // list and stay tied to the mount.
  const tellOpener = useEffectEvent(() => params.cancelPaymentScreenLoader?.())
  useEffect(() => tellOpener(), [])

  // A page is reported several times while it loads.
  function close() {
    if (!params.closeWebView || hasClosed.current || !isStillHere()) return
    hasClosed.current = true
    params.closeWebView()
  }

  function onPageChange(report: PageReport) {
    setPage(report)
    if (successPaymentURL && report.url === successPaymentURL) close()
  }

  function shouldLoad(address: string) {
    if (mayLoadInView(address)) return true
    // The download's address follows only after the call for `link` has resolved. The view gets
    // its `false` at once and waits for neither.
    if (isDownload(address)) void openOutside(link).then(() => openOutside(address))
    // The customer's payment app has links of its own, which no view can load.
    else void openOutside(address)
    return false
  }

  return (
    <SafeArea style={styles.screen}>
      <BrowserTopBar
        closeText={cancelText}
        onClose={close}
        page={page}
        onReload={() => view.current?.reload()}
      />
      <View style={styles.page}>
        {isWebPage(link) && (
          <WebView
            ref={view}
            url={link}
            shouldLoad={shouldLoad}
            onPageChange={onPageChange}
            renderLoading={() => <PageLoader />}
            renderFailed={retry => <PageFailed onRetry={retry} />}
            pullToRefresh
            swipeNavigation
            applePay
            softwareLayer
            style={styles.page}
          />
        )}
      </View>
      {!hideBottomBar && <BrowserHistoryBar view={view} page={page} />}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  page: { flex: 1 },
})
