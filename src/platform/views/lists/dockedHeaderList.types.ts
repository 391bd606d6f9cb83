import type { FlatListProps } from 'react-native'

/**
 * A list whose `ListHeaderComponent` docks at the top. It hides when the customer scrolls down, and returns when they
 * scroll up.
 */
export type DockedHeaderListProps<Item> = Omit<FlatListProps<Item>, 'stickyHeaderIndices' | 'onScroll'>
