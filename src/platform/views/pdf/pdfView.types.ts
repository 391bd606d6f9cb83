import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/**
 * All pages of a PDF, one below the other, as wide as the view. Fingers enlarge them. Only the pages near the view
 * are drawn.
 */
export type PdfViewProps = {
  /** Its http(s) address. A file that was shown before may come from the phone's copy. */
  address: string
  /** The page that shows first, counted from 1. */
  page?: number
  renderLoading: () => ReactElement
  renderFailed: (retry: () => void) => ReactElement
  style?: StyleProp<ViewStyle>
}
