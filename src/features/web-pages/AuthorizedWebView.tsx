import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { strangerInView } from '@/core/auth/webSession'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { openOutside } from '@/core/openOutside'
import { payForOrder, retryPaymentOnWebView } from '@/features/payment/payForOrder'
import { destinationOf } from '@/features/web-pages/pageLinks'
import { readPageMessage, reportRecordOf } from '@/features/web-pages/pageMessages'
import { usePageReloads } from '@/features/web-pages/usePageReloads'
import { useSessionScripts } from '@/features/web-pages/useSessionScripts'
import { WebView } from '@/platform/views/web-pages/webView'
import type { PageReport, WebViewHandle, WebViewProps } from '@/platform/views/web-pages/webView.types'
import { BackBar } from '@/ui/bars/BackBar'
import { PageHost } from '@/ui/bars/PageHost'
import { PageFailed } from '@/ui/failures/PageFailed'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { useBackButton } from '@/ui/useBackButton'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useKeyboardRoom } from '@/ui/useKeyboardHeight'
import { useOneAtATime } from '@/ui/useOneAtATime'

type SignedInPageProps = {
  url: string
  /** From its first page, "tracking" goes back to the tabs, and "kez-report" to the screen before. */
  page: 'tracking' | 'kez-report'
  /** If a page's address contains one of these texts, a back button stands above it, as above a stranger's page. */
  backHeaderUrlPatterns?: readonly string[]
  webViewProps?: Partial<WebViewProps>
}

type AuthorizedWebViewProps = SignedInPageProps & {
  /** With another key, the view starts again, without the old page and its history. */
  webViewKey: string
}

/** A page of the company's website, on which the customer is signed in as in the app. */
export const AuthorizedWebView = ({ webViewKey, ...page }: AuthorizedWebViewProps) => (
  <SignedInPage key={webViewKey} {...page} />
)

function SignedInPage({ url, page, backHeaderUrlPatterns = [], webViewProps }: SignedInPageProps) {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>()
  const view = useRef<WebViewHandle>(null)
  const [shown, setShown] = useState<PageReport>()
  const startScripts = useSessionScripts()
  const onLoadEnd = usePageReloads(view)
  const paddingBottom = useKeyboardRoom()
  const isStillHere = useIsStillHere()
  const [, startPayment] = useOneAtATime()

  function goBack() {
    if (!navigation.isFocused()) return
    if (shown?.canGoBack) view.current?.goBack()
    else if (page !== 'tracking' && navigation.canGoBack()) navigation.goBack()
    else navigation.popTo(RouteNames.HOME_CONTAINER)
  }
  useBackButton(goBack)

  function answer(text: string, origin?: string) {
    const message = readPageMessage(text, origin)
    switch (message?.type) {
      case 'EXIT':
        return goBack()
      case 'GO_HOME':
        return navigation.popTo(RouteNames.HOME_CONTAINER, { screen: RouteNames.HOME })
      case 'OPEN_PDP': {
        const { productId, type } = message.payload
        const params = { productId, type, bottomTabHidden: true }
        return navigation.navigate(RouteNames.PRODUCT_DETAIL, params, { pop: false })
      }
      case 'OPEN_PDF':
        return navigation.navigate(
          RouteNames.RECORD_VIEW,
          { record: reportRecordOf(message) },
          { merge: true },
        )
      case 'OPEN_PAYMENTS': {
        const { requestId: id, token, paymentLink } = message.payload
        const onFailure = () => retryPaymentOnWebView(id, token, paymentLink)
        return startPayment(() => payForOrder({ id, token, onFailure, isStillHere }))
      }
    }
  }

  const stranger = shown && strangerInView(shown)
  // A stranger's page has no button that ends the screen, and an iPhone no other way back.
  const hasWayBack = Boolean(stranger) || backHeaderUrlPatterns.some(pattern => shown?.url.includes(pattern))

  function shouldLoad(address: string) {
    // An iPhone asks about the first page, too.
    const destination = address === url ? 'page' : destinationOf(address, stranger ?? shown?.url ?? url)
    if (destination === 'otherApp') void openOutside(address)
    return destination === 'page'
  }

  return (
    <SafeArea style={styles.screen}>
      {hasWayBack && (
        <BackBar onPress={goBack}>
          <PageHost page={shown} align="right" />
        </BackBar>
      )}
      <View style={[styles.page, { paddingBottom }]}>
        {startScripts ? (
          <WebView
            ref={view}
            url={url}
            startScripts={startScripts}
            onMessage={answer}
            shouldLoad={shouldLoad}
            onPageChange={setShown}
            onLoadEnd={onLoadEnd}
            renderLoading={isBlank => (isBlank && !hasWayBack ? <LateBackBar onPress={goBack} /> : <></>)}
            renderFailed={retry => <PageFailed onRetry={retry} onBack={goBack} />}
            swipeNavigation
            style={styles.page}
            {...webViewProps}
          />
        ) : (
          <LateBackBar onPress={goBack} />
        )}
      </View>
    </SafeArea>
  )
}

/**
 * The way back from a page that is slow to come. It lies over the page, so that nothing moves under the customer's
 * finger when it comes and goes.
 */
function LateBackBar({ onPress }: { onPress: () => void }) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), LATE_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    isLate && (
      <View style={styles.lateBar}>
        <BackBar onPress={onPress} />
      </View>
    )
  )
}

const LATE_MS = 3_000

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  page: { flex: 1 },
  lateBar: { position: 'absolute', top: 0, width: '100%' },
})
