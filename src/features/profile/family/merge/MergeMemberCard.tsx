import type { RecordId } from '@/core/api/customerRecords'
import { toTitleCase } from '@/core/text'
import type { MembersById } from '@/features/profile/family/familyMembers'
import { MemberCard } from '@/features/profile/family/MemberCard'
import { suggestionLineOf } from '@/features/profile/family/memberDetails'
import { toggled } from '@/features/profile/family/ticks'
import { rowTexts } from '@/ui/sheets/rowTexts'
import { Text } from '@/ui/text/Text'

type MergeMemberCardProps = {
  /** The profile's id. */
  data: RecordId
  formattedMembers: MembersById
  isSelected: boolean
  selectedMembers: RecordId[]
  setSelectedMembers: (selected: RecordId[]) => void
}

/** One of the profiles that a suggestion takes for the same person. */
export function MergeMemberCard(props: MergeMemberCardProps) {
  const { data: id, formattedMembers, isSelected, selectedMembers, setSelectedMembers } = props
  const { name, relationship, ...member } = formattedMembers[id] ?? {}
  return (
    <MemberCard
      accessibilityRole="checkbox"
      isSelected={isSelected}
      onPress={() => setSelectedMembers(toggled(selectedMembers, id))}
      person={{ id, relationship }}
      name={
        name && (
          <>
            {name}
            {relationship && <Text style={rowTexts.details}> ({toTitleCase(relationship)})</Text>}
          </>
        )
      }
      details={suggestionLineOf(member)}
    />
  )
}
