/*
 * Shows the items of the member whose card was pressed, grouped into tests and checkups, with a
 * link to edit them. The parent owns the open flag, the chosen member and the ref, which the
 * member cards set. Nothing is mounted until both the flag and the member are there. The header
 * stays in place while the groups scroll below it.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { OrderDetail, OrderItem } from '@/core/api/estimationRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { EditLink } from '@/features/payment/EditLink'
import { formatItemCountSummary } from '@/features/payment/members/formatItemCountSummary'
import { TestDetailsCard } from '@/features/payment/members/TestDetailsCard'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { BottomSheetViewComponent, SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type TestsDetailsBottomSheetProps = {
  /**
   * The same ref that the member cards use to expand the sheet; it is empty while nothing is
   * mounted.
   */
  testsDetailsBottomSheetRef: RefObject<SheetMethods | null>
  showTestsDetails: boolean
  setShow: (isShown: boolean) => void
  /**
   * Undefined until a card is pressed for the first time.
   */
  selectedMember?: OrderDetail
  isRequestCanBeScheduled?: boolean
}

/** One member's tests and checkups, and the way to change them. */
export function TestsDetailsBottomSheet(props: TestsDetailsBottomSheetProps) {
  const { testsDetailsBottomSheetRef, showTestsDetails, setShow } = props
  const { selectedMember: member, isRequestCanBeScheduled } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { height } = useWindowDimensions()
  // Must stay below the hooks, since React needs the same hooks to run on every render, whether
  // the sheet is shown or not.
  if (!showTestsDetails || !member) return null
  const items = member.tests?.tests ?? []
  // Serves as both the visible heading and the sheet's accessible name, so the two can't drift
  // apart.
  const title = `${member.patientName ?? ''}’s Cart`
  // The list takes between a fifth and half of the window: 160 to 400 in a window 800 high. The
  // edit link passes the member's id as text, and `?.` keeps a missing id undefined, which opens
  // the page of all members. Rows are keyed by position, so two items with the same name don't
  // clash.
  return (
    <BottomSheetShell
      ref={testsDetailsBottomSheetRef}
      name="testsDetailsBottomSheet"
      accessibilityLabel={title}
      setShow={setShow}
      hasList
      backgroundStyle={styles.background}
    >
      <BottomSheetViewComponent>
        <View style={styles.header}>
          <View style={styles.titles}>
            <Heading style={styles.title}>{title}</Heading>
            <Text style={styles.count}>{formatItemCountSummary(items)}</Text>
          </View>
          <EditLink
            subject="tests"
            event={EventNames.editMemberCtaClicked}
            onPress={() =>
              navigation.navigate(
                RouteNames.MEMBER_DETAILS,
                { memberId: member.patientIdClient?.toString() },
                { pop: false },
              )
            }
          />
        </View>
        {/* Nothing in the list takes the focus, so the list does: a keyboard could not scroll it otherwise. */}
        <SheetScrollView
          tabIndex={0}
          style={{ minHeight: height * 0.2, maxHeight: height * 0.5 }}
          contentContainerStyle={styles.list}
        >
          {sectionsOf(items).map(section => (
            <View key={section.title} style={styles.section}>
              <Text accessibilityRole="header" style={styles.sectionTitle}>
                {section.title}
              </Text>
              <View style={styles.block}>
                {section.items.map((item, index) => (
                  <TestDetailsCard
                    key={index}
                    item={item}
                    isRequestCanBeScheduled={isRequestCanBeScheduled}
                  />
                ))}
              </View>
            </View>
          ))}
        </SheetScrollView>
      </BottomSheetViewComponent>
    </BottomSheetShell>
  )
}

/**
 * An item without `is_package` counts as a test. Order is kept within a group, and an empty group
 * is dropped with its title: Heart (a checkup), Iron, Sugar becomes Tests with Iron and Sugar,
 * then Checkups with Heart. No items give no groups at all.
 */
const sectionsOf = (items: OrderItem[]) =>
  [
    { title: 'Tests', items: items.filter(item => !item.is_package) },
    { title: 'Checkups', items: items.filter(item => item.is_package) },
  ].filter(section => section.items.length > 0)

/**
 * `titles` takes the width that the edit link leaves, so a long name wraps instead of pushing the
 * link out.
 */
const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(12),
    paddingHorizontal: H(16),
    paddingTop: H(4),
    paddingBottom: H(14),
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  titles: { flex: 1 },
  title: { fontFamily: Fonts.montserratBold, fontSize: H(17), lineHeight: H(24) },
  count: { fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(20), color: Colors.slate },
  list: { gap: H(20), padding: H(16) },
  section: { gap: H(8) },
  sectionTitle: { fontFamily: Fonts.manropeBold, fontSize: H(13), lineHeight: H(18), color: Colors.slate },
  block: { paddingVertical: H(4), borderWidth: 1, borderColor: Colors.grey10, borderRadius: H(12) },
})
