/*
 * Lays out content items as rows of a marker and an entry. The entry itself is drawn by the
 * renderContent callback that the caller hands down, inside Nested, so an item may be a whole list
 * again.
 */
import { StyleSheet, View } from 'react-native'
import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { Nested, type Nesting } from '@/features/product-page/content/Nested'
import { BODY_TEXT } from '@/features/product-page/content/primitives/Paragraph'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ListProps = Nesting & { items?: ContentPrimitive[]; isOrdered?: boolean }

export function List({ items = [], isOrdered = false, renderContent }: ListProps) {
  if (items.length === 0) return null
  // An item that is itself a list gets no marker, as its own rows bring theirs. Numbers follow the
  // position: text, list, text gives "1.", "" and "3.".
  const markerOf = (item: ContentPrimitive, index: number) =>
    item.key === 'list' ? '' : isOrdered ? `${index + 1}.` : '•'
  return (
    <View role="list" style={styles.list}>
      {items.map((item, index) => (
        <View key={index} role="listitem" style={styles.row}>
          <Text style={styles.marker}>{markerOf(item, index)}</Text>
          <Nested style={styles.entry}>{renderContent([item], String(index))}</Nested>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: H(6) },
  row: { flexDirection: 'row', alignItems: 'flex-start', marginHorizontal: H(20), gap: H(4) },
  marker: { ...BODY_TEXT, fontFamily: Fonts.manropeBold, fontVariant: ['tabular-nums'] },
  entry: { flex: 1 },
})
