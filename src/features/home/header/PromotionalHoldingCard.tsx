/*
 * Draws a small card with one promotional sentence, parts of which may be bold, and moves it with
 * the page's scroll offset. Colours and faces come from the theme's design tokens, and faceOf
 * turns each token's face into a text style that fits the card's fixed height. Without a sentence
 * nothing is drawn, not even the shimmer while loading.
 */
import { StyleSheet, View } from 'react-native'
import { ScrollFollower } from '@/platform/views/lists/scrollFollower'
import type { ScrollFollowerProps } from '@/platform/views/lists/scrollFollower.types'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import { H, V, s } from '@/ui/scale'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

type PromotionalHoldingCardProps = {
  textToDisplay?: string
  boldTextArray?: string[]
  loading: boolean
  /** The movement with which it slides up behind the search bar. */
  translateYSubBar: Pick<ScrollFollowerProps, 'scrollY' | 'distance' | 'shift'>
}

/** The offer that hangs under the search bar. */
export function PromotionalHoldingCard(props: PromotionalHoldingCardProps) {
  const { textToDisplay, boldTextArray, loading, translateYSubBar } = props
  const card = useKitDesignTokens().designTokens.component.Card['Promotional-Hanging']
  if (!textToDisplay) return null

  // Plain and bold words both pass through faceOf, so they share line height and alignment and
  // differ only in what the tokens give: face, size, letter spacing and colour.
  const plain = { ...faceOf(card.Typo), color: card['Font-Color'] }
  const bold = { ...faceOf(card['Typo-Inline']), color: card['Font-Color-Inline'] }
  return (
    <ScrollFollower {...translateYSubBar}>
      <ShowShimmer visible={loading} containerStyles={styles.place} shimmerStyles={styles.shimmer}>
        <View style={[styles.place, styles.card, { backgroundColor: card.Container.Color }]}>
          <TextWithBoldParts
            sentence={textToDisplay}
            boldTexts={boldTextArray}
            numberOfLines={2}
            style={plain}
            boldStyle={bold}
          />
        </View>
      </ShowShimmer>
    </ScrollFollower>
  )
}

/**
 * Card and shimmer container share this height, so nothing jumps when loading ends. Half of it is
 * the line height, so the two permitted lines fill the card exactly.
 */
const HEIGHT = V(31)

type Typo = { fontFamily: string; fontSize: number; letterSpacing: number }

/**
 * Takes the smaller of two scaled sizes: if H gave 11 and s gave 12 for the same token, the
 * letters would be 11 high.
 */
const faceOf = ({ fontFamily, fontSize, letterSpacing }: Typo) =>
  ({
    fontFamily,

    // On a narrow phone the letters shrink with the card, and the usual offer keeps to one line.
    fontSize: Math.min(H(fontSize), s(fontSize)),
    letterSpacing,
    lineHeight: HEIGHT / 2,
    textAlign: 'center',
  }) as const

const styles = StyleSheet.create({
  place: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  card: {
    marginHorizontal: H(20),
    paddingHorizontal: H(4),
    borderBottomLeftRadius: H(15),
    borderBottomRightRadius: H(15),
    boxShadow: `0 2px 6px ${withOpacity(Colors.grey80, 0.08)}`,
  },
  shimmer: { width: H(278), maxWidth: '100%', height: V(20), borderRadius: H(8) },
})
