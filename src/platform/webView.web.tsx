/*
 * Shows a page in a plain iframe and reports its address once it has loaded. Except for `reload`,
 * the handle's calls do nothing.
 */
import { createElement, useImperativeHandle, useRef } from 'react'
import type { WebViewProps } from './webView.types'

export function WebView({ ref, url, onLoadEnd }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({
    runScript: () => undefined,
    // Setting `src` again loads `url` itself, even if the customer has moved on to another page.
    reload: () => frame.current?.setAttribute('src', url),
    goBack: () => undefined,
    goForward: () => undefined,
    clearCache: () => undefined,
    clearCookies: async () => undefined,
  }))
  return createElement('iframe', {
    ref: frame,
    src: url,
    onLoad: () => onLoadEnd?.({ url }),
    style: { border: 0, flex: 1, width: '100%' },
  })
}
