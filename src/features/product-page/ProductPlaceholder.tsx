/*
 * Draws what stands in for the product page before its document is there: a white layer with a
 * back link and, while loading, the outlines of a card and two blocks. ProductPlaceholder passes
 * the outlines as children to EmptyProductPage, which can also be drawn without children and then
 * shows just the layer and the link. Nothing here loads data or keeps state, so whoever renders
 * these views decides when they go away.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackLink } from '@/ui/bars/BackLink'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

/** Grey outlines of the page's first card and of the blocks below it. */
export const ProductPlaceholder = () => (
  <EmptyProductPage>
    <View accessible role="progressbar" aria-label="Loading" style={styles.outline}>
      <View>
        <Shimmer style={styles.card} />
        <View style={styles.words}>
          <View style={[styles.word, { width: '72%', height: H(22) }]} />
          <View style={[styles.word, { width: '45%' }]} />
          <View style={[styles.word, styles.price]} />
          <View style={styles.facts}>
            <View style={[styles.word, styles.fact]} />
            <View style={[styles.word, styles.fact]} />
          </View>
        </View>
      </View>
      <View style={[styles.block, styles.offer]}>
        <View style={styles.icon} />
        <View style={styles.lines}>
          <View style={[styles.line, { width: '35%' }]} />
          <View style={[styles.line, { width: '60%' }]} />
        </View>
      </View>
      <View style={[styles.block, styles.lines]}>
        <View style={[styles.line, { width: '35%' }]} />
        <View style={styles.chips}>
          <View style={styles.chip} />
          <View style={styles.chip} />
        </View>
      </View>
    </View>
  </EmptyProductPage>
)

/** The page while it has no document. It has a back button, since the document may take long or never come. */
export function EmptyProductPage({ children }: { children?: ReactNode }) {
  // The link depends on canGoBack(), since a page that was opened as the first screen has nothing
  // to return to.
  const navigation = useNavigation()
  // The layer covers its parent from edge to edge, so it has to keep its content clear of the top
  // inset itself. An inset of 44 gives a padding of 48.
  const paddingTop = useEdgeInset('top') + 4
  return (
    <View style={[styles.layer, { paddingTop }]}>
      {navigation.canGoBack() && <BackLink onPress={navigation.goBack} />}
      {children}
    </View>
  )
}

/**
 * `words` is absolute with an inset of 0, so it lies over the shimmering card and adds nothing to
 * its height. Later entries in a style array win, which is how `price` and `fact` override the
 * height and radius of `word`.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    paddingHorizontal: H(20),
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  outline: { marginTop: 4 + H(16), gap: H(12) },
  card: { width: '100%', height: V(250), borderRadius: H(20) },
  words: { position: 'absolute', inset: 0, gap: H(10), padding: 20 },
  word: { height: H(12), borderRadius: H(6), backgroundColor: withOpacity(Colors.white, 0.7) },
  price: { width: '30%', height: H(28), marginTop: H(16), borderRadius: H(8) },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', gap: H(16) },
  fact: { flex: 1, height: H(36), borderRadius: H(10) },
  block: { padding: H(16), borderRadius: H(16), backgroundColor: Colors.snow },
  offer: { flexDirection: 'row', alignItems: 'center', gap: H(12) },
  icon: { width: H(32), height: H(32), borderRadius: H(9), backgroundColor: Colors.grey10 },
  lines: { flexGrow: 1, gap: H(10) },
  line: { height: H(12), borderRadius: H(6), backgroundColor: Colors.grey10 },
  chips: { flexDirection: 'row', gap: H(8), marginTop: H(4) },
  chip: { flex: 1, height: H(44), borderRadius: H(12), backgroundColor: Colors.grey10 },
})
