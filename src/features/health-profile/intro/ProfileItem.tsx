import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'
import { growthWithin } from '@/ui/text/WholeWords'

type ProfileItemProps = { name?: string; picture: ReactNode; onPress: () => void }

/**
 * A round picture with a name, for a dark ground. The name grows with the user's text size, but only until its longest
 * word fills the line.
 */
export function ProfileItem({ name, picture, onPress }: ProfileItemProps) {
  const width = (useWindowDimensions().width - LEFT) * 0.55
  return (
    <BasePressable onPress={onPress} customStyle={styles.row}>
      {picture}
      <Text
        numberOfLines={3}
        maxFontSizeMultiplier={Math.max(1, growthWithin(width, name, NAME_SIZE, lengthOf))}
        style={[styles.name, { width }]}
      >
        {name}
      </Text>
    </BasePressable>
  )
}

/** Names such as "Muhammad", and those in capitals, are wider than other words with as many letters. */
function lengthOf(word: string): number {
  const count = (letters: RegExp) => word.match(letters)?.length ?? 0
  return word.length + 0.4 * count(/[mw]/gi) + 0.15 * count(/[A-Z]/g)
}

/** The space before the pictures. */
export const LEFT = 60
export const CIRCLE = 88
const NAME_SIZE = 16

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: {
    fontFamily: Fonts.manropeBold,
    fontSize: NAME_SIZE,
    lineHeight: 22,
    color: Colors.white,
    // The shadow keeps the bright line of the horizon away from the letters.
    textShadowColor: Colors.grey160,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 6,
  },
})
