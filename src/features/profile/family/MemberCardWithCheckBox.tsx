import { EventNames } from '@/analytics/eventNames'
import type { RecordId } from '@/core/api/customerRecords'
import type { ListedMember } from '@/features/profile/family/familyMembers'
import { MemberCard } from '@/features/profile/family/MemberCard'
import { cardLineOf } from '@/features/profile/family/memberDetails'
import { toggled } from '@/features/profile/family/ticks'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'

type MemberCardWithCheckBoxProps = {
  user: ListedMember
  isSelected: boolean
  selectedMembers: RecordId[]
  setSelectedMembers: (selected: RecordId[]) => void
  /** Set in the merge list, where unticking is reported. */
  index?: number
}

export function MemberCardWithCheckBox(props: MemberCardWithCheckBoxProps) {
  const { user, isSelected, selectedMembers, setSelectedMembers, index } = props
  function toggle() {
    setSelectedMembers(toggled(selectedMembers, user.id))
    if (isSelected && index !== undefined)
      sendProfileEvent(EventNames.addNewMemberClicked, { memberIndex: index, memberName: user.name })
  }
  return (
    <MemberCard
      accessibilityRole="checkbox"
      isSelected={isSelected}
      onPress={toggle}
      person={user}
      name={user.name}
      details={cardLineOf(user)}
    />
  )
}
