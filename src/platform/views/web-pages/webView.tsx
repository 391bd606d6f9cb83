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
 * A video's host plays nothing for an embedder that it can't name. Browsers name the page, an app has to name itself.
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
  // Android can't use a view again whose process has ended.
  const [processes, setProcesses] = useState(1)
  const runNow = (script: string) => view.current?.injectJavaScript(script)
  // The library shows what a failing server sent along, which may be nothing at all.
  const [refusedUrl, setRefusedUrl] = useState<string>()
  function reload() {
    setRefusedUrl(undefined)
    view.current?.reload()
  }
  const [isBlank, setBlank] = useState(true)
  /** Where nothing is in view: a page that is loaded again otherwise stays there meanwhile. */
  function loadAnew() {
    setBlank(true)
    reload()
  }
  const inView = useRef<readonly string[]>([])
  /** A page without an address of its own, such as "data:", goes by the one that made it. */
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

  // Android would hand what a page opens in a new window to any app that takes it, unasked. iPhones load it here.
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
      // Frames inside the page load what they like. Android usually doesn't say which frame asks.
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
      // Android calls it once the page has taken the last one's place, an iPhone already when it is asked for.
      onLoadStart={event => follow(event.nativeEvent.url, system.os === 'android')}
      // Unlike onLoadEnd not called for a page that failed. Android also calls it for one that gave way to a download.
      onLoad={event => {
        // While the next page is awaited, the address is the next one's.
        if (system.os === 'ios' && !event.nativeEvent.loading) follow(event.nativeEvent.url, true)
        // Android now and then leaves it out at the page's start.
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
      }}
      startInLoadingState={Boolean(props.renderLoading)}
      renderLoading={() => props.renderLoading?.(isBlank) ?? <></>}
      renderError={
        renderFailed && (() => <View style={StyleSheet.absoluteFill}>{renderFailed(loadAnew)}</View>)
      }
      pullToRefreshEnabled={props.pullToRefresh}
      allowsBackForwardNavigationGestures={props.swipeNavigation}
      enableApplePay={props.applePay}
      // Android would tell every page where the customer is, once the app may know. An iPhone asks them for each site.
      geolocationEnabled={false}
      allowsFullscreenVideo={props.playsVideo}
      allowsInlineMediaPlayback={props.playsVideo}
      mediaPlaybackRequiresUserAction={!props.playsVideo}
      androidLayerType={props.softwareLayer ? 'software' : 'none'}
      scalesPageToFit={!props.isUnscaled}
      // Android has no private views: there it would sign the customer out of all the others.
      incognito={props.isPrivate && system.os === 'ios'}
      cacheEnabled={!props.isPrivate}
      cacheMode={props.isPrivate ? 'LOAD_NO_CACHE' : undefined}
      style={props.style}
    />
  )

  return (
    <View style={styles.box}>
      {browser}
      {refusedUrl !== undefined && renderFailed && <Failed render={renderFailed} onRetry={loadAnew} />}
    </View>
  )
}

type FailedProps = { render: NonNullable<WebViewProps['renderFailed']>; onRetry: () => void }

const Failed = ({ render, onRetry }: FailedProps) => (
  <View style={StyleSheet.absoluteFill}>{render(onRetry)}</View>
)

const styles = StyleSheet.create({ box: { flex: 1 } })

/**
 * iPhones tell the address of the frame that spoke, and Android its bare origin. Only a very old Android tells the
 * whole page's address, whichever frame in it spoke: then the speaker stays unknown.
 */
function senderOf(url: string) {
  const origin = originOf(url)
  return system.os === 'ios' || url === origin ? origin : undefined
}
