import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useEffect, useImperativeHandle, useRef, useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry, SnapshotSection } from '@/core/api/healthProfileRecords'
import { LoadingParameters } from '@/features/health-profile/member-page/snapshot/LoadingParameters'
import { EmptySearch } from '@/features/health-profile/member-page/snapshot/pictures/EmptySearch'
import { ProfileBottomSheet } from '@/features/health-profile/member-page/snapshot/ProfileBottomSheet'
import { SectionHeader } from '@/features/health-profile/member-page/snapshot/SectionHeader'
import { SectionTabBar } from '@/features/health-profile/member-page/snapshot/SectionTabBar'
import { SnapshotBanner } from '@/features/health-profile/member-page/snapshot/SnapshotBanner'
import { rowsOf, type SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'
import { useActiveSection } from '@/features/health-profile/member-page/snapshot/useActiveSection'
import { useBannerKind } from '@/features/health-profile/member-page/snapshot/useBannerKind'
import { useSheetScrolling } from '@/features/health-profile/member-page/useSheetScrolling'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'
import { MainCard } from '@/features/health-profile/parameter-card/MainCard'
import { Trend } from '@/features/health-profile/parameter-card/trend/Trend'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { loadAhead } from '@/ui/loading/lazyComponent'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

/** The list in view, whichever tab is open. */
export type PageListRef = RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>

type SnapshotFlashListProps = CardSetting & {
  /** Already searched. */
  sections: SnapshotSection[]
  snapshotLoading: boolean
  selectedTab: 'snapshot' | 'records'
  searchQuery: string
  listRef: PageListRef
  setIsScrollButtonVisible: (isVisible: boolean) => void
  setProfileBottomSheetVisible: (isVisible: boolean) => void
  /** Gives the list its full height. */
  raiseSheet?: () => void
}

/** From here on the way up is long enough for a button. */
const OFFERS_TOP_FROM = 600

/** A member's laboratory values in their sections. */
export function SnapshotFlashList(props: SnapshotFlashListProps) {
  const { sections, snapshotLoading, selectedTab, searchQuery, listRef, ...others } = props
  const { setIsScrollButtonVisible, setProfileBottomSheetVisible, raiseSheet, customer, ...setting } = others
  const { customerRelationId, isVisualizing } = setting
  const { flatData, headerIndices } = rowsOf(sections)
  const canBeInvited = searchQuery === '' && !isVisualizing
  const bannerKind = useBannerKind(customerRelationId, sections, canBeInvited)
  const list = useRef<FlashListRef<SnapshotRow>>(null)
  const { activeTabIndex, followList, scrollToSection } = useActiveSection(list, headerIndices)
  const profileSheet = useRef<SheetMethods>(null)

  useEffect(() => {
    // Its first header is pinned from the start.
    if (!snapshotLoading) listRef.current?.scrollToOffset({ offset: 5, animated: true })
  }, [snapshotLoading, listRef])

  if (selectedTab !== 'snapshot') return null
  return (
    <View style={styles.area}>
      {snapshotLoading ? (
        <LoadingParameters />
      ) : flatData.length > 0 ? (
        <>
          <SectionRows
            list={list}
            listRef={listRef}
            data={flatData}
            headerIndices={headerIndices}
            searchQuery={searchQuery}
            setting={setting}
            followList={followList}
            setIsScrollButtonVisible={setIsScrollButtonVisible}
            raiseSheet={raiseSheet}
          />
          <View style={styles.rim} />
          <SectionTabBar
            sections={sections}
            activeTabIndex={activeTabIndex}
            onPressTab={scrollToSection}
            onPressProfiles={() => {
              setProfileBottomSheetVisible(true)
              profileSheet.current?.snapToIndex(0)
            }}
          />
        </>
      ) : searchQuery !== '' ? (
        <View style={styles.nothingFound}>
          <EmptySearch />
          <Text style={styles.nothingFoundText}>No results found!</Text>
        </View>
      ) : (
        canBeInvited &&
        bannerKind && <SnapshotBanner kind={bannerKind} userId={customerRelationId} customer={customer} />
      )}
      <ProfileBottomSheet
        profileSheetRef={profileSheet}
        sectionData={sections}
        scrollToSection={scrollToSection}
        setProfileBottomSheetVisible={setProfileBottomSheetVisible}
      />
    </View>
  )
}

type SectionRowsProps = Pick<
  SnapshotFlashListProps,
  'listRef' | 'searchQuery' | 'setIsScrollButtonVisible' | 'raiseSheet'
> & {
  list: RefObject<FlashListRef<SnapshotRow> | null>
  data: SnapshotRow[]
  headerIndices: number[]
  setting: Omit<CardSetting, 'customer'>
  followList: (sectionsInView: number[]) => void
}

function SectionRows(props: SectionRowsProps) {
  const { list, listRef, data, headerIndices, searchQuery, setting, followList, raiseSheet } = props
  const [selectedIdForCards, setSelectedIdForCards] = useState<RecordId>('')
  const scrolling = useSheetScrolling(OFFERS_TOP_FROM, props.setIsScrollButtonVisible)
  useImperativeHandle(listRef, () => list.current!, [list])

  // Not with the page, whose own values come first; but before anybody asks for it.
  useEffect(() => void loadAhead([Trend]), [])

  useEffect(() => {
    // The best matches stand first.
    list.current?.scrollToOffset({ offset: 0, animated: false })
  }, [searchQuery, list])

  /** What a card unfolds may lie below the screen, or under what stands at the page's foot. */
  function bringUnfoldedIntoView(item: InvestigationEntry) {
    raiseSheet?.()
    const index = data.findIndex(row => row === item)
    setTimeout(() => {
      const { current: shown } = list
      const card = shown?.getLayout(index)
      if (!shown || !card) return
      const top = card.y + shown.getFirstItemOffset()
      const lowest = top - PINNED_HEADER
      const offset = top + card.height + COVERED_AT_FOOT - shown.getWindowSize().height
      if (offset > shown.getAbsoluteLastScrollOffset())
        shown.scrollToOffset({ offset: Math.min(offset, lowest), animated: true })
    }, UNFOLDED_AFTER_MS)
  }

  return (
    <FlashList
      ref={list}
      data={data}
      keyExtractor={({ key }) => key}
      getItemType={({ _isHeader }) => (_isHeader ? 'header' : 'card')}
      stickyHeaderIndices={headerIndices}
      renderItem={({ item, target }) =>
        item._isHeader ? (
          // To a screen reader the pinned copy would be a second header.
          <View aria-hidden={target === 'StickyHeader'}>
            <SectionHeader title={item.title} dataLength={item.dataLength} />
          </View>
        ) : (
          <MainCard
            {...setting}
            item={item}
            selectedIdForCards={selectedIdForCards}
            setSelectedIdForCards={setSelectedIdForCards}
            onUnfold={bringUnfoldedIntoView}
          />
        )
      }
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={({ viewableItems }) =>
        followList(viewableItems.map(({ item }) => item.sectionIndex))
      }
      maintainVisibleContentPosition={{ disabled: true }}
      // Drawn below its top, where no header is pinned, the list would vanish on iPhones.
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...scrolling}
      contentContainerStyle={styles.rows}
    />
  )
}

/** The card's own movement, and that of the sheet. */
const UNFOLDED_AFTER_MS = 600
const PINNED_HEADER = 40
/** By the sheet's bar, and by the page's buttons above it. */
const COVERED_AT_FOOT = 200
const VIEWABILITY = { viewAreaCoveragePercentThreshold: 10 }

const styles = StyleSheet.create({
  area: { flex: 1 },
  // Between two pixels, what passes under the pinned header would show above it.
  rim: { position: 'absolute', top: -1, left: 0, right: 0, height: 2, backgroundColor: Colors.grey05 },
  rows: { paddingBottom: COVERED_AT_FOOT },
  nothingFound: { alignItems: 'center', gap: 12, marginTop: '20%' },
  nothingFoundText: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.grey80 },
})
