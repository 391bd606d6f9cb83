import type { HealthDetails } from '@/core/api/customerRecords'
import type { RecordsByMonth } from '@/core/api/healthRecords'
import { RecordTab, type RecordTabProps } from '@/features/health-records/by-member/RecordTab'
import {
  HealthProfileEdit,
  type HealthProfileEditProps,
} from '@/features/health-records/health-form/HealthProfileEdit'
import type { MemberChoice } from '@/features/health-records/memberChoice'

export type ProfileTab = { key: 'reports' | 'healthProfile' | 'prescriptions'; title: string }

export type UserProfileTabScreenProps = Omit<RecordTabProps, 'data' | 'type'> & {
  route: ProfileTab
  data: Partial<Record<string, RecordsByMonth>>
  /** Missing until it has arrived. */
  healthProfileData?: HealthDetails
  selectedUserDetails: MemberChoice
  updateProfileData: HealthProfileEditProps['updateProfileData']
  /** The person's answer didn't come; `updateProfileData` asks once more. */
  hasFailed: boolean
}

export function UserProfileTabScreen({ route: { key }, data, ...props }: UserProfileTabScreenProps) {
  const { healthProfileData, selectedUserDetails, updateProfileData, hasFailed, ...list } = props
  if (key !== 'healthProfile') return <RecordTab {...list} type={key} data={data[key] ?? {}} />
  return (
    <HealthProfileEdit
      // Another person's form starts anew.
      key={`${selectedUserDetails.id} ${selectedUserDetails.name}`}
      tabSection
      user={healthProfileData}
      selectedUserDetails={selectedUserDetails}
      updateProfileData={updateProfileData}
      hasFailed={hasFailed}
    />
  )
}
