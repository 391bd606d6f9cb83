/*
 * Holds the state of a member's page and passes it to the header, the sheet and the buttons at the
 * foot. The chosen member's id goes into the snapshot request and into the state kept with
 * `useMemberState`. A tap on a tab comes back from the header as `selectedTab`, from which the
 * page derives the sheet's content, heading and heights as well as the buttons shown. The shared
 * `position` ties the sheet to its handle and to the layers at the foot. Refs let one part move or
 * load another without a render.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Doctor } from '@/core/api/doctorRecords'
import type { ScreenProps } from '@/core/navigation/routes'
import { BottomSheetHandle } from '@/features/health-profile/member-page/BottomSheetHandle'
import { PageColors } from '@/features/health-profile/member-page/colors'
import { FloatingLayer, groundFor } from '@/features/health-profile/member-page/FloatingLayer'
import { MemberProfileHeader, type PageTab } from '@/features/health-profile/member-page/MemberProfileHeader'
import { PageFoot } from '@/features/health-profile/member-page/PageFoot'
import { QuickActions } from '@/features/health-profile/member-page/QuickActions'
import { recordsOf, type RecordRow } from '@/features/health-profile/member-page/records/recordRows'
import { RecordsView } from '@/features/health-profile/member-page/records/RecordsView'
import { ScrollUpButton } from '@/features/health-profile/member-page/ScrollUpButton'
import { handleHeight } from '@/features/health-profile/member-page/sheetHeights'
import { MemberSnapshot, ValuesFailed } from '@/features/health-profile/member-page/snapshot/MemberSnapshot'
import { VisualizeButton } from '@/features/health-profile/member-page/snapshot/sample/VisualizeButton'
import { useSnapshot } from '@/features/health-profile/member-page/snapshot/useSnapshot'
import { useChosenMember } from '@/features/health-profile/member-page/useChosenMember'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { useSheetHeights } from '@/features/health-profile/member-page/useSheetHeights'
import { useWayUp } from '@/features/health-profile/member-page/useWayUp'
import { useRemaining } from '@/features/health-records/cards/cardState'
import { useReportUploads } from '@/features/health-records/recordsChanged'
import { DoctorSheets, type DoctorSheetsMethods } from '@/features/health-records/timeline/DoctorSheets'
import { SelectMemberBottomSheet } from '@/features/health-records/timeline/SelectMemberBottomSheet'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { SafeArea } from '@/ui/SafeArea'
import { PageSheet } from '@/ui/sheets/PageSheet'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/**
 * A member's health profile, with laboratory values and records in a sheet. The tab "Profile" leads here.
 * `HealthProfile` is another screen: there, customers see what they have told about their height, habits and diseases.
 */
export function HealthProfilePage({ route }: ScreenProps<'HealthProfilePage'>) {
  // Without route parameters the page opens on the snapshot tab, and `useChosenMember` gets no
  // customer.
  const { customer, recordView = false } = route.params ?? {}
  const { member, members, missingMembers, isNobodyKnown, setMember, loadMembers } = useChosenMember(customer)
  const memberId = member?.id
  // The route decides just the first tab. Later changes of `recordView` don't move a customer who
  // is already on the page.
  const [selectedTab, setSelectedTab] = useState<PageTab>(recordView ? 'records' : 'snapshot')
  const [isTabChanging, setTabChanging] = useState(false)
  const [isVisualizing, setIsVisualizing] = useMemberState<boolean>(memberId, false)
  const [selectedDoctor, setSelectedDoctor] = useMemberState<Doctor | undefined>(memberId, undefined)
  const [recordData, setRecordData] = useMemberState<RecordRow[]>(memberId, NO_RECORDS)
  // One value instead of a flag for each sheet. If "card" opens while "upload" is still closing,
  // the late call from "upload" finds "card" here and leaves it.
  const [openSheet, setOpenSheet] = useState<'upload' | 'card' | 'profiles'>()
  const isSheetOpen = openSheet !== undefined
  // Stays 0 until the header's first layout, so the first sheet heights are worked out without it.
  const [headerHeight, setHeaderHeight] = useState(0)

  // These refs are null until their sheets mount. The calls through `?.` do nothing before that.
  const pageSheet = useRef<PageSheetMethods>(null)
  const memberSheet = useRef<SheetMethods>(null)
  const doctorSheets = useRef<DoctorSheetsMethods>(null)
  const { isScrollButtonVisible, scrollUp, list } = useWayUp(pageSheet)
  const { height } = useWindowDimensions()
  // Starts at the window's lower edge, so the sheet counts as lowered until it reports a position.
  // In a window 800 high with `raisedTop` at 200, 800 < 201 is false.
  const position = useSharedValue(height)
  useDarkScreen()

  // Keeps the id of the first render. The event is therefore sent for the opening of the page and
  // not again when the customer switches to another member.
  const [openedFor] = useState(memberId)
  useEffect(
    () => sendToAllServices(EventNames.healthProfileLoaded, { memberId: openedFor, section: 'snapshot' }),
    [openedFor],
  )
  // The callback reads the ref when it runs, not during this render, because `DoctorSheets` mounts
  // further down.
  const snapshot = useSnapshot(memberId, isVisualizing, () => doctorSheets.current?.loadDoctors())
  // Lets the effect call the latest `loadMembers` without depending on it. As a dependency, a
  // function that is new on each render would start the loading again and again.
  const startMembers = useEffectEvent(loadMembers)
  useEffect(() => void startMembers(), [memberId, isVisualizing])
  useUpdateEffect(() => {
    // In the meantime, the company may have read an uploaded report, which brings new values.
    if (selectedTab === 'snapshot') snapshot.reload()
  }, [selectedTab])
  // Part of the key of `RecordsView`. A change mounts that view anew and drops its inner state,
  // while `recordData` survives because it is kept here.
  const uploads = useReportUploads()
  const recordCount = useRemaining(recordsOf(recordData)).length

  const isSnapshot = selectedTab === 'snapshot'
  // Visualizing stays switched on while the records tab is open, but it counts as shown only on
  // the snapshot tab. The action button thus returns for the records.
  const isSampleShown = isVisualizing && isSnapshot
  // A tab change counts as loading, even if the values are already here, until the header's timer
  // ends it.
  const isLoading = snapshot.isLoading || isTabChanging
  // Both tabs are reduced to the same three flags. `isEmpty` hides the handle's heading, and
  // together with `isAwaited` it adds the padding that stands in for it. If the answer has no
  // records, `recordData` still holds its last row while `recordCount` is 0: the tab is empty but
  // no longer awaited.
  const tab = isSnapshot
    ? {
        isEmpty: snapshot.sections.length === 0,
        isAwaited: isLoading,
        hasBar: snapshot.found.sections.length > 0 && !isLoading,
      }
    : // An answer about records always has a last row, even if there are no records.
      { isEmpty: recordCount === 0, isAwaited: recordData.length === 0, hasBar: true }
  // Shared by the ground, the quick actions and the floating buttons, so that all three work from
  // the same place.
  const foot = { position, hasBar: tab.hasBar }
  const isSampleOffered = isSnapshot && snapshot.isWithoutValues
  // Gives 60 + 64 = 124 when the switch and the actions are both there, otherwise 64. Turning the
  // sample on removes the actions, so the ground shrinks from 124 to 64.
  const groundHeight = groundFor({ hasActions: !isSampleShown, hasSwitch: isSampleOffered })
  // The notice stays while the values are asked for again, though the switch below it goes.
  const hasNotice = isSnapshot && tab.isEmpty && !snapshot.isLoading
  // The sheet reckons with `hasNotice` where the ground below uses `isSampleOffered`. With a
  // notice but no switch, the sheet still leaves 124 while the ground is 64 high. Using
  // `groundHeight` here would move the sheet whenever the switch comes or goes.
  const { heights, raisedTop } = useSheetHeights(pageSheet, {
    selectedTab,
    headerHeight,
    groundHeight: groundFor({ hasActions: !isSampleShown, hasSwitch: hasNotice }),
    notice: hasNotice ? (snapshot.hasFailed ? 'failure' : 'invitation') : undefined,
  })

  /** A closing sheet calls this only when it has gone. By then, the next sheet may be open. */
  const setSheetOpen = (sheet: typeof openSheet) => (isOpen: boolean) =>
    setOpenSheet(last => (isOpen ? sheet : last === sheet ? undefined : last))

  // `MemberSnapshot` stays mounted on both tabs and is told which is selected, while `RecordsView`
  // exists just on the records tab and once a member is known. Snap index 0 is the lowered sheet
  // and 1 the raised one. `isSheetRaised` allows less than one unit of difference: with
  // `raisedTop` at 200, 200.6 is raised and 201 is not. A member without an id can't be chosen,
  // since the page's requests and state depend on it.
  return (
    <SafeArea edges={['top']} style={styles.page}>
      <View style={styles.room}>
        <MemberProfileHeader
          customer={member}
          selectedTab={selectedTab}
          setSelectedTab={setSelectedTab}
          setSnapshotLoading={setTabChanging}
          memberSheetRef={memberSheet}
          setHeaderHeight={setHeaderHeight}
        />
        <PageSheet
          ref={pageSheet}
          {...heights}
          position={position}
          handle={
            <BottomSheetHandle
              customer={member}
              selectedTab={selectedTab}
              isHeadingVisible={!tab.isEmpty}
              position={position}
              raisedTop={raisedTop}
              onPress={isRaised => pageSheet.current?.snapToIndex(isRaised ? 0 : 1)}
            />
          }
        >
          <View style={styles.corners}>
            {/* Before the sheet knows its height, a list without this limit would draw all its rows. */}
            <View
              style={[
                styles.sheet,
                tab.isEmpty && tab.isAwaited && styles.belowHeading,
                { maxHeight: height },
              ]}
            >
              {isNobodyKnown ? (
                <ValuesFailed onRetry={loadMembers} />
              ) : (
                <MemberSnapshot
                  customer={member}
                  snapshot={snapshot}
                  snapshotLoading={isLoading}
                  selectedTab={selectedTab}
                  isVisualizing={isVisualizing}
                  pageSheet={pageSheet}
                  isSheetRaised={() => position.get() < raisedTop + 1}
                  setSheetOpen={setSheetOpen}
                  {...list}
                />
              )}
              {!isSnapshot && member && (
                <RecordsView
                  // A filter may be out of sight, below the lowered sheet. It must not hide another member's records, nor a
                  // report that is being uploaded.
                  key={`${member.id} ${uploads}`}
                  id={member.id}
                  customer={member}
                  selectedDoctor={selectedDoctor}
                  doctorSheetRef={doctorSheets}
                  {...list}
                  recordData={recordData}
                  setRecordData={setRecordData}
                />
              )}
            </View>
          </View>
        </PageSheet>
        <PageFoot {...foot} height={groundHeight} />
        <QuickActions
          {...foot}
          customer={member}
          selectedTab={selectedTab}
          isButtonShown={!isSheetOpen && !isSampleShown}
          isAboveSwitch={isSampleOffered}
          isLoaded={snapshot.isLoaded && (isSnapshot || !tab.isAwaited)}
          setSheetOpen={setSheetOpen('upload')}
        />
        {!isSheetOpen && (
          <FloatingLayer {...foot}>
            {isSampleOffered && <VisualizeButton isOn={isVisualizing} setIsOn={setIsVisualizing} />}
            {isScrollButtonVisible && !isSampleShown && <ScrollUpButton onPress={scrollUp} />}
          </FloatingLayer>
        )}
      </View>
      <DoctorSheets
        ref={doctorSheets}
        selectedDoctor={selectedDoctor}
        setSelectedDoctor={setSelectedDoctor}
      />
      <SelectMemberBottomSheet
        healthProfilePage
        memberSheetRef={memberSheet}
        members={members}
        missing={missingMembers}
        selectedMember={member}
        setSelectedMember={next => next.id !== undefined && setMember(next)}
        setIsVisualizing={setIsVisualizing}
      />
    </SafeArea>
  )
}

/**
 * One array for all renders, so that its identity stays the same. Its length of 0 also means that
 * the answer about records is still awaited.
 */
const NO_RECORDS: RecordRow[] = []

/**
 * `corners` paints the page's colour behind the sheet's rounded corners. In `belowHeading`, the
 * low handle plus the padding comes to 16 + `handleHeight(false)`, the same as the tall handle
 * plus the usual 16.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PageColors.page },
  room: { flex: 1 },
  corners: { flex: 1, backgroundColor: PageColors.page },
  sheet: {
    flex: 1,
    paddingTop: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: PageColors.sheet,
  },
  // Keeps the content in place when the handle gets its heading after loading.
  belowHeading: { paddingTop: 16 + handleHeight(false) - handleHeight(true) },
})
