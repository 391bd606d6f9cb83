/*
 * Draws a pressable card about half the content wide: a gradient ground, two lines of words at the
 * bottom left and an icon at the top right. The font and its colour come from the design tokens
 * through letteringOf, while `type` picks the ground and the shadow.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { checkupCardBG, labTestBG } from '@/features/home/sections/category/pictures/grounds'
import { letteringOf } from '@/features/home/sections/letteringOf'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type CardProps = {
  title?: string
  subText?: string
  /** "green" is the checkups' look, anything else the tests'. */
  type?: string
  icon?: ReactNode
  loading?: boolean
  onPress: () => void
}

export function PrimaryCardWithOneIconOnTop({ title, subText, type, icon, loading, onPress }: CardProps) {
  const look = useKitDesignTokens().designTokens.component.Card.Category.Primary['Top-Icon']
  if (loading) return <Shimmer style={styles.shimmer} />
  // This comes after the loading check, so a card whose texts are still missing shows its shimmer.
  // An empty string counts as missing too.
  if (!title || !subText || !type) return null

  const isGreen = type === 'green'
  return (
    <BasePressable
      accessibilityLabel={`${title} ${subText}`}
      onPress={onPress}
      customStyle={[styles.card, isGreen ? styles.greenShadow : styles.orangeShadow]}
    >
      <View style={styles.ground}>{isGreen ? checkupCardBG : labTestBG}</View>
      <Text style={[letteringOf(look), styles.words]}>{`${title}\n${subText}`}</Text>
      <View style={styles.icon}>{icon}</View>
    </BasePressable>
  )
}

/**
 * Two cards side by side leave H(16) between them, as each gives up H(8) of its half.
 */
const WIDTH = CONTENT_WIDTH / 2 - H(8)
const shadow = (color: string) => ({ boxShadow: `0px 12px 16px ${withOpacity(color, 0.3)}` })

/**
 * The ratio of 1.45 is that of the grounds' 145 by 100 viewBox, so a drawing fills its box without
 * bars.
 */
const styles = StyleSheet.create({
  shimmer: { width: WIDTH, height: V(100), borderRadius: H(20) },
  card: { width: WIDTH, height: (WIDTH - H(2)) / 1.45, borderRadius: H(24), backgroundColor: Colors.white },
  greenShadow: shadow(Colors.green100),
  orangeShadow: shadow(Colors.orange120),
  ground: { width: WIDTH, height: WIDTH / 1.45, borderRadius: H(20), overflow: 'hidden' },
  words: { position: 'absolute', left: H(18), bottom: H(16), lineHeight: H(22) },
  icon: { position: 'absolute', top: V(16), right: H(16) },
})
