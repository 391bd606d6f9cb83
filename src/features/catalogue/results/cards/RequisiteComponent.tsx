/*
 * Turns a requisite string into a list and draws it as a block that folds. `requisitesOf` splits
 * the string for the cards, which draw the block only if something is left. Folded, the block
 * shows the first entry, cut to suit the window's width; unfolded, it shows them all in full. The
 * whole block is one pressable, so a tap anywhere on it switches between the two.
 */
import { useLayoutState } from '@shopify/flash-list'
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { cardText } from '@/features/catalogue/results/cards/cardStyles'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Text } from '@/ui/text/Text'

const CHARACTERS_PER_POINT = 0.085

/**
 * Empty pieces are dropped, so 'Rest||' gives one entry, and a missing or empty requisite gives an
 * empty list.
 */
export const requisitesOf = (requisite = '') => requisite.split('|').filter(Boolean)

/** Shortens by counting letters: measuring would change the card's height after it is drawn. */
function shortened(text: string, windowWidth: number) {
  // A window of 360 gives 30.6, so a text of 31 letters is cut to 30; at 365 the limit is 31.025
  // and the same text stays whole. Both results end in a space, which parts them from "Read More".
  const limit = windowWidth * CHARACTERS_PER_POINT
  return text.length > limit ? `${text.slice(0, Math.floor(limit))}... ` : `${text} `
}

/** The customer's preparations before the sample is taken. A tap shows the whole text. */
export function RequisiteComponent({ requisites }: { requisites: string[] }) {
  // Moves the cards below in the same frame.
  const [expanded, setExpanded] = useLayoutState(false)
  const { width } = useWindowDimensions()
  const texts = requisites.map(requisite => requisite.trim())
  const [first] = texts
  return (
    <BasePressable aria-expanded={expanded} onPress={() => setExpanded(!expanded)} customStyle={styles.block}>
      <Text style={styles.heading}>Requisites:</Text>
      {first !== undefined && !expanded && (
        <Bullet>
          {shortened(first, width)}
          <Text style={styles.link}>Read More</Text>
        </Bullet>
      )}
      {first !== undefined && expanded && (
        <>
          {texts.map((text, index) => (
            <Bullet key={index}>{text}</Bullet>
          ))}
          <Text style={styles.readLess}>Read Less</Text>
        </>
      )}
    </BasePressable>
  )
}

const Bullet = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.dot} />
    <Text style={styles.text}>{children}</Text>
  </View>
)

/**
 * `as const` keeps 'underline' a literal type, which the text style demands when this object is
 * spread or reused below.
 */
const link = { ...cardText.strong, color: Colors.slate, textDecorationLine: 'underline' } as const

const styles = StyleSheet.create({
  block: { gap: 8, marginTop: 8 },
  heading: { ...cardText.strong, color: Colors.slate },
  row: { flexDirection: 'row', gap: 12 },
  dot: { width: 3, height: 3, marginTop: 8, borderRadius: 1.5, backgroundColor: Colors.black },
  text: { ...cardText.fact, flex: 1 },
  link,
  readLess: { ...link, marginLeft: 15, marginTop: -6 },
})
