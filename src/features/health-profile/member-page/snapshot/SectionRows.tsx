import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useEffect, useImperativeHandle, useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { SectionHeader } from '@/features/health-profile/member-page/snapshot/SectionHeader'
import type { SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'
import { useKeptPlace } from '@/features/health-profile/member-page/snapshot/useKeptPlace'
import { useSheetScrolling } from '@/features/health-profile/member-page/useSheetScrolling'
import type { PageListRef } from '@/features/health-profile/member-page/useWayUp'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'
import { MainCard } from '@/features/health-profile/parameter-card/MainCard'
import { Trend } from '@/features/health-profile/parameter-card/trend/Trend'
import { loadAhead } from '@/ui/loading/lazyComponent'

/** From this offset on, a button can lead back to the top. */
const OFFERS_TOP_FROM = 600

type SectionRowsProps = {
  list: RefObject<FlashListRef<SnapshotRow> | null>
  /** The same list, for the page. */
  listRef: PageListRef
  setIsScrollButtonVisible: (isVisible: boolean) => void
  searchQuery: string
  /** Gives the list its full height. */
  raiseSheet?: () => void
  isSheetRaised?: () => boolean
  data: SnapshotRow[]
  headerIndices: number[]
  setting: Omit<CardSetting, 'customer'>
  followList: (sectionsInView: number[]) => void
}

/** The sections one below the other. Each header stays pinned while its cards pass under it. */
export function SectionRows(props: SectionRowsProps) {
  const { list, listRef, data, headerIndices, searchQuery, setting, followList, raiseSheet } = props
  const [selectedIdForCards, setSelectedIdForCards] = useState<RecordId>('')
  const scrolling = useSheetScrolling(OFFERS_TOP_FROM, props.setIsScrollButtonVisible)
  const place = useKeptPlace(list, { data, searchQuery }, props.isSheetRaised)
  useImperativeHandle(listRef, () => list.current!, [list])

  // Loads the trends' code after the values, which are needed first, but before the customer opens a trend.
  useEffect(() => void loadAhead([Trend]), [])

  useEffect(() => {
    // A new search starts at the top, where the best matches are.
    list.current?.scrollToOffset({ offset: 0, animated: false })
  }, [searchQuery, list])

  /**
   * The unfolded part of a card may lie below the screen, or behind the page's foot. A card that folds up may draw itself
   * and those below it behind the pinned header.
   */
  function bringIntoView(item: InvestigationEntry) {
    raiseSheet?.()
    const index = data.findIndex(row => row === item)
    const adjust = (from: number) =>
      setTimeout(() => {
        const { current: shown } = list
        const card = shown?.getLayout(index)
        // If she has scrolled on, she wants to see something else.
        if (!card || !shown || !isNear(from, shown.getAbsoluteLastScrollOffset())) return
        const top = card.y + shown.getFirstItemOffset()
        const least = top + card.height + COVERED_AT_FOOT - shown.getWindowSize().height
        const most = top - PINNED_HEADER
        const offset = Math.min(Math.max(from, least), most)
        if (isNear(offset, from)) return
        shown.scrollToOffset({ offset, animated: true })
        // On its way the list may meet the card that has folded up out of sight. Only then does it learn its new height.
        adjust(offset)
      }, RESIZED_AFTER_MS)
    if (list.current) adjust(list.current.getAbsoluteLastScrollOffset())
  }

  return (
    <FlashList
      ref={list}
      onCommitLayoutEffect={place.keep}
      data={data}
      keyExtractor={({ key }) => key}
      getItemType={({ _isHeader }) => (_isHeader ? 'header' : 'card')}
      stickyHeaderIndices={headerIndices}
      renderItem={({ item, target }) =>
        item._isHeader ? (
          // The pinned header is a copy. Screen readers must not read it as a second header.
          <View aria-hidden={target === 'StickyHeader'}>
            <SectionHeader title={item.title} dataLength={item.dataLength} />
          </View>
        ) : (
          <MainCard
            {...setting}
            item={item}
            selectedIdForCards={selectedIdForCards}
            setSelectedIdForCards={setSelectedIdForCards}
            onResize={bringIntoView}
          />
        )
      }
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={({ viewableItems }) =>
        followList(viewableItems.map(({ item }) => item.sectionIndex))
      }
      maintainVisibleContentPosition={{ disabled: true }}
      // If an iPhone drew the list below its top, where no header is pinned, the list would vanish.
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...scrolling}
      onScroll={event => {
        place.watch(event.nativeEvent.contentOffset.y)
        scrolling.onScroll(event)
      }}
      contentContainerStyle={styles.rows}
    />
  )
}

/** The time that the card and the sheet need to move. An iPhone's sheet needs the longest. */
const RESIZED_AFTER_MS = 800
const PINNED_HEADER = 40
const isNear = (offset: number, other: number) => Math.abs(offset - other) < 2
/** The height that the sheet's bar and the page's buttons cover. */
const COVERED_AT_FOOT = 200
const VIEWABILITY = { viewAreaCoveragePercentThreshold: 10 }

const styles = StyleSheet.create({ rows: { paddingBottom: COVERED_AT_FOOT } })
