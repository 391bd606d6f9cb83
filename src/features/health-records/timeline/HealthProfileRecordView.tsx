import { CommonActions, useNavigation } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import type { RouteName } from '@/core/navigation/routeNames'
import { useRemaining } from '@/features/health-records/cards/cardState'
import { LoadingRecords } from '@/features/health-records/cards/LoadingRecords'
import { DoctorSheets, type DoctorSheetsMethods } from '@/features/health-records/timeline/DoctorSheets'
import { HealthRecordTopTabs } from '@/features/health-records/timeline/HealthRecordTopTabs'
import { ALL_MEMBERS, type MemberEntry } from '@/features/health-records/timeline/memberEntry'
import { NoRecords } from '@/features/health-records/timeline/NoRecords'
import { RECORD_TABS, type RecordTab } from '@/features/health-records/timeline/recordTabs'
import { SelectMemberBottomSheet } from '@/features/health-records/timeline/SelectMemberBottomSheet'
import { TimelineCard } from '@/features/health-records/timeline/TimelineCard'
import { useTimeline } from '@/features/health-records/timeline/useTimeline'
import { listScroller } from '@/platform/views/lists/listScroller'
import { TitleBar } from '@/ui/bars/TitleBar'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type HealthProfileRecordViewProps = {
  /** The screen to which the back button leads. The tab "Records" needs it, since it has no screen below. */
  onBackPressLocationScreen?: RouteName
}

/** The tab "Records": one list with the health records of the whole family, or of one member. */
export function HealthProfileRecordView({ onBackPressLocationScreen }: HealthProfileRecordViewProps) {
  const navigation = useNavigation()
  const [activeTab, setActiveTab] = useState<RecordTab>(RECORD_TABS[0])
  const [selectedMember, setSelectedMember] = useState<MemberEntry>()
  const [selectedDoctor, setSelectedDoctor] = useState<Doctor>()
  const memberSheet = useRef<SheetMethods>(null)
  const doctorSheet = useRef<DoctorSheetsMethods>(null)
  const { isLoading, hasFailed, members, missingMembers, retry, ...timeline } = useTimeline(
    activeTab,
    selectedMember?.id,
  )
  const items = useRemaining(timeline.items)

  const goBack = () =>
    onBackPressLocationScreen
      ? navigation.dispatch(CommonActions.navigate(onBackPressLocationScreen))
      : navigation.goBack()

  return (
    <View style={styles.screen}>
      <TitleBar title="Health Records" isCentred onPressBack={goBack} />
      <HealthRecordTopTabs
        activeTab={activeTab}
        setActiveTab={setActiveTab}
        memberSheetRef={memberSheet}
        selectedMember={selectedMember}
        isLoading={isLoading}
      />
      {isLoading ? (
        <LoadingRecords count={4} style={styles.placeholders} />
      ) : items.length > 0 ? (
        <FlashList
          data={items}
          keyExtractor={({ key }) => key}
          getItemType={({ type }) => type}
          renderItem={({ item }) => (
            <TimelineCard
              item={item}
              member={selectedMember}
              selectedDoctor={selectedDoctor}
              doctorSheetRef={doctorSheet}
            />
          )}
          ListHeaderComponent={
            hasFailed ? (
              <View style={styles.failure}>
                <SectionFailed
                  text="We couldn’t load these records. Below are the last ones."
                  onRetry={retry}
                />
              </View>
            ) : null
          }
          maintainVisibleContentPosition={{ disabled: true }}
          {...listScroller}
          contentContainerStyle={styles.list}
        />
      ) : hasFailed ? (
        <View style={styles.onlyFailure}>
          <SectionFailed text="We couldn’t load the records." onRetry={retry} />
        </View>
      ) : (
        <NoRecords />
      )}
      <SelectMemberBottomSheet
        memberSheetRef={memberSheet}
        members={[ALL_MEMBERS, ...members]}
        missing={missingMembers}
        selectedMember={selectedMember}
        setSelectedMember={setSelectedMember}
      />
      <DoctorSheets ref={doctorSheet} selectedDoctor={selectedDoctor} setSelectedDoctor={setSelectedDoctor} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey05 },
  placeholders: { flex: 1, padding: 16 },
  list: { paddingTop: 16, paddingHorizontal: 16, paddingBottom: 200 },
  // The message has its own distance from the screen's edges.
  failure: { marginHorizontal: -16, marginBottom: 12 },
  onlyFailure: { flex: 1, paddingTop: 16 },
})
