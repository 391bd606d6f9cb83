/*
 * Reads a link and its options from the route or the properties, then takes one of two ways. A
 * link meant for outside, or one that is no web page, goes to a component that draws nothing,
 * calls openOutside and leaves. Other links load in a web view, which passes downloads and
 * attribution links on to openOutside. Both ways share one leave function, which acts only while
 * the screen is focused.
 */
import { useFocusEffect, useNavigation, useRoute, type NavigationProp } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { isAttributionLink, readOpenLink, type OpenLinkInputs } from '@/app/screens/openLinkInputs'
import { isDownload, isWebPage, mayLoadInView } from '@/core/http/uri'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { openOutside } from '@/core/openOutside'
import { WebView } from '@/platform/views/web-pages/webView'
import type { PageReport } from '@/platform/views/web-pages/webView.types'
import { BackBar } from '@/ui/bars/BackBar'
import { PageHost } from '@/ui/bars/PageHost'
import { PageFailed } from '@/ui/failures/PageFailed'
import { Colors } from '@/ui/kit/colors'
import { PageLoader } from '@/ui/loading/PageLoader'
import { SafeArea } from '@/ui/SafeArea'

/** Shows a web page inside the app, or hands its address to the phone's browser and leaves. */
export function WebViewLocal(properties: OpenLinkInputs) {
  const { params } = useRoute()
  const { link, isOutside, hasTopBar } = readOpenLink(params, properties)
  const leave = useLeave()
  // Only a link marked for outside is handed over as it is. One that merely isn't a web page is
  // replaced by an empty text.
  if (isOutside || !isWebPage(link)) return <HandOver link={isOutside ? link : ''} onDone={leave} />
  return <PageView link={link} hasTopBar={hasTopBar} onLeave={leave} />
}

/** Goes back only once, even if it is called several times. */
function useLeave() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // The function must stay the same between renders: the focus effect in HandOver depends on it
  // and would otherwise hand the address over again.
  return useCallback(() => {
    // After the first call the screen has lost its focus, so a later one, such as from a slow
    // hand-over, can't close the screen below.
    if (!navigation.isFocused()) return
    // A screen without history, such as the first one opened, leads to the home screen instead.
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.navigate(RouteNames.HOME)
  }, [navigation])
}

/** If the screen is a tab, it hands the address over each time the tab is chosen. */
function HandOver({ link, onDone }: { link: string; onDone: () => void }) {
  useFocusEffect(
    useCallback(() => {
      // Leaves whatever the result was, unlike PageView, which stays if the address wasn't opened.
      void openOutside(link).then(onDone)
    }, [link, onDone]),
  )
  return null
}

type PageViewProps = { link: string; hasTopBar: boolean; onLeave: () => void }

function PageView({ link, hasTopBar, onLeave }: PageViewProps) {
  // A ref, because remembering the address needs no new render.
  const lastPage = useRef('')
  const [page, setPage] = useState<PageReport>()

  const onExternalLink = async (url: string, opensOwnLink = false) => {
    // For a download the screen's own link is opened outside as well, and without waiting for it.
    if (opensOwnLink) void openOutside(link)
    if (await openOutside(url)) onLeave()
  }

  // Decides for an address whether the view loads it. A download is refused here and handed over
  // instead.
  const shouldLoad = (url: string) => {
    if (!isDownload(url)) return mayLoadInView(url)
    void onExternalLink(url, true)
    return false
  }

  // A page is reported several times while it loads.
  const onPageChange = (report: PageReport) => {
    const { url } = report
    setPage(report)
    // Reports of A, A and B hand over an attribution link A once, as the second report equals the
    // remembered address. The ref must therefore be set after this comparison.
    if (url !== lastPage.current && isAttributionLink(url)) void onExternalLink(url)
    lastPage.current = url
  }

  return (
    <SafeArea style={styles.screen}>
      {hasTopBar && (
        <BackBar onPress={onLeave}>
          <PageHost page={page} align="right" />
        </BackBar>
      )}
      <WebView
        url={link}
        shouldLoad={shouldLoad}
        onPageChange={onPageChange}
        renderLoading={() => <PageLoader />}
        renderFailed={retry => <PageFailed onRetry={retry} onBack={onLeave} />}
        pullToRefresh
        swipeNavigation
        applePay
        softwareLayer
        style={styles.page}
      />
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  page: { flex: 1 },
})
