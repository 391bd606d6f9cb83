import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePageAnswer } from './pageAnswer.web'
import { usePageBridge } from './pageBridge.web'
import type { WebViewProps } from './webView.types'

/** The move tells how it ends. It fails, for one, if the customer follows a link before the page has changed. */
const quietly = (move: string) => `Object.values(${move}).forEach(end => end.catch(() => {}))`
// The first way leads only to pages of the same site. The second may reach an entry of the app's own, which then asks
// to go back again.
const GO_BACK = `navigation.canGoBack ? ${quietly('navigation.back()')} : history.back()`
const GO_FORWARD = `navigation.canGoForward ? ${quietly('navigation.forward()')} : history.forward()`
const CLEAR_CACHE = 'caches.keys().then(keys => keys.forEach(key => caches.delete(key)))'

export function WebView(props: WebViewProps) {
  const { ref, url, startScripts, renderLoading, renderFailed, style } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const [isLoading, setLoading] = useState(true)
  const { runScript, pageLoaded, isSilent, forgetSilence } = usePageBridge(frame, props)
  const { answer, askAgain } = usePageAnswer(props)

  useImperativeHandle(ref, () => ({
    runScript,
    reload: () => runScript('location.reload()'),
    goBack: () => runScript(GO_BACK),
    goForward: () => runScript(GO_FORWARD),
    clearCache: () => runScript(CLEAR_CACHE),
  }))

  function endLoading() {
    setLoading(false)
    pageLoaded()
  }

  function loadAgain() {
    forgetSilence()
    setLoading(true)
    if (frame.current) frame.current.src = url
  }

  return (
    <View style={[styles.box, style]}>
      {answer === 'came' && (
        <iframe
          ref={frame}
          src={url}
          title="Web page"
          allow="autoplay; fullscreen; clipboard-write"
          onLoad={endLoading}
          style={{ border: 0, flex: 1 }}
        />
      )}
      {answer === 'failed' && renderFailed?.(askAgain)}
      {/* A page with scripts asks for them at once. This one didn't: it never came, or the server refused it. */}
      {answer === 'came' && startScripts && isSilent && renderFailed && (
        <Failed render={renderFailed} onRetry={loadAgain} />
      )}
      {answer !== 'failed' && isLoading && renderLoading?.(true)}
    </View>
  )
}

type FailedProps = { render: NonNullable<WebViewProps['renderFailed']>; onRetry: () => void }

const Failed = ({ render, onRetry }: FailedProps) => (
  <View style={StyleSheet.absoluteFill}>{render(onRetry)}</View>
)

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden' } })
