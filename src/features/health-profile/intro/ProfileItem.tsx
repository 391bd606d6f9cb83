import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type ProfileItemProps = { name?: string; picture: ReactNode; onPress: () => void }

/** A round picture with a name, for a dark ground. */
export const ProfileItem = ({ name, picture, onPress }: ProfileItemProps) => (
  <BasePressable onPress={onPress} customStyle={styles.row}>
    {picture}
    <Text numberOfLines={3} style={styles.name}>
      {name}
    </Text>
  </BasePressable>
)

export const CIRCLE = 88

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: {
    width: '55%',
    fontFamily: Fonts.manropeBold,
    fontSize: 16,
    lineHeight: 22,
    color: Colors.white,
    // The shadow keeps the bright line of the horizon away from the letters.
    textShadowColor: Colors.grey160,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 6,
  },
})
