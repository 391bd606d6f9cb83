/*
 * Shows one state at a time: a placeholder while loading, the list with its tab bar, a note that
 * the search found nothing, or a banner. rowsOf turns the sections into flat rows and the
 * positions of the headers among them. useActiveSection takes these positions and the list's ref,
 * and what it returns links the parts: the rows get followList, the tab bar gets the active tab,
 * and both the tab bar and the profile sheet get scrollToSection. The search itself happens in the
 * caller, which hands in the remaining sections along with the query.
 */
import type { FlashListRef } from '@shopify/flash-list'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { LoadingParameters } from '@/features/health-profile/member-page/snapshot/LoadingParameters'
import { EmptySearch } from '@/features/health-profile/member-page/snapshot/pictures/EmptySearch'
import { ProfileBottomSheet } from '@/features/health-profile/member-page/snapshot/ProfileBottomSheet'
import { SectionRows } from '@/features/health-profile/member-page/snapshot/SectionRows'
import { SectionTabBar } from '@/features/health-profile/member-page/snapshot/SectionTabBar'
import { SnapshotBanner } from '@/features/health-profile/member-page/snapshot/SnapshotBanner'
import { rowsOf, type SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'
import { useActiveSection } from '@/features/health-profile/member-page/snapshot/useActiveSection'
import { useBannerKind } from '@/features/health-profile/member-page/snapshot/useBannerKind'
import type { PageListRef } from '@/features/health-profile/member-page/useWayUp'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type SnapshotFlashListProps = CardSetting & {
  /** The sections that the search has left. */
  sections: SnapshotSection[]
  /**
   * While this is true, the placeholder is shown even if sections already holds something.
   */
  snapshotLoading: boolean
  selectedTab: 'snapshot' | 'records'
  searchQuery: string
  listRef: PageListRef
  setIsScrollButtonVisible: (isVisible: boolean) => void
  setProfileBottomSheetVisible: (isVisible: boolean) => void
  /** Gives the list its full height. */
  raiseSheet?: () => void
  isSheetRaised?: () => boolean
}

/** A member's laboratory values in their sections. */
export function SnapshotFlashList(props: SnapshotFlashListProps) {
  // Whatever isn't taken out by name here or in the next step ends up in setting and goes to the
  // rows. A new prop that isn't meant for the cards has to be named in one of the two steps.
  const { sections, snapshotLoading, selectedTab, searchQuery, listRef, ...others } = props
  const {
    setIsScrollButtonVisible,
    setProfileBottomSheetVisible,
    raiseSheet,
    isSheetRaised,
    customer,
    ...setting
  } = others
  const { customerRelationId, isVisualizing } = setting
  const { flatData, headerIndices } = rowsOf(sections)
  // Empty sections can also mean that the search found nothing. The banner is therefore possible
  // only without a query, and not while the sample is shown.
  const canBeInvited = searchQuery === '' && !isVisualizing
  const bannerKind = useBannerKind(customerRelationId, sections, canBeInvited)
  // This ref serves the jumps between sections. The caller's listRef is a second handle, and
  // SectionRows gets both.
  const list = useRef<FlashListRef<SnapshotRow>>(null)
  const { activeTabIndex, followList, scrollToSection } = useActiveSection(list, headerIndices)
  const profileSheet = useRef<SheetMethods>(null)

  // Effects run after the new content is in place, so the list that replaces the placeholder can
  // already be reached. If there are no rows, the optional call does nothing.
  useEffect(() => {
    // Scrolls just far enough to pin the first header from the start.
    if (!snapshotLoading) listRef.current?.scrollToOffset({ offset: 5, animated: true })
  }, [snapshotLoading, listRef])

  // This return has to stay below the hooks, because React needs the same hooks in each render.
  // The component stays mounted on the other tab and keeps its refs.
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
            isSheetRaised={isSheetRaised}
          />
          <View style={styles.rim} />
          <SectionTabBar
            sections={sections}
            activeTabIndex={activeTabIndex}
            onPressTab={scrollToSection}
            onPressProfiles={() => {
              // The page learns that the sheet is visible before the sheet starts to move.
              setProfileBottomSheetVisible(true)
              // The profile sheet is drawn outside the choice of states, so it is already mounted
              // when this button can be pressed.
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

/**
 * The rim reaches from one unit above the area to one unit below its top edge. It comes after the
 * rows in the tree, so it is painted over them. The percentage in nothingFound is taken from the
 * width of the parent, not from its height.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  // Covers the edge above the pinned header. Otherwise the cards could show through between two pixels.
  rim: { position: 'absolute', top: -1, left: 0, right: 0, height: 2, backgroundColor: Colors.grey05 },
  nothingFound: { alignItems: 'center', gap: 12, marginTop: '20%' },
  nothingFoundText: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.grey80 },
})
