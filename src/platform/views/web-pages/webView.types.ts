import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { StartScript } from './startScripts'

export type WebViewHandle = {
  /** Waits for the page to load when it hasn't yet. */
  runScript(script: string): void
  reload(): void
  goBack(): void
  goForward(): void
  /** Clears files on disk, too, and on Android the data of all sites. On iPhones `webData` does that. */
  clearCache(): void
}

export type PageReport = {
  /** On a phone this may also be a page that is still on its way, or never comes. */
  url: string
  /** Phones: one of these pages is in view. An iPhone is sure of a page only when it has loaded to its end. */
  inView?: readonly string[]
  title?: string
  canGoBack: boolean
  canGoForward: boolean
}

export type WebViewProps = {
  ref?: Ref<WebViewHandle>
  url: string
  /**
   * For the main frame. On Android and in browsers the scripts may run a little late, so a page that needs them has to
   * wait.
   */
  startScripts?: readonly StartScript[]
  /**
   * Any page and any frame in it may send a message. `origin` is the sender's. It is missing if the phone can't tell it
   * for sure.
   */
  onMessage?: (text: string, origin?: string) => void
  /** Called before a page is loaded; false keeps the present page. */
  shouldLoad?: (url: string) => boolean
  onPageChange?: (page: PageReport) => void
  onLoadEnd?: (page: { url: string }) => void
  onLoadFailed?: () => void
  /** `isBlank`: no page is in view. A page that is loaded again stays there meanwhile. */
  renderLoading?: (isBlank: boolean) => ReactElement
  /** Shown in place of a page that didn't come. A browser notices that only with `startScripts` or `isAskedFirst`. */
  renderFailed?: (retry: () => void) => ReactElement
  pullToRefresh?: boolean
  swipeNavigation?: boolean
  /** iOS: pages may offer Apple Pay. None of our scripts can run in them then. */
  applePay?: boolean
  /** The page may start its video without a touch, in its place or over the whole screen. */
  playsVideo?: boolean
  /** Android: the page is drawn without the graphics chip. */
  softwareLayer?: boolean
  /** Phones load the page afresh and keep no copy of it. */
  isPrivate?: boolean
  /** Android: the page begins at its own size, not shrunk to fit. */
  isUnscaled?: boolean
  /**
   * A browser doesn't tell the app that a page failed. With this, the app first asks for the page itself, which the
   * site has to allow.
   */
  isAskedFirst?: boolean
  style?: StyleProp<ViewStyle>
}
