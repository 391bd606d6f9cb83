import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Person } from '@/core/user/familyLooks'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { SquareCheckOff, SquareCheckOn } from '@/ui/pictures/checks'
import { DRAWING_GROWTH, H } from '@/ui/scale'
import { rowTexts } from '@/ui/sheets/rowTexts'
import { Text } from '@/ui/text/Text'

type MemberCardProps = {
  /** A radio button if only one card can be chosen. */
  accessibilityRole: 'checkbox' | 'radio'
  isSelected: boolean
  onPress: () => void
  disabled?: boolean
  person: Person
  name?: ReactNode
  details: string
  /** Between the texts and the box. */
  tag?: ReactNode
  hasBox?: boolean
}

/** A member to tick or to choose. */
export function MemberCard(props: MemberCardProps) {
  const { accessibilityRole, isSelected, onPress, disabled, person, name, details, tag } = props
  const { hasBox = true } = props
  return (
    <BasePressable
      accessibilityRole={accessibilityRole}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={onPress}
      customStyle={[styles.card, isSelected && styles.selected, disabled && styles.dimmed]}
    >
      <MemberAvatar person={person} size={H(32) * DRAWING_GROWTH} />
      <View style={rowTexts.both}>
        {Boolean(name) && <Text style={rowTexts.name}>{name}</Text>}
        {details !== '' && <Text style={rowTexts.details}>{details}</Text>}
      </View>
      {tag}
      {hasBox && (isSelected ? <SquareCheckOn size={H(24)} /> : <SquareCheckOff size={H(24)} />)}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    minHeight: H(56),
    paddingHorizontal: H(12),
    paddingVertical: H(10),
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: H(10),
    backgroundColor: Colors.white,
  },
  selected: { borderColor: Colors.green100, backgroundColor: Colors.green05 },
  dimmed: { opacity: 0.5 },
})
