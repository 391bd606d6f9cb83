import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { contentStyles } from '@/features/product-page/content/contentLayout'
import { renderDynamicSection } from '@/features/product-page/content/contentRenderer'
import { countThatFills } from '@/features/product-page/content/leastHeight'
import { END_ROOM, MIN_ROW_HEIGHT, type Row } from '@/features/product-page/content-page/listRows'
import { RevealingButton } from '@/features/product-page/content-page/show-more/RevealingButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'

/** The beginning of a section. It fades out under a button that shows the whole section. */
export function SectionRow({ row, isLast }: { row: Row; isLast: boolean }) {
  return (
    <View style={[styles.row, isLast && styles.last]}>
      {/* The list reuses this row for other sections: the key keeps opened entries out of them. */}
      <View key={row.id} style={[contentStyles.section, styles.content]}>
        {renderDynamicSection(row.content, row.title).slice(0, countThatFills(row.content, SEEN_HEIGHT))}
      </View>
      <LinearGradient colors={FADE} locations={[0, 0.5]} style={styles.fade}>
        <RevealingButton text="Show more" title={row.title} bottomSheetContent={row.content} />
      </LinearGradient>
    </View>
  )
}

const MAX_HEIGHT = V(400)
const BETWEEN_SECTIONS = V(8)
/** Rows overlap a little. Otherwise old pixels could stay in a gap between them. */
const OVERLAP = 1
const FADE = [withOpacity(Colors.white, 0.1), Colors.white] as const
const FADE_HEIGHT = H(80)
/** Below this height the fade covers everything, so no items are drawn there. */
const SEEN_HEIGHT = MAX_HEIGHT - FADE_HEIGHT / 2

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_ROW_HEIGHT,
    maxHeight: MAX_HEIGHT + BETWEEN_SECTIONS,
    overflow: 'hidden',
    marginBottom: -OVERLAP,
    borderBottomWidth: BETWEEN_SECTIONS,
    borderBottomColor: Colors.grey05,
    backgroundColor: Colors.white,
  },
  last: { marginBottom: END_ROOM - OVERLAP },
  // A short section ends above the visible part of the fade.
  content: { paddingTop: V(20), paddingBottom: FADE_HEIGHT - H(8) },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: FADE_HEIGHT,
    justifyContent: 'flex-end',
  },
})
