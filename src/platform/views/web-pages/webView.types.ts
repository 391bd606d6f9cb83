import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewHandle = {
  /** Waits for the page to load when it hasn't yet. */
  runScript(script: string): void
  reload(): void
  goBack(): void
  goForward(): void
  /** Files on disk included. Does nothing on iPhones, where `webData` empties the cache. */
  clearCache(): void
}

export type PageReport = { url: string; title?: string; canGoBack: boolean; canGoForward: boolean }

export type WebViewProps = {
  ref?: Ref<WebViewHandle>
  url: string
  /** Runs before the page's own scripts, in the main frame only. */
  scriptBeforeContent?: string
  onMessage?: (text: string) => void
  /** Asked before a request is loaded; false keeps the page as it is. */
  shouldLoad?: (url: string) => boolean
  onPageChange?: (page: PageReport) => void
  onLoadEnd?: (page: { url: string }) => void
  onLoadFailed?: () => void
  onProcessEnded?: () => void
  renderLoading?: () => ReactElement
  pullToRefresh?: boolean
  swipeNavigation?: boolean
  /** iOS: pages may ask for Apple Pay. No script of ours can run in them then. */
  applePay?: boolean
  /** The page may start its video without a touch, in its place or over the whole screen. */
  playsVideo?: boolean
  /** Android: the page is drawn without the graphics chip. */
  softwareLayer?: boolean
  style?: StyleProp<ViewStyle>
}
