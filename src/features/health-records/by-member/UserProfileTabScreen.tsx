/*
 * Chooses the content of one tab: the health form for its key, and a list of records for the
 * others. The props of both are taken together and divided here, so the loading state reaches only
 * the lists.
 */
import type { RecordsByMonth } from '@/core/api/health/healthRecords'
import { RecordTab, type RecordTabProps } from '@/features/health-records/by-member/RecordTab'
import {
  HealthProfileEdit,
  type HealthTabProps,
} from '@/features/health-records/health-form/HealthProfileEdit'

export type ProfileTab = { key: 'reports' | 'healthProfile' | 'prescriptions'; title: string }

export type UserProfileTabScreenProps = Omit<RecordTabProps, 'data' | 'type'> &
  Omit<HealthTabProps, 'user'> & {
    route: ProfileTab
    data: Partial<Record<string, RecordsByMonth>>
    healthProfileData: HealthTabProps['user']
  }

export function UserProfileTabScreen({ route: { key }, data, ...props }: UserProfileTabScreenProps) {
  const { healthProfileData, selectedUserDetails, updateProfileData, onRetry, ...list } = props
  // A kind missing from the data becomes an empty object, which RecordTab treats as an empty list.
  if (key !== 'healthProfile') return <RecordTab {...list} type={key} data={data[key] ?? {}} />
  return (
    <HealthProfileEdit
      tabSection
      user={healthProfileData}
      selectedUserDetails={selectedUserDetails}
      updateProfileData={updateProfileData}
      onRetry={onRetry}
    />
  )
}
