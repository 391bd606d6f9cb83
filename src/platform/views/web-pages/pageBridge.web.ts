import { useCallback, useEffect, useRef, useState, type RefObject } from 'react'
import { createPageScripts } from './pageScripts'
import type { PageReport, WebViewProps } from './webView.types'

/** What a framed page tells through the bridge.js that it loads first. Pages without it are shown, and no more. */
type PageMessage =
  { kind: 'message'; text: string } | { kind: 'request'; url: string } | { kind: 'page'; page: PageReport }

/** Speaks with the page in a frame, as a phone's web view does with its page. */
export function usePageBridge(frame: RefObject<HTMLIFrameElement | null>, props: WebViewProps) {
  const latest = useRef(props)
  const shownUrl = useRef(props.url)

  const tell = useCallback(
    (message: { kind: 'run'; script: string } | { kind: 'load'; url: string }) =>
      frame.current?.contentWindow?.postMessage(message, new URL(shownUrl.current, location.href).origin),
    [frame],
  )
  const [scripts] = useState(createPageScripts)
  const runNow = (script: string) => tell({ kind: 'run', script })

  useEffect(() => {
    latest.current = props
  })

  useEffect(() => {
    function hear({ source, data }: MessageEvent<PageMessage>) {
      if (!source || source !== frame.current?.contentWindow) return
      const { onMessage, shouldLoad, onPageChange } = latest.current
      if (data.kind === 'message') onMessage?.(data.text)
      if (data.kind === 'request' && (shouldLoad?.(data.url) ?? true)) tell({ kind: 'load', url: data.url })
      if (data.kind === 'page') {
        shownUrl.current = data.page.url
        onPageChange?.(data.page)
      }
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [frame, tell])

  // The page's own report, sent before it had loaded, arrives just after the frame's event.
  const pageLoaded = () =>
    setTimeout(() => {
      scripts.pageLoaded(runNow)
      latest.current.onLoadEnd?.({ url: shownUrl.current })
    })

  return { runScript: (script: string) => scripts.run(script, runNow), pageLoaded }
}
