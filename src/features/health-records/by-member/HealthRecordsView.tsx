/*
 * Loads the records of one choice, everybody or a person, and hands them to a header with the
 * member menu and to three tabs. The header calls choose, which loads the records for the member's
 * query; the tabs get the lists, the profile and the loading state, and call back for opening,
 * adding, retrying and tab events. The query from usePersonsRecords links the loaded records to
 * the member shown in the header. A failed load turns the empty list into a panel that offers
 * another try.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getPatientMemberList } from '@/core/user/userOperations'
import { userDetails } from '@/core/user/userSlice'
import { AddRecordButton } from '@/features/health-records/by-member/AddRecordButton'
import { HealthRecordsHeader } from '@/features/health-records/by-member/HealthRecordsHeader'
import {
  isRelative,
  memberChoicesOf,
  recordsQueryOf,
} from '@/features/health-records/by-member/memberChoices'
import { NoRecords } from '@/features/health-records/by-member/NoRecords'
import { sendRecordsEvent } from '@/features/health-records/by-member/sendRecordsEvent'
import { usePersonsRecords } from '@/features/health-records/by-member/usePersonsRecords'
import { UserProfileTabs } from '@/features/health-records/by-member/UserProfileTabs'
import type { ProfileTab } from '@/features/health-records/by-member/UserProfileTabScreen'
import type { MemberChoice } from '@/features/health-records/memberChoice'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'

/**
 * The order here is the order on the screen, and the first is the fallback: a route that asks for
 * invoices opens Reports.
 */
const TABS = [
  { key: 'reports', title: 'Reports' },
  { key: 'healthProfile', title: 'Health Profile' },
  { key: 'prescriptions', title: 'Prescriptions' },
] as const satisfies ProfileTab[]

const TAB_EVENTS = {
  reports: EventNames.reportsTabClicked,
  healthProfile: EventNames.healthProfileTabClicked,
  prescriptions: EventNames.prescriptionsTabClicked,
} as const

/**
 * The older list of records: files by kind and month, and the health form, of everybody or of one person. Links and the
 * app's own tracker open it; the tab "Records" is `HealthProfileRecordView`.
 */
export function HealthRecordsView({ route, navigation }: ScreenProps<'HealthRecords'>) {
  const dispatch = useAppDispatch()
  const { userType } = useHomePageConfig()
  const { enableNewFlow } = useRemoteConfig().remoteConfig.RECORDS_CONFIG ?? {}
  const { query, records, isLoading, hasFailed, load, reload } = usePersonsRecords()

  const choices = memberChoicesOf(useAppSelector(userDetails))
  // Only a fallback for when no choice has the current query. Otherwise the member is looked up in
  // the newest choices: after member 2002 is edited, the query customer_relation_id=2002 finds the
  // new entry, while chosen still holds the old one.
  const [chosen, setChosen] = useState<MemberChoice>(choices[0])
  // The form sends parts of the person's record back, so it needs the newest record, not the one from the choice.
  const selectedMember = choices.find(choice => recordsQueryOf(choice) === query) ?? chosen

  // Refreshes the members when the screen gets the focus. useCallback keeps the effect from
  // running again on every render, and void keeps the result from being returned, as React would
  // take a returned value for the cleanup.
  useFocusEffect(useCallback(() => void dispatch(getPatientMemberList()), [dispatch]))

  // The visit is sent only after a successful load, and only for a relative, so a refused request
  // sends nothing.
  async function choose(member: MemberChoice) {
    setChosen(member)
    void dispatch(getPatientMemberList())
    const hasCome = await load(recordsQueryOf(member))
    if (hasCome && isRelative(member)) sendRecordsEvent(EventNames.pageVisit, userType)
  }

  // Set only after a failure, and its presence is also what makes an empty list show the failure
  // in place of NoRecords. It asks for the same query again.
  const onRetry = hasFailed ? () => void load(query) : undefined
  // The type is the singular that RecordTab cuts from its key: prescriptions gives prescription.
  const openRecordAdd = (type: string) =>
    navigation.navigate(RouteNames.RECORD_ADD, { type }, { merge: true })

  return (
    <View style={styles.page}>
      <HealthRecordsHeader selectedMember={selectedMember} updateSelectedMember={choose} />
      <UserProfileTabs
        routes={TABS}
        firstTab={route.params?.tab}
        onTabChange={({ key }) => sendRecordsEvent(TAB_EVENTS[key], userType)}
        isLoading={isLoading}
        data={{ reports: records?.reports, prescriptions: records?.prescriptions }}
        onRecordPress={record =>
          navigation.navigate(
            RouteNames.RECORD_VIEW,
            { record, enableNewFlow, onEditSuccessScreen: RouteNames.RECORDS },
            { merge: true },
          )
        }
        renderEmptyComponent={kind =>
          onRetry ? (
            <View style={styles.failure}>
              <SectionFailed text="We couldn’t load the records." onRetry={onRetry} />
            </View>
          ) : (
            <NoRecords onAdd={() => openRecordAdd(kind)} />
          )
        }
        renderAddRecordFab={kind =>
          kind !== 'invoice' && (
            <AddRecordButton
              onPress={() => {
                openRecordAdd(kind)
                sendRecordsEvent(EventNames.plusIconClicked, userType)
              }}
            />
          )
        }
        healthProfileData={records && (records.profile ?? {})}
        selectedUserDetails={selectedMember}
        updateProfileData={reload}
        onRetry={onRetry}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  failure: { paddingTop: 16 },
})
