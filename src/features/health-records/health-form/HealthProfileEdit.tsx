import type { HealthDetails } from '@/core/api/customerRecords'
import type { MemberChoice } from '@/features/health-records/memberChoice'
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export type HealthProfileEditProps = {
  /** Shown as a tab, which has a header already. */
  tabSection?: boolean
  /** What is stored of the person; missing until their own answer has arrived. */
  user?: HealthDetails
  /** That answer didn't come. */
  hasFailed?: boolean
  selectedUserDetails?: MemberChoice
  /** Loads the person's details again and gives them, or undefined when they didn't come. Never rejects. */
  updateProfileData?: () => Promise<HealthDetails | undefined>
}

export const HealthProfileEdit = (_props: HealthProfileEditProps) => <NotBuiltYet name="Health profile" />
