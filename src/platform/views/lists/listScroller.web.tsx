import { ScrollView } from 'react-native'
import type { ListScroller } from './listScroller.types'

/** A browser reports all of a covered screen as 0 high and not scrolled, which the list would take for the truth. */
export const listScroller: ListScroller = {
  renderScrollComponent: ({ onLayout, onContentSizeChange, onScroll, ...others }) => (
    <ScrollView
      // Otherwise only a scroll's start and end are reported, and no rows are drawn between them.
      scrollEventThrottle={1}
      {...others}
      onLayout={event => event.nativeEvent.layout.width > 0 && onLayout?.(event)}
      onScroll={event => event.nativeEvent.layoutMeasurement.width > 0 && onScroll?.(event)}
      onContentSizeChange={(width, height) => width > 0 && onContentSizeChange?.(width, height)}
    />
  ),
}
