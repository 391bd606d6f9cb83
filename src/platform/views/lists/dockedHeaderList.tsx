import { FlatList } from 'react-native'
import type { DockedHeaderListProps } from './dockedHeaderList.types'

export function DockedHeaderList<Item>(props: DockedHeaderListProps<Item>) {
  return <FlatList {...props} stickyHeaderIndices={[0]} stickyHeaderHiddenOnScroll />
}
