import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { StartScript } from './startScripts'

export type WebViewHandle = {
  /** Waits for the page to load when it hasn't yet. */
  runScript(script: string): void
  reload(): void
  goBack(): void
  goForward(): void
  /** Files on disk included, and on Android what all sites have stored. An iPhone leaves that to `webData`. */
  clearCache(): void
}

export type PageReport = {
  /** On a phone also of a page that was asked for and is on its way, or never comes. */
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
  /** For the main frame. Android and browsers may be a little late with them: a page that needs them waits. */
  startScripts?: readonly StartScript[]
  /** Any page and any frame in it may speak. `origin` is the speaker's; it is missing where nobody vouches for it. */
  onMessage?: (text: string, origin?: string) => void
  /** Asked before a request is loaded; false keeps the page as it is. */
  shouldLoad?: (url: string) => boolean
  onPageChange?: (page: PageReport) => void
  onLoadEnd?: (page: { url: string }) => void
  onLoadFailed?: () => void
  /** `isBlank`: no page is in view. One that is loaded again stays there meanwhile. */
  renderLoading?: (isBlank: boolean) => ReactElement
  /** In place of a page that didn't come. A browser only knows of one that has `startScripts` or `isAskedFirst`. */
  renderFailed?: (retry: () => void) => ReactElement
  pullToRefresh?: boolean
  swipeNavigation?: boolean
  /** iOS: pages may ask for Apple Pay. No script of ours can run in them then. */
  applePay?: boolean
  /** The page may start its video without a touch, in its place or over the whole screen. */
  playsVideo?: boolean
  /** Android: the page is drawn without the graphics chip. */
  softwareLayer?: boolean
  /** Phones load the page afresh and keep no copy of it. */
  isPrivate?: boolean
  /** Android: the page begins at its own size, not shrunk to fit. */
  isUnscaled?: boolean
  /** A browser never tells of a page that failed. So it first asks for this one itself, which the site has to allow. */
  isAskedFirst?: boolean
  style?: StyleProp<ViewStyle>
}
