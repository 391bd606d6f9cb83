/*
 * Draws the one-line card of a patient who isn't in the order: avatar, name, a short description
 * and an empty tick. It holds no state. A press anywhere on the card goes to `handleExpand`, and
 * the parent decides what follows.
 */
import { StyleSheet, View } from 'react-native'
import { shortAge } from '@/core/dates/birthDate'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { PatientAvatar } from '@/features/cart/patients/PatientAvatar'
import { AVATAR_SIZE, cardStyles, TICK_SIZE } from '@/features/member-details/patient-card/cardParts'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RoundCheckOff } from '@/ui/pictures/checks'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `index` serves only the fallback title: a name that is empty or all spaces at index 2 is shown
 * as `Member 2`.
 */
type MemberClosedStateProps = { member: CartPatient; index: number; handleExpand: () => void }

/**
 * An empty age or gender label becomes a dash, so only the relationship can be dropped by the
 * filter. With no age, no gender label and the relationship `spouse`, the line reads `- | - |
 * SPOUSE`; with an empty relationship too, it reads `- | -`.
 */
const describe = ({ age, gender, relationship }: CartPatient) =>
  [shortAge(age) || '-', gender.label || '-', relationship.toUpperCase()].filter(Boolean).join(' | ')

/** A patient who isn't in the order. The whole card is a tick box that adds them. */
export const MemberClosedState = ({ member, index, handleExpand }: MemberClosedStateProps) => (
  <View style={cardStyles.row}>
    <BasePressable
      accessibilityRole="checkbox"
      aria-checked={false}
      testID="member-closed-state"
      onPress={handleExpand}
      customStyle={[cardStyles.card, cardStyles.head]}
    >
      <PatientAvatar id={member.id} size={AVATAR_SIZE} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={cardStyles.title}>
          {member.name.trim() || `Member ${index}`}
        </Text>
        <Text style={styles.description}>{describe(member)}</Text>
      </View>
      <RoundCheckOff size={TICK_SIZE} />
    </BasePressable>
  </View>
)

const styles = StyleSheet.create({
  texts: { flex: 1 },
  description: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.grey80 },
})
