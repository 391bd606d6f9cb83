/*
 * Holds two ready-made tips, each a drawing beside a sentence on a tinted background. Tip supplies
 * the layout, the canvas and the common title; the exported elements add the tint, the scene and
 * the text. They take no props, so they are placed as values.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * The sentence is the tag's own text, and the type admits only a string.
 */
type TipProps = { tint: string; scene: ReactNode; children: string }

/** A scene of 68 by 68 points beside a sentence. */
const Tip = ({ tint, scene, children }: TipProps) => (
  <View style={[styles.tip, { backgroundColor: tint }]}>
    <Svg width={68} height={68} viewBox="0 0 68 68" fill="none" strokeLinecap="round" strokeLinejoin="round">
      {scene}
    </Svg>
    <View style={styles.texts}>
      <Text style={styles.title}>Did you know?</Text>
      <Text style={styles.text}>{children}</Text>
    </View>
  </View>
)

/**
 * The outline of the glass appears twice: filled before the water, and as a bare stroke after it,
 * so that the water doesn't paint over the edge. This is an element, handed over as {Glass}.
 */
const Glass = (
  <>
    <Ellipse cx={34} cy={58} rx={22} ry={3.5} fill="#99e1ca" />
    <Path d="M20 16h28l-3.5 40a3 3 0 0 1-3 2.5H26.5a3 3 0 0 1-3-2.5Z" fill="#ffffff" />
    <Path d="M21.5 30q6.5-4 12.5 0t12.5 0l-2.2 25a2 2 0 0 1-2 1.8H25.7a2 2 0 0 1-2-1.8Z" fill="#66d1af" />
    <Path d="M20 16h28l-3.5 40a3 3 0 0 1-3 2.5H26.5a3 3 0 0 1-3-2.5Z" stroke="#244c44" strokeWidth={2} />
    <Path d="M27 38l1 10" stroke="#ffffff" strokeWidth={2.5} />
    <Path d="M54 12c2.5 3 4 5 4 7a4 4 0 0 1-8 0c0-2 1.5-4 4-7Z" fill="#01b37a" />
    <Circle cx={12} cy={26} r={2.5} fill="#ffc16c" />
  </>
)

/**
 * The group's green stroke is inherited by the snowflake; the white disc behind it has to refuse
 * it with stroke="none".
 */
const CoolBox = (
  <>
    <Ellipse cx={34} cy={58} rx={24} ry={3.5} fill="#ffd59d" />
    <Path d="M24 24v-4a6 6 0 0 1 6-6h8a6 6 0 0 1 6 6v4" stroke="#244c44" strokeWidth={2.5} />
    <Rect x={12} y={24} width={44} height={33} rx={6} fill="#ff970a" stroke="#244c44" strokeWidth={2} />
    <Path d="M13 34h42" stroke="#ffc16c" strokeWidth={3} />
    <G stroke="#01b37a" strokeWidth={1.8}>
      <Circle cx={34} cy={41} r={10} fill="#ffffff" stroke="none" />
      <Path d="M34 34.5v13M28.4 37.8l11.2 6.5m0-6.5-11.2 6.5" />
    </G>
  </>
)

export const didYouKnowCollectionScheduled = (
  <Tip tint="#e5f7f1" scene={Glass}>
    Drinking water before the visit makes a vein easier to find.
  </Tip>
)

export const didYouKnowDeliveringSampleToLab = (
  <Tip tint="#fff4e6" scene={CoolBox}>
    Your sample travels in a cool box, so it reaches the lab fresh.
  </Tip>
)

/**
 * minHeight is the height of the scene, so a sentence that wraps onto more lines makes the tip
 * taller.
 */
const styles = StyleSheet.create({
  tip: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 68, paddingRight: 12 },
  texts: { flex: 1, paddingVertical: 8 },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: 12, lineHeight: 16, color: '#244c44' },
  text: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 16 },
})
