/*
 * Sums up one member of the order: name, number of items, total prices, preparations and report
 * time. Items and prices come from the priced order, but the preparations come from the patient in
 * the store, found by the member's client id. A press hands the member to the parent's state and
 * opens the shared item sheet.
 */
import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { addRupees } from '@/core/addRupees'
import type { OrderDetail } from '@/core/api/estimationRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { lookUp } from '@/core/plainObjects'
import { useAppSelector } from '@/core/store/state'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'
import { PRE_REQUISITES_TO_ICONS_MAP_WITHOUT_BACKGROUND as ICONS } from '@/features/cart/pictures/preRequisites'
import { formatItemCountSummary } from '@/features/payment/members/formatItemCountSummary'
import { AccentBar, Price, ReportTime } from '@/features/payment/members/memberParts'
import { MoreSign, ReportSign } from '@/features/payment/pictures/summarySigns'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type MemberSummaryCardProps = {
  member: OrderDetail
  /**
   * Position in the list; the first card has no divider above it.
   */
  index: number
  /** Whether the sheet with the member's items is open. */
  setShow: (isShown: boolean) => void
  setBottomSheetSelectedMember: (member: OrderDetail) => void
  testsDetailsBottomSheetRef: RefObject<SheetMethods | null>
  /**
   * If left out, no report time is shown.
   */
  isRequestCanBeScheduled?: boolean
}

/** One member's tests and checkups, and the time at which the results come. */
export function MemberSummaryCard(props: MemberSummaryCardProps) {
  const { member, index, isRequestCanBeScheduled } = props
  const { remoteConfig } = useRemoteConfig()
  // The remote config and the order must both allow the time. The member also needs a `tat`, which
  // is checked where the time is rendered.
  const showsReportTime = remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.memberReportTat && isRequestCanBeScheduled
  // A member without items still gets a card, with a total of ₹0.
  const items = member.tests?.tests ?? []

  // The sheet renders nothing until it has a member and the open flag, so both are set here. React
  // applies them after this handler; on a first press the sheet isn't mounted, the ref is empty
  // and `?.` skips the call. If the sheet is still mounted, `expand` opens it up again.
  function showItems() {
    props.setBottomSheetSelectedMember(member)
    props.setShow(true)
    props.testsDetailsBottomSheetRef.current?.expand()
  }

  // List prices and actual prices are added separately with `addRupees`, which keeps sums exact to
  // the paisa.
  return (
    <BasePressable onPress={showItems}>
      {index > 0 && <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />}
      <View style={styles.card}>
        <AccentBar />
        <View style={styles.row}>
          <View style={styles.member}>
            <Text style={styles.name}>{member.patientName}</Text>
            <View style={styles.count}>
              <Text style={styles.countText}>{formatItemCountSummary(items)}</Text>
              <MoreSign size={20} />
            </View>
          </View>
          <Price
            listRupees={addRupees(items.map(item => item.mrp_price))}
            rupees={addRupees(items.map(item => item.test_price))}
          />
        </View>
        <Preparations patientId={String(member.patientIdClient)} />
        {showsReportTime && member.tat && (
          <View style={styles.report}>
            <ReportSign size={H(18)} />
            <ReportTime label="Final Reports by" tat={member.tat} />
          </View>
        )}
      </View>
    </BasePressable>
  )
}

/** The conditions of the member's collections, such as fasting, each of them once. */
function Preparations({ patientId }: { patientId: string }) {
  // The empty array is made outside the selector. Made inside, it would be a new value on each
  // store update and cause needless renders.
  const collections = useAppSelector(state => selectPatientById(state, patientId))?.collectionDetails ?? []
  const requisites = collections.flatMap(collection => collection.pre_requisites ?? [])
  // A Map keeps one label for each icon: a repeated icon takes the later label but keeps its first
  // place. Fasting 8 hours, rest, fasting 12 hours becomes fasting 12 hours, rest.
  const labels = new Map(requisites.map(({ icon = '', label }) => [icon, label]))
  // An empty row would still take up one of the card's gaps.
  if (labels.size === 0) return null
  return (
    <View style={styles.tags}>
      {[...labels].map(([icon, label]) => (
        <CollectionTag key={icon} message={label} icon={lookUp(ICONS, icon)} type="Small" block={false} />
      ))}
    </View>
  )
}

/**
 * `flexShrink` lets a long count wrap instead of pushing the sign beside it out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: H(10), padding: H(16) },
  row: { flexDirection: 'row', gap: H(8) },
  member: { width: '60%', gap: H(2) },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  count: { flexDirection: 'row', alignItems: 'center', gap: H(2) },
  countText: {
    flexShrink: 1,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
    color: Colors.slate,
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: H(6) },
  report: { flexDirection: 'row', alignItems: 'center', gap: H(6) },
})
