/*
 * Shows one member's records under the chosen filter, with the filter bar always below them. The
 * filter lives here, but the rows belong to the owner: `useRecords` fetches them and passes them
 * up through `setRecordData`, and they return as `recordData`. Before they are drawn, deleted
 * records are taken out, also from the histories of other readings. The view then shows
 * placeholders, the list, a failure or an empty state. A retry starts from the placeholders again,
 * while a card's refresh leaves the list in place.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useImperativeHandle, useRef, useState, type ComponentProps, type ReactElement } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { RecordFilterId } from '@/features/health-profile/member-page/records/recordFilters'
import {
  recordsOf,
  withoutDeletedReadings,
  type RecordRow,
} from '@/features/health-profile/member-page/records/recordRows'
import { RecordViewBottomTab } from '@/features/health-profile/member-page/records/RecordViewBottomTab'
import { useRecords } from '@/features/health-profile/member-page/records/useRecords'
import { useSheetScrolling } from '@/features/health-profile/member-page/useSheetScrolling'
import type { PageListRef } from '@/features/health-profile/member-page/useWayUp'
import { useRemaining } from '@/features/health-records/cards/cardState'
import { LoadingRecords } from '@/features/health-records/cards/LoadingRecords'
import { NoRecordsPicture } from '@/features/health-records/pictures/NoRecordsPicture'
import { TimelineCard } from '@/features/health-records/timeline/TimelineCard'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'

type RecordsViewProps = Pick<ComponentProps<typeof TimelineCard>, 'selectedDoctor' | 'doctorSheetRef'> & {
  /** The member who has these records. */
  id: RecordId
  customer: CustomerRelation
  listRef: PageListRef
  setIsScrollButtonVisible: (isVisible: boolean) => void
  recordData: RecordRow[]
  /**
   * Without it, fetched rows go nowhere and the view shows just the rows that its owner passes.
   */
  setRecordData?: (rows: RecordRow[]) => void
}

/** One member's records, of one kind or of all. */
export function RecordsView({ id, customer, recordData, setRecordData, ...others }: RecordsViewProps) {
  // `scrolling` holds `listRef` and `setIsScrollButtonVisible`, which only the list needs.
  const { selectedDoctor, doctorSheetRef, ...scrolling } = others
  const [activeSection, setActiveTab] = useState<RecordFilterId>('all')
  // `isLoading` stays true until there is an answer for this very filter, so choosing another one
  // brings the placeholders at once.
  const { isLoading, hasFailed, isOld, retry, refresh } = useRecords(id, activeSection, setRecordData)
  // Both lists are needed, because the difference between them tells which readings were deleted.
  // If readings A and B were fetched and only B remains, A is also taken out of B's history.
  const rows = withoutDeletedReadings(useRemaining(recordData), recordData)

  // The order of the cases matters. Rows count before a failure, so when the request for a new
  // filter fails, the rows fetched last stay visible under a notice. They are counted without the
  // filler, which `useRecords` adds even to an empty answer; otherwise the empty state would never
  // show.
  return (
    <View style={styles.area}>
      {isLoading ? (
        <LoadingRecords count={3} style={styles.placeholders} />
      ) : recordsOf(rows).length > 0 ? (
        <RecordList
          {...scrolling}
          data={rows}
          header={
            (hasFailed || isOld) && (
              <View style={styles.notice}>
                <SectionFailed
                  text="We couldn’t load these records. Below are the last ones."
                  onRetry={retry}
                />
              </View>
            )
          }
          renderRecord={item => (
            <TimelineCard
              item={item}
              member={customer}
              selectedDoctor={selectedDoctor}
              doctorSheetRef={doctorSheetRef}
              refreshTimeline={refresh}
              activeTab={activeSection}
            />
          )}
        />
      ) : hasFailed ? (
        <View style={styles.failure}>
          <SectionFailed text="We couldn’t load the records." onRetry={retry} />
        </View>
      ) : (
        <View style={styles.empty}>
          <NoRecordsPicture width={150} />
          <Text style={styles.emptyText}>
            {withOwnLines('One place to store all important\nhealth records- prescriptions, lab reports etc')}
          </Text>
        </View>
      )}
      <RecordViewBottomTab activeSection={activeSection} setActiveTab={setActiveTab} />
    </View>
  )
}

type RecordListProps = Pick<RecordsViewProps, 'listRef' | 'setIsScrollButtonVisible'> & {
  data: RecordRow[]
  /**
   * False when there is nothing to report, and the list then gets null.
   */
  header: ReactElement | false
  /**
   * Called for real records only, since the list draws the filler row itself.
   */
  renderRecord: (record: ReturnType<typeof recordsOf>[number]) => ReactElement
}

/** From this offset on, a button can lead back to the top. */
const OFFERS_TOP_FROM = 1_200

function RecordList({ listRef, setIsScrollButtonVisible, data, header, renderRecord }: RecordListProps) {
  // The filler row takes a third of the window, such as 260 points of 780, in addition to the
  // list's bottom padding.
  const { height } = useWindowDimensions()
  const list = useRef<FlashListRef<RecordRow>>(null)
  // Hands the list to the page once it is mounted. By then the inner ref is filled, so the
  // assertion holds. When the list gives way to the placeholders, React sets `listRef` back to
  // null, so the page has to expect that.
  useImperativeHandle(listRef, () => list.current!, [])
  // The type of a row tells FlashList which views it can reuse for which rows, so a filler never
  // becomes a card.
  return (
    <FlashList
      ref={list}
      data={data}
      keyExtractor={({ key }) => key}
      getItemType={({ type }) => type}
      renderItem={({ item }) =>
        item.type === 'fake' ? <View style={{ height: height / 3 }} /> : renderRecord(item)
      }
      ListHeaderComponent={header || null}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      {...useSheetScrolling(OFFERS_TOP_FROM, setIsScrollButtonVisible)}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * `placeholders` and `list` have the same padding at the top and the sides, so the cards appear
 * where the placeholders were. `notice` takes back 16 of the list's 20 points at each side.
 */
const styles = StyleSheet.create({
  // The list begins below the sheet's round corners, so they needn't cut it off.
  area: { flex: 1, marginTop: 8 },
  placeholders: { flex: 1, paddingTop: 12, paddingHorizontal: 20 },
  list: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 200 },
  // The message has its own distance from the screen's edges.
  notice: { marginHorizontal: -16, marginBottom: 12 },
  failure: { flex: 1, paddingTop: 12 },
  empty: { flex: 1, alignItems: 'center', gap: 12, paddingTop: 24 },
  emptyText: {
    fontFamily: Fonts.manropeMedium,
    fontSize: 14,
    lineHeight: 21,
    color: Colors.grey80,
    textAlign: 'center',
  },
})
