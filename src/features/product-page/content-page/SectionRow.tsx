import { useLayoutState } from '@shopify/flash-list'
import { LinearGradient } from 'expo-linear-gradient'
import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { contentStyles } from '@/features/product-page/content/contentLayout'
import { renderDynamicSection } from '@/features/product-page/content/contentRenderer'
import { END_ROOM, MIN_ROW_HEIGHT, type Row } from '@/features/product-page/content-page/listRows'
import { RevealingButton } from '@/features/product-page/content-page/show-more/RevealingButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'

/** The beginning of a section, which fades out under the button that shows all of it. */
export function SectionRow({ row, isLast }: { row: Row; isLast: boolean }) {
  return (
    <View style={[styles.row, isLast && styles.last]}>
      {/* The list hands this row to another section later: what was unfolded must not go with it. */}
      <Beginning key={row.id} row={row} />
      <LinearGradient colors={FADE} locations={[0, 0.5]} style={styles.fade}>
        <RevealingButton text="Show more" title={row.title} bottomSheetContent={row.content} />
      </LinearGradient>
    </View>
  )
}

/** Draws a few items at a time until the row is full, all before the next frame. What would be cut off is never drawn. */
function Beginning({ row }: { row: Row }) {
  const view = useRef<View>(null)
  const items = renderDynamicSection(row.content, row.title)
  const [count, setCount] = useLayoutState(ITEMS_AT_A_TIME)
  useLayoutEffect(() => {
    if (count >= items.length) return
    const height = view.current?.getBoundingClientRect?.().height ?? 0
    if (height - FADE_HEIGHT < MAX_HEIGHT) setCount(count + ITEMS_AT_A_TIME)
  }, [count, setCount, items])
  return (
    <View ref={view} collapsable={false} style={[contentStyles.section, styles.content]}>
      {items.slice(0, count)}
    </View>
  )
}

const ITEMS_AT_A_TIME = 3
const MAX_HEIGHT = V(400)
const FADE = [withOpacity(Colors.white, 0.1), Colors.white] as const
const FADE_HEIGHT = H(80)

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_ROW_HEIGHT,
    maxHeight: MAX_HEIGHT,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  last: { marginBottom: END_ROOM },
  // A short section ends above the fade.
  content: { paddingTop: V(20), paddingBottom: FADE_HEIGHT },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: FADE_HEIGHT,
    justifyContent: 'flex-end',
  },
})
