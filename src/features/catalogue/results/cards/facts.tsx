/*
 * Draws the short fact lines of a result card, an icon beside text that wraps, and the solid and
 * dashed lines that divide the card. The fasting and gender lines fill the same row, so icon size
 * and spacing are set in one place. Both dividers share one pair of margins.
 */
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CatalogueColors } from '@/features/catalogue/colors'
import { cardText } from '@/features/catalogue/results/cards/cardStyles'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fasting, Female, Male } from '@/ui/pictures/factIcons'
import type { IconProps } from '@/ui/pictures/Sign'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** One line with a fact about a product. */
export const Fact = ({ Icon, children }: { Icon: ComponentType<IconProps>; children: ReactNode }) => (
  <View style={styles.fact}>
    <Icon size={H(18)} color={Colors.grey60} />
    <Text customStyle={cardText.fact} style={styles.text}>
      {children}
    </Text>
  </View>
)

export const FastingFact = ({ isRequired }: { isRequired: boolean }) => (
  <Fact Icon={Fasting}>{isRequired ? '10 - 12 hours of fasting required' : 'No fasting required'}</Fact>
)

/**
 * Missing, empty and exactly 'both' give false; other text gives true.
 */
export const isForOneGender = (genderDescription?: string) =>
  Boolean(genderDescription) && genderDescription !== 'both'

/**
 * Without a single gender this yields false, which React draws as nothing. 'male' becomes "males"
 * with its own icon; other values take the second icon.
 */
export const GenderFact = ({ genderDescription }: { genderDescription?: string }) =>
  isForOneGender(genderDescription) && (
    <Fact Icon={genderDescription === 'male' ? Male : Female}>
      Recommended for <Text style={cardText.strong}>{`${genderDescription}s`}</Text>
    </Fact>
  )

export const Rule = () => <View style={styles.rule} />

/**
 * The margins declared below are read only at render, when the module has loaded.
 */
export const DashedRule = () => (
  <DashedDivider dashSize={10} dashGap={5} thickness={1} color={CatalogueColors.divider} {...AROUND_RULES} />
)

// The part below a dividing line has a top margin of its own.
const AROUND_RULES = { marginTop: 12, marginBottom: 4 }

/**
 * Spreads the margins while the module loads, so it must stay below them.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: 'row', gap: 8, marginTop: 8 },
  text: { flex: 1 },
  rule: { ...AROUND_RULES, height: 1, backgroundColor: CatalogueColors.divider },
})
