import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { mayLoadInView } from '@/core/http/uri'
import { WebView } from '@/platform/views/web-pages/webView'
import type { WebViewHandle } from '@/platform/views/web-pages/webView.types'
import { PageLoader } from '@/ui/loading/PageLoader'

const LET_FINGERS_ENLARGE = `{
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=10, user-scalable=yes';
  document.head.append(viewport);
}`

type FilePageProps = {
  address: string
  /** Called if the page didn't come, or came with an error's status. */
  onFailure: () => void
}

/** Shows a file in a web view that stores nothing of it. */
export function FilePage({ address, onFailure }: FilePageProps) {
  const view = useRef<WebViewHandle>(null)
  return (
    <WebView
      ref={view}
      url={address}
      isPrivate
      isUnscaled
      isAskedFirst
      softwareLayer
      pullToRefresh
      swipeNavigation
      shouldLoad={mayLoadInView}
      onLoadEnd={() => view.current?.runScript(LET_FINGERS_ENLARGE)}
      onLoadFailed={onFailure}
      renderLoading={() => <PageLoader />}
      style={styles.page}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
