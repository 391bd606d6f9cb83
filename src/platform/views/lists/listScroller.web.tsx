import { ScrollView } from 'react-native'
import type { ListScroller } from './listScroller.types'

/** A browser reports a covered screen as 0 high and not scrolled, and the list would believe it. */
export const listScroller: ListScroller = {
  renderScrollComponent: ({ onLayout, onContentSizeChange, onScroll, ...others }) => (
    <ScrollView
      // Otherwise the browser reports only a scroll's start and end, and the list draws no rows between them.
      scrollEventThrottle={1}
      {...others}
      onLayout={event => event.nativeEvent.layout.width > 0 && onLayout?.(event)}
      onScroll={event => event.nativeEvent.layoutMeasurement.width > 0 && onScroll?.(event)}
      onContentSizeChange={(width, height) => width > 0 && onContentSizeChange?.(width, height)}
    />
  ),
}
