import { useCallback, useLayoutEffect, useRef, useState, type RefObject } from 'react'
import { originOf } from './originOf'
import { createPageScripts } from './pageScripts'
import { createPageTrail } from './pageTrail.web'
import { joinStartScripts } from './startScripts'
import type { PageReport, WebViewProps } from './webView.types'

/**
 * The messages of a framed page. The company's pages send them with the bridge.js that they begin with. Other pages are
 * only shown.
 */
type PageMessage =
  | { kind: 'start' }
  | { kind: 'message'; text: string }
  | { kind: 'request'; url: string }
  | { kind: 'page'; page: Pick<PageReport, 'url' | 'title'>; key: string }
type AppMessage = { kind: 'run'; script: string } | { kind: 'load'; url: string }

/** Speaks with the page in a frame, as a phone's web view does with its page. */
export function usePageBridge(frame: RefObject<HTMLIFrameElement | null>, props: WebViewProps) {
  const latest = useRef(props)
  const shownUrl = useRef(props.url)
  const askedUrl = useRef(new URL(props.url, location.href).href)

  const tell = useCallback(
    (message: AppMessage, origin = new URL(shownUrl.current, location.href).origin) =>
      frame.current?.contentWindow?.postMessage(message, origin),
    [frame],
  )
  const [scripts] = useState(createPageScripts)
  const [arriveAt] = useState(createPageTrail)
  const runNow = (script: string) => tell({ kind: 'run', script })
  /** Pages that have begun to speak, but not loaded yet. */
  const beginning = useRef(0)
  /** The customer has followed a link. Pages of other sites may never send a message. */
  const isElsewhere = useRef(false)
  const [isSilent, setSilent] = useState(false)

  useLayoutEffect(() => {
    latest.current = props
  })

  // This can't wait for later effects: a page that comes quickly sends its first message before they run.
  useLayoutEffect(() => {
    function hear({ source, origin, data }: MessageEvent<PageMessage>) {
      if (!source || source !== frame.current?.contentWindow) return
      const { startScripts = [], onMessage, shouldLoad, onPageChange } = latest.current
      if (data.kind === 'start') {
        beginning.current += 1
        isElsewhere.current = false
        setSilent(false)
        // The frame may hold another page by now. The browser delivers the script only to a page of this origin.
        const scripts = startScripts.filter(({ origins }) => origins?.includes(origin) ?? true)
        tell({ kind: 'run', script: joinStartScripts(scripts) }, origin)
      }
      if (data.kind === 'message') onMessage?.(data.text, origin)
      if (data.kind === 'request' && (shouldLoad?.(data.url) ?? true)) {
        isElsewhere.current = true
        askedUrl.current = data.url
        tell({ kind: 'load', url: data.url })
      }
      if (data.kind === 'page') {
        // A page can lie about its address, but not about its origin.
        const url = originOf(data.page.url) === origin ? data.page.url : origin
        shownUrl.current = url
        onPageChange?.({ ...data.page, url, ...arriveAt(data.key) })
      }
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [frame, tell, arriveAt])

  // The page sends its own report before it has loaded, but the report arrives just after the frame's event.
  const pageLoaded = () =>
    setTimeout(() => {
      if (beginning.current > 0) beginning.current -= 1
      else {
        setSilent(!isElsewhere.current)
        // If the customer has moved on within another site, the browser doesn't tell where.
        latest.current.onPageChange?.({ url: askedUrl.current, canGoBack: false, canGoForward: false })
      }
      scripts.pageLoaded(runNow)
      latest.current.onLoadEnd?.({ url: shownUrl.current })
    })

  return {
    runScript: (script: string) => scripts.run(script, runNow),
    pageLoaded,
    isSilent,
    forgetSilence: () => setSilent(false),
  }
}
