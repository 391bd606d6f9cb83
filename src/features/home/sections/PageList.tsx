import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { useNavigation, type ParamListBase } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, type FlatList, type FlatListProps } from 'react-native'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import type { PageListState } from '@/features/home/sections/usePageList'
import { listMeasuring } from '@/platform/views/lists/listMeasuring'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { V } from '@/ui/scale'

/** Rows that a fast scroll passes over don't count as viewed. */
const VIEWABILITY = { viewAreaCoveragePercentThreshold: 0, minimumViewTime: 200 }

type PageListProps = Pick<
  FlatListProps<SectionConfig>,
  'renderItem' | 'windowSize' | 'stickyHeaderIndices'
> & {
  list: PageListState
  rows: SectionConfig[]
  topSpace: number
  /** The same value as for the page's cart bar, so that the list ends above the bar. */
  withStripAboveBar?: boolean
}

/** The rows of a page. Its scrolling moves the header and lets the sections near the screen load. */
export function PageList({ list, rows, topSpace, withStripAboveBar, ...others }: PageListProps) {
  const ref = useScrollToTopOnTabPress()
  return (
    <Animated.FlatList
      {...listMeasuring}
      {...others}
      ref={ref}
      testID="page-list"
      data={rows}
      keyExtractor={keyOf}
      initialNumToRender={5}
      // Sections take long to draw: more at once would delay touches.
      maxToRenderPerBatch={2}
      removeClippedSubviews
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: topSpace }}
      ListFooterComponent={<CartBarSpace withStripAboveBar={withStripAboveBar} />}
      ListFooterComponentStyle={styles.end}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: list.scrollY } } }], nativeDriver)}
      scrollEventThrottle={1}
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={list.reports.reportViewable}
    />
  )
}

const keyOf = ({ id, key, order }: SectionConfig) => [id, key, order].join('-')

/** The press is counted in state: a tab that is not in front is frozen, and has no list until it is drawn again. */
function useScrollToTopOnTabPress() {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>()
  const ref = useRef<FlatList<SectionConfig>>(null)
  const [presses, setPresses] = useState(0)
  useEffect(() => navigation.addListener('tabPress', () => setPresses(count => count + 1)), [navigation])
  useEffect(() => {
    if (presses > 0) ref.current?.scrollToOffset({ offset: 0, animated: true })
  }, [presses])
  return ref
}

const styles = StyleSheet.create({ end: { minHeight: V(200) } })
