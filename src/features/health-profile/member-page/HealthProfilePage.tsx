import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Doctor } from '@/core/api/doctorRecords'
import type { InvestigationEntry } from '@/core/api/healthProfileRecords'
import type { ScreenProps } from '@/core/navigation/routes'
import { QuickActionsButton } from '@/features/health-profile/add-record/QuickActionsButton'
import { useTutorial } from '@/features/health-profile/add-record/tutorial/useTutorial'
import { UploadBottomSheet } from '@/features/health-profile/add-record/UploadBottomSheet'
import { BottomSheetHandle } from '@/features/health-profile/member-page/BottomSheetHandle'
import { PageColors } from '@/features/health-profile/member-page/colors'
import { FloatingLayer, groundFor } from '@/features/health-profile/member-page/FloatingLayer'
import { MemberProfileHeader, type PageTab } from '@/features/health-profile/member-page/MemberProfileHeader'
import { PageFoot } from '@/features/health-profile/member-page/PageFoot'
import { recordsOf, type RecordRow } from '@/features/health-profile/member-page/records/recordRows'
import { RecordsView } from '@/features/health-profile/member-page/records/RecordsView'
import { ScrollUpButton } from '@/features/health-profile/member-page/ScrollUpButton'
import { handleHeight } from '@/features/health-profile/member-page/sheetHeights'
import { InvestigationCardBottomSheet } from '@/features/health-profile/member-page/snapshot/InvestigationCardBottomSheet'
import { VisualizeButton } from '@/features/health-profile/member-page/snapshot/sample/VisualizeButton'
import { ParameterSearchBar } from '@/features/health-profile/member-page/snapshot/search/ParameterSearchBar'
import { useParameterSearch } from '@/features/health-profile/member-page/snapshot/search/useParameterSearch'
import {
  SnapshotFlashList,
  type PageListRef,
} from '@/features/health-profile/member-page/snapshot/SnapshotFlashList'
import { useSnapshot } from '@/features/health-profile/member-page/snapshot/useSnapshot'
import { useChosenMember } from '@/features/health-profile/member-page/useChosenMember'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { useSheetHeights } from '@/features/health-profile/member-page/useSheetHeights'
import { useRemaining } from '@/features/health-records/cards/cardState'
import { DoctorSheets, type DoctorSheetsMethods } from '@/features/health-records/timeline/DoctorSheets'
import { SelectMemberBottomSheet } from '@/features/health-records/timeline/SelectMemberBottomSheet'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { ModalBackdrop } from '@/ui/dialogs/ModalBackdrop'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { SafeArea } from '@/ui/SafeArea'
import { PageSheet } from '@/ui/sheets/PageSheet'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

const SHEET_SETTLES_AFTER_MS = 500
const SHEET_FOLLOWS_LIST_AFTER_MS = 400

/** A member's laboratory values and records, in a sheet below who it is. */
export function HealthProfilePage({ route }: ScreenProps<'HealthProfilePage'>) {
  const { customer, recordView = false } = route.params ?? {}
  const { member, members, missingMembers, isNobodyKnown, setMember, loadMembers } = useChosenMember(customer)
  const memberId = member?.id
  const [selectedTab, setSelectedTab] = useState<PageTab>(recordView ? 'records' : 'snapshot')
  const [isTabChanging, setTabChanging] = useState(false)
  const [isVisualizing, setIsVisualizing] = useMemberState<boolean>(memberId, false)
  const [searchQuery, setSearchQuery] = useMemberState<string>(memberId, '')
  const [selectedCard, setSelectedCard] = useMemberState<InvestigationEntry | null>(memberId, null)
  const [selectedDoctor, setSelectedDoctor] = useMemberState<Doctor | undefined>(memberId, undefined)
  const [recordData, setRecordData] = useMemberState<RecordRow[]>(memberId, NO_RECORDS)
  const [isScrollButtonVisible, setIsScrollButtonVisible] = useState(false)
  const [openSheet, setOpenSheet] = useState<'upload' | 'card' | 'profiles'>()
  const [headerHeight, setHeaderHeight] = useState(0)

  const mainSheet = useRef<PageSheetMethods>(null)
  const memberSheet = useRef<SheetMethods>(null)
  const uploadSheet = useRef<SheetMethods>(null)
  const cardSheet = useRef<SheetMethods>(null)
  const doctorSheets = useRef<DoctorSheetsMethods>(null)
  const listRef: PageListRef = useRef(null)
  const { height } = useWindowDimensions()
  const position = useSharedValue(height)
  useDarkScreen()

  const [openedFor] = useState(memberId)
  useEffect(
    () => sendToAllServices(EventNames.healthProfileLoaded, { memberId: openedFor, section: 'snapshot' }),
    [openedFor],
  )
  const areButtonsShown = openSheet === undefined
  const areActionsShown = areButtonsShown && !isVisualizing
  const snapshot = useSnapshot(memberId, isVisualizing, {
    onLoad: () => setSearchQuery(''),
    onLoaded: () => doctorSheets.current?.loadDoctors(),
  })
  const startMembers = useEffectEvent(loadMembers)
  useEffect(() => void startMembers(), [memberId, isVisualizing])
  useUpdateEffect(() => {
    const timer = setTimeout(() => mainSheet.current?.snapToIndex(0), SHEET_SETTLES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [selectedTab])
  useUpdateEffect(() => {
    // A report that was deleted among the records took its values along.
    if (selectedTab === 'snapshot') snapshot.reload()
  }, [selectedTab])
  const found = useParameterSearch(memberId, snapshot.sections, searchQuery)
  const recordCount = useRemaining(recordsOf(recordData)).length

  const isSnapshot = selectedTab === 'snapshot'
  const { isTutorialVisible, closeTutorial } = useTutorial({
    // An answer about records has a last row even when there are none.
    isLoaded: snapshot.isLoaded && (isSnapshot || recordData.length > 0),
    isButtonShown: areActionsShown,
  })
  const isLoading = snapshot.isLoading || isTabChanging
  const isEmpty = (isSnapshot ? snapshot.sections.length : recordCount) === 0
  // What is loading stands where it will stand once the handle has its heading.
  const isAwaited = isEmpty && (isSnapshot ? isLoading : recordData.length === 0)
  const foot = { position, hasBar: !isSnapshot || (found.sections.length > 0 && !isLoading) }
  const isSampleOffered = isSnapshot && snapshot.isWithoutValues
  const groundHeight = groundFor({ hasActions: !isVisualizing, hasSwitch: isSampleOffered })
  const notice = snapshot.hasFailed ? 'failure' : 'invitation'
  const heights = useSheetHeights(mainSheet, {
    headerHeight,
    groundHeight,
    notice: isSampleOffered && !isVisualizing ? notice : undefined,
  })

  const setSheetOpen = (sheet: typeof openSheet) => (isOpen: boolean) =>
    setOpenSheet(last => (isOpen ? sheet : last === sheet ? undefined : last))

  function openUploadBottomSheet() {
    const parameters = { memberId, section: selectedTab }
    setOpenSheet('upload')
    closeTutorial()
    sendToAllServices(EventNames.addRecordClicked, parameters)
    uploadSheet.current?.expand()
    sendToAllServices(EventNames.addRecordImpression, parameters)
  }

  function scrollUp() {
    listRef.current?.scrollToOffset({ offset: 0, animated: true })
    setTimeout(() => mainSheet.current?.snapToIndex(0), SHEET_FOLLOWS_LIST_AFTER_MS)
  }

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
          ref={mainSheet}
          {...heights}
          position={position}
          handle={
            <BottomSheetHandle
              customer={member}
              selectedTab={selectedTab}
              isHeadingVisible={!isEmpty}
              position={position}
              onPress={isRaised => mainSheet.current?.snapToIndex(isRaised ? 0 : 1)}
            />
          }
        >
          <View style={styles.corners}>
            {/* Until the sheet has its height, a list without this limit would draw all of its rows. */}
            <View style={[styles.sheet, isAwaited && styles.belowHeading, { maxHeight: height }]}>
              {isSnapshot && !isNobodyKnown && (
                <ParameterSearchBar
                  bottomSheetModalRef={mainSheet}
                  snapshotLoading={isLoading}
                  searchQuery={searchQuery}
                  setSearchQuery={setSearchQuery}
                  filteredSnapShotData={found.sections}
                />
              )}
              {isNobodyKnown || (isSnapshot && snapshot.hasFailed && !isLoading) ? (
                <SectionFailed
                  text="We couldn’t load the values."
                  onRetry={isNobodyKnown ? loadMembers : snapshot.retry}
                />
              ) : (
                <SnapshotFlashList
                  customerRelationId={memberId}
                  customer={member}
                  sections={found.sections}
                  searchQuery={found.query}
                  snapshotLoading={isLoading}
                  selectedTab={selectedTab}
                  listRef={listRef}
                  showVisualize={snapshot.isWithoutValues}
                  isVisualizing={isVisualizing}
                  reportDetails={snapshot.reportDetails}
                  fetchDataAfterBookMark={snapshot.reload}
                  innvestigationCardRef={cardSheet}
                  setSelectedCard={setSelectedCard}
                  setIsBottomSheetOpen={setSheetOpen('card')}
                  setProfileBottomSheetVisible={setSheetOpen('profiles')}
                  setIsScrollButtonVisible={setIsScrollButtonVisible}
                  raiseSheet={() => mainSheet.current?.snapToIndex(1)}
                />
              )}
              {!isSnapshot && member && (
                <RecordsView
                  id={member.id}
                  customer={member}
                  selectedDoctor={selectedDoctor}
                  doctorSheetRef={doctorSheets}
                  listRef={listRef}
                  setIsScrollButtonVisible={setIsScrollButtonVisible}
                  recordData={recordData}
                  setRecordData={setRecordData}
                />
              )}
            </View>
          </View>
        </PageSheet>
        <PageFoot {...foot} height={groundHeight} />
        {isTutorialVisible && <ModalBackdrop onClose={closeTutorial} />}
        {areActionsShown && (
          <FloatingLayer {...foot} isOnTop isAboveSwitch={isSampleOffered}>
            <QuickActionsButton
              onPress={openUploadBottomSheet}
              isTutorialVisible={isTutorialVisible}
              onCloseTutorial={closeTutorial}
            />
          </FloatingLayer>
        )}
        {areButtonsShown && (
          <FloatingLayer {...foot}>
            {isSampleOffered && <VisualizeButton isOn={isVisualizing} setIsOn={setIsVisualizing} />}
            {isScrollButtonVisible && !isVisualizing && <ScrollUpButton onPress={scrollUp} />}
          </FloatingLayer>
        )}
      </View>
      <InvestigationCardBottomSheet
        innvestigationCardRef={cardSheet}
        selectedCard={selectedCard}
        reportDetails={snapshot.reportDetails}
        customerRelationId={memberId}
        handleBookmark={() => {
          snapshot.reload()
          cardSheet.current?.close()
        }}
        setInvestigationCardBottomSheetVisible={setSheetOpen('card')}
      />
      <UploadBottomSheet
        uploadSheetRef={uploadSheet}
        customer={member}
        memberId={memberId}
        selectedTab={selectedTab}
        setIsBottomSheetOpen={setSheetOpen('upload')}
      />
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

const NO_RECORDS: RecordRow[] = []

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
  belowHeading: { paddingTop: 16 + handleHeight(false) - handleHeight(true) },
})
