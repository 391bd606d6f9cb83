import { ScrollView, type ScrollViewProps } from 'react-native'

/**
 * A FlashList's `renderScrollComponent`. A browser reports the end of a scroll late, and 0 if another screen has come
 * in front: the list would come back blank.
 */
export const ListScroller = ({ onScroll, ...others }: ScrollViewProps) => (
  <ScrollView
    // Otherwise a browser reports only a scroll's start and end, and no rows are drawn between them.
    scrollEventThrottle={1}
    {...others}
    onScroll={event => event.nativeEvent.layoutMeasurement.height > 0 && onScroll?.(event)}
  />
)
