import { applicationId } from 'expo-application'
import { useImperativeHandle, useRef, useState } from 'react'
import { WebView as LibraryWebView } from 'react-native-webview'
import { createPageScripts } from './pageScripts'
import type { WebViewProps } from './webView.types'

/** A video's host plays nothing for an embedder that it can't name. Browsers name the page, an app has to name itself. */
const AS_EMBEDDER = { Referer: `https://${applicationId}` }

export function WebView({
  ref,
  url,
  shouldLoad,
  onPageChange,
  onLoadEnd,
  onMessage,
  ...props
}: WebViewProps) {
  const view = useRef<LibraryWebView>(null)
  const [scripts] = useState(createPageScripts)
  const runNow = (script: string) => view.current?.injectJavaScript(script)
  useImperativeHandle(ref, () => ({
    runScript: script => scripts.run(script, runNow),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    clearCache: () => view.current?.clearCache?.(true),
  }))

  return (
    <LibraryWebView
      ref={view}
      source={props.playsVideo ? { uri: url, headers: AS_EMBEDDER } : { uri: url }}
      originWhitelist={['*']}
      keyboardDisplayRequiresUserAction={false}
      injectedJavaScriptBeforeContentLoaded={props.scriptBeforeContent}
      onMessage={onMessage && (event => onMessage(event.nativeEvent.data))}
      // Frames inside the page load what they like. Android usually doesn't say which frame asks.
      onShouldStartLoadWithRequest={request =>
        request.isTopFrame === false || (shouldLoad?.(request.url) ?? true)
      }
      onNavigationStateChange={page => onPageChange?.(page)}
      // Unlike onLoadEnd not called for a page that failed.
      onLoad={event => {
        scripts.pageLoaded(runNow)
        onLoadEnd?.({ url: event.nativeEvent.url })
      }}
      onError={props.onLoadFailed}
      onHttpError={props.onLoadFailed}
      onContentProcessDidTerminate={props.onProcessEnded}
      onRenderProcessGone={props.onProcessEnded}
      startInLoadingState={Boolean(props.renderLoading)}
      renderLoading={props.renderLoading}
      pullToRefreshEnabled={props.pullToRefresh}
      allowsBackForwardNavigationGestures={props.swipeNavigation}
      enableApplePay={props.applePay}
      allowsFullscreenVideo={props.playsVideo}
      allowsInlineMediaPlayback={props.playsVideo}
      mediaPlaybackRequiresUserAction={!props.playsVideo}
      androidLayerType={props.softwareLayer ? 'software' : 'none'}
      style={props.style}
    />
  )
}
