import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { detailsLineOf } from '@/features/profile/family/memberDetails'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { H } from '@/ui/scale'
import { rowTexts } from '@/ui/sheets/rowTexts'
import { Text } from '@/ui/text/Text'

type MemberRowProps = Omit<BasePressableProps, 'children' | 'customStyle'> & {
  /** A member, or "All Members", who has only a name. */
  member: Partial<Omit<CustomerRelation, 'gender'>> & { gender?: string }
  /** At the right end. */
  children?: ReactNode
}

/** A member of the family with picture, name and details, in a sheet's list. */
export function MemberRow({ member, children, ...others }: MemberRowProps) {
  const details = member.id === undefined ? '' : detailsLineOf(member)
  return (
    <BasePressable {...others} customStyle={styles.row}>
      <MemberAvatar person={member} size={48} />
      <View style={rowTexts.both}>
        <Text style={rowTexts.name}>{member.name}</Text>
        {details !== '' && <Text style={rowTexts.details}>{details}</Text>}
      </View>
      {children}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: H(12), paddingVertical: 12 },
})
