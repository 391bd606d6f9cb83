import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { MembersById } from '@/features/profile/family/familyMembers'
import { MemberCard } from '@/features/profile/family/MemberCard'
import { cardLineOf } from '@/features/profile/family/memberDetails'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type MergeMemberCardForModalProps = {
  /** The member's id. */
  data: RecordId
  formattedMembers: MembersById
  /** The member who remains after the merge, once chosen. */
  selected?: RecordId
  setSelected: (id: RecordId) => void
  disabled?: boolean
}

export function MergeMemberCardForModal(props: MergeMemberCardForModalProps) {
  const { data: id, formattedMembers, selected, setSelected, disabled } = props
  const member = formattedMembers[id]
  if (!member) return null
  const isChosen = selected !== undefined
  return (
    <MemberCard
      accessibilityRole="radio"
      isSelected={selected === id}
      disabled={disabled}
      onPress={() => setSelected(id)}
      person={member}
      name={member.name}
      details={cardLineOf(member)}
      tag={isChosen && <Tag isPrimary={selected === id} />}
      hasBox={isChosen}
    />
  )
}

const Tag = ({ isPrimary }: { isPrimary: boolean }) => (
  <View style={[styles.tag, isPrimary && styles.primary]}>
    <Text style={styles.text}>{isPrimary ? 'Primary' : 'Will be removed'}</Text>
  </View>
)

const styles = StyleSheet.create({
  tag: { paddingHorizontal: H(8), paddingVertical: 3, borderRadius: H(6), backgroundColor: Colors.grey40 },
  primary: { backgroundColor: Colors.orange100 },
  text: { fontFamily: Fonts.manropeBold, fontSize: H(11), lineHeight: H(16), color: Colors.white },
})
