import type { FlatListProps } from 'react-native'

/** A list whose `ListHeaderComponent` docks at the top: it hides while the list goes on, and returns when it goes back. */
export type DockedHeaderListProps<Item> = Omit<FlatListProps<Item>, 'stickyHeaderIndices' | 'onScroll'>
