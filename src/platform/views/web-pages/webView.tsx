import { applicationId } from 'expo-application'
import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView as LibraryWebView } from 'react-native-webview'
import { system } from '@/platform/device/system'
import { originOf } from './originOf'
import { createPageScripts } from './pageScripts'
import { joinStartScripts } from './startScripts'
import type { WebViewProps } from './webView.types'

/**
 * A video's host plays nothing unless it knows who embeds the video. Browsers send the page's address, but an app has
 * to send a name itself.
 */
const AS_EMBEDDER = { Referer: `https://${applicationId}` }

export function WebView({
  ref,
  url,
  shouldLoad,
  onPageChange,
  onLoadEnd,
  onMessage,
  renderFailed,
  ...props
}: WebViewProps) {
  const view = useRef<LibraryWebView>(null)
  const [scripts] = useState(createPageScripts)
  // Android can't use a view again after its process has ended.
  const [processes, setProcesses] = useState(1)
  const runNow = (script: string) => view.current?.injectJavaScript(script)
  // If a server fails, the library shows the page that the server sent, which may be empty.
  const [refusedUrl, setRefusedUrl] = useState<string>()
  const [isBlank, setBlank] = useState(true)
  function reload() {
    if (refusedUrl !== undefined) setBlank(true)
    setRefusedUrl(undefined)
    view.current?.reload()
  }
  /** Where nothing is in view: a page that is loaded again otherwise stays there meanwhile. */
  function loadAnew() {
    setBlank(true)
    reload()
  }
  const inView = useRef<readonly string[]>([])
  /** A page without an address of its own, such as "data:", counts as a part of the page that made it. */
  function follow(page: string, isSure: boolean) {
    if (originOf(page)) inView.current = isSure ? [page] : [...inView.current, page]
  }
  useImperativeHandle(ref, () => ({
    runScript: script => scripts.run(script, runNow),
    reload,
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    clearCache: () => view.current?.clearCache?.(true),
  }))
  const startScript = props.startScripts && joinStartScripts(props.startScripts)

  // If a page opens a new window, Android would hand the address to any app that takes it, without asking. iPhones load
  // it here.
  function openWindow(address: string) {
    if (shouldLoad?.(address) && originOf(address)) runNow(`location.assign(${JSON.stringify(address)})`)
  }

  const browser = (
    <LibraryWebView
      key={processes}
      ref={view}
      source={props.playsVideo ? { uri: url, headers: AS_EMBEDDER } : { uri: url }}
      originWhitelist={['*']}
      keyboardDisplayRequiresUserAction={false}
      injectedJavaScriptBeforeContentLoaded={startScript}
      onMessage={onMessage && (event => onMessage(event.nativeEvent.data, senderOf(event.nativeEvent.url)))}
      // Frames inside the page may load anything. Android usually doesn't say which frame asks.
      onShouldStartLoadWithRequest={request =>
        request.isTopFrame === false || (shouldLoad?.(request.url) ?? true)
      }
      onOpenWindow={
        shouldLoad && system.os === 'android' ? event => openWindow(event.nativeEvent.targetUrl) : undefined
      }
      onNavigationStateChange={page => {
        if (page.url !== refusedUrl) setRefusedUrl(undefined)
        onPageChange?.({ ...page, inView: inView.current })
      }}
      // Android calls this once the new page has replaced the last one. An iPhone calls it as soon as the page is asked
      // for.
      onLoadStart={event => follow(event.nativeEvent.url, system.os === 'android')}
      // Unlike onLoadEnd, this isn't called for a page that failed. Android also calls it for a page that turned out to
      // be a download.
      onLoad={event => {
        // While the next page is loading, the event already holds its address.
        if (system.os === 'ios' && !event.nativeEvent.loading) follow(event.nativeEvent.url, true)
        // Now and then Android doesn't run this script at the page's start.
        if (startScript) runNow(startScript)
        scripts.pageLoaded(runNow)
        setBlank(false)
        onLoadEnd?.({ url: event.nativeEvent.url })
      }}
      onError={props.onLoadFailed}
      onHttpError={({ nativeEvent: { statusCode, url } }) => {
        if (statusCode >= 500) setRefusedUrl(url)
        props.onLoadFailed?.()
      }}
      onContentProcessDidTerminate={loadAnew}
      onRenderProcessGone={() => {
        setBlank(true)
        setProcesses(processes + 1)
        // The history ended with the process. The new view itself says so only once its page has come.
        onPageChange?.({ url, canGoBack: false, canGoForward: false })
      }}
      startInLoadingState={Boolean(props.renderLoading)}
      renderLoading={() => props.renderLoading?.(isBlank) ?? <></>}
      renderError={
        renderFailed && (() => <View style={StyleSheet.absoluteFill}>{renderFailed(loadAnew)}</View>)
      }
      pullToRefreshEnabled={props.pullToRefresh}
      allowsBackForwardNavigationGestures={props.swipeNavigation}
      enableApplePay={props.applePay}
      // Once the app may know the customer's place, Android would tell it to every page. An iPhone asks the customer
      // for each site.
      geolocationEnabled={false}
      allowsFullscreenVideo={props.playsVideo}
      allowsInlineMediaPlayback={props.playsVideo}
      mediaPlaybackRequiresUserAction={!props.playsVideo}
      androidLayerType={props.softwareLayer ? 'software' : 'none'}
      scalesPageToFit={!props.isUnscaled}
      // Android has no private views. There the customer would be signed out in all the others.
      incognito={props.isPrivate && system.os === 'ios'}
      cacheEnabled={!props.isPrivate}
      cacheMode={props.isPrivate ? 'LOAD_NO_CACHE' : undefined}
      style={props.style}
    />
  )

  return (
    <View style={styles.box}>
      {browser}
      {refusedUrl !== undefined && renderFailed && <Failed render={renderFailed} onRetry={reload} />}
    </View>
  )
}

type FailedProps = { render: NonNullable<WebViewProps['renderFailed']>; onRetry: () => void }

const Failed = ({ render, onRetry }: FailedProps) => (
  <View style={StyleSheet.absoluteFill}>{render(onRetry)}</View>
)

const styles = StyleSheet.create({ box: { flex: 1 } })

/**
 * iPhones give the address of the frame that spoke, and Android gives its origin. Only a very old Android gives the
 * whole page's address, whichever frame spoke. Then the speaker stays unknown.
 */
function senderOf(url: string) {
  const origin = originOf(url)
  return system.os === 'ios' || url === origin ? origin : undefined
}
