import type { ReactElement } from 'react'
import type { ScrollViewProps } from 'react-native'

/** To spread into a `FlashList` or `FlatList` that another screen may cover: it comes back as it was left. */
export type ListScroller = {
  renderScrollComponent?: (props: ScrollViewProps) => ReactElement<ScrollViewProps>
}
