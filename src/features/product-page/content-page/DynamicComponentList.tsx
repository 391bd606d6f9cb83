/*
 * Builds the product page as one FlashList, with the first fold as its header, the tabs and
 * sections as its rows, and the bottom fold in its footer. The stage from useEntrance decides how
 * much of this is drawn. Scrolling writes to a ref and two observables instead of React state, and
 * the tabs and the page's owner read from those. The tabs exist twice, in their row and in a layer
 * over the list, and both come from one function.
 */
import { FlashList, type FlashListRef, type ListRenderItemInfo, type ViewToken } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { createObservable, type Observable } from '@/core/observable'
import { ListFooter } from '@/features/product-page/content-page/ListFooter'
import { ListHeader } from '@/features/product-page/content-page/ListHeader'
import {
  END_ROOM,
  rowsOf,
  scrollToRow,
  sectionAtRow,
  TAB_BAR_ROW,
  TESTS_INCLUDED_ROW,
  type Row,
} from '@/features/product-page/content-page/listRows'
import { SectionRow } from '@/features/product-page/content-page/SectionRow'
import { SectionTabBar } from '@/features/product-page/content-page/tabs/SectionTabBar'
import { StuckTabs, TabsInRow } from '@/features/product-page/content-page/tabs/StickyTabs'
import { useEntrance } from '@/features/product-page/content-page/useEntrance'
import type { ProductPageData } from '@/features/product-page/productPageData'
import { listScroller } from '@/platform/views/lists/listScroller'
import { H } from '@/ui/scale'

/**
 * Pulls the footer up over the lower end of the last row. It applies only if a section follows the
 * tabs, since otherwise the footer would cover the tabs.
 */
const OVER_LAST_ROW = { marginTop: -END_ROOM }
/**
 * A row counts as visible once 30 per cent of it has shown for 10 ms. Because of
 * `waitForInteraction`, no row counts before the user scrolls or an interaction is recorded.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 30, minimumViewTime: 10, waitForInteraction: true }

const keyExtractor = (row: Row) => row.id
/**
 * Separate types keep the list from recycling the tabs' view for a section, or the reverse.
 */
const getItemType = (_row: Row, index: number) => (index === TAB_BAR_ROW ? 'tabs' : 'section')

/** The scroll offset at which the product's name leaves the screen. */
const NAME_END = H(16) + 20 + H(29)

type DynamicComponentListProps = {
  type?: string
  productPageData: ProductPageData
  /** Its value says whether the product's name has scrolled out of view. */
  isNameGone: Observable<boolean>
}

/** The first fold, the tabs, a row for each section, and the bottom fold. */
export function DynamicComponentList({ type, productPageData, isNameGone }: DynamicComponentListProps) {
  const { productData, config } = productPageData
  const productName = productData?.productInformation?.testName
  const rows = rowsOf(productData?.secondaryData?.productDetails?.content)
  const list = useRef<FlashListRef<Row>>(null)
  // A ref that the tabs poll, so that scrolling redraws nothing.
  const currentIndex = useRef(0)
  // Created once in the initialiser. A new observable on each render would lose the value and
  // leave listeners on the old one.
  const [isStuck] = useState(() => createObservable(false))

  const scrollToTestIncluded = () => scrollToRow(list.current, TESTS_INCLUDED_ROW)
  const stage = useEntrance(scrollToTestIncluded)
  // The rows wait until the first stage is over, so the header is drawn first.
  const shownRows = stage === 'first fold' ? [] : rows

  function followScroll({ viewableItems: [first] }: { viewableItems: ViewToken<Row>[] }) {
    // When no row is reported, the last known section stays. The check is for a number because
    // index 0 is a valid row but falsy.
    if (typeof first?.index === 'number') currentIndex.current = sectionAtRow(first.index)
  }

  function followHeader({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset
    isNameGone.set(y >= NAME_END)
    // The first item starts where the header ends. With a header of 900, the tabs stick from an
    // offset of 900 on. Infinity keeps them in their row while there is no list.
    isStuck.set(y >= (list.current?.getFirstItemOffset() ?? Infinity))
  }

  function showSection(section: number) {
    // Set before the scroll, so the tabs can mark the chosen section without waiting for the list
    // to arrive there.
    currentIndex.current = section
    // Rows are numbered one ahead of sections, so section 2 scrolls to row 3.
    void scrollToRow(list.current, section + 1)
  }

  // Both copies share `currentIndex` and `showSection`, so a choice made in one holds for the
  // other. The layer's copy gets false for `isResting`, while TabsInRow receives the function and
  // calls it itself.
  const tabs = (isResting: boolean) => (
    <SectionTabBar
      isResting={isResting}
      sections={rows}
      productName={productName}
      currentIndex={currentIndex}
      onChoose={showSection}
    />
  )

  const renderItem = ({ item, index }: ListRenderItemInfo<Row>) =>
    index === TAB_BAR_ROW ? (
      <TabsInRow isStuck={isStuck}>{tabs}</TabsInRow>
    ) : (
      <SectionRow row={item} isLast={item === rows.at(-1)} />
    )

  return (
    <View style={styles.area}>
      <StuckTabs isStuck={isStuck}>{tabs(false)}</StuckTabs>
      <FlashList
        ref={list}
        data={shownRows}
        keyExtractor={keyExtractor}
        getItemType={getItemType}
        renderItem={renderItem}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={followScroll}
        onScroll={followHeader}
        {...listScroller}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <ListHeader
            type={type}
            productData={productData}
            scrollToTestIncluded={() => void scrollToTestIncluded()}
          />
        }
        ListFooterComponentStyle={shownRows.length > 1 && OVER_LAST_ROW}
        ListFooterComponent={
          <ListFooter isDue={stage === 'footer'} config={config} productName={productName} />
        }
      />
    </View>
  )
}

// Cuts off the tabs' veil at the upper edge.
const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } })
