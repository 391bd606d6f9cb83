import { StyleSheet, View } from 'react-native'
import type { InfoEntry } from '@/features/product-page/content/contentDocument'
import { CONTENT_MARGIN, useIsNested } from '@/features/product-page/content/contentLayout'
import { Nested, type Nesting } from '@/features/product-page/content/Nested'
import { useOpenEntry } from '@/features/product-page/content/primitives/useOpenEntry'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { ms } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export function ExpandableInfoSet({ items = [], renderContent }: Nesting & { items?: InfoEntry[] }) {
  const [openIndex, toggleExpand] = useOpenEntry()
  const isNested = useIsNested()
  if (items.length === 0) return null
  return (
    <View style={[styles.column, !isNested && styles.wide]}>
      {items.map(({ heading, contents }, index) => {
        const isOpen = index === openIndex
        const Arrow = isOpen ? ChevronUp : ChevronDown
        const label = isOpen ? 'Show less' : 'Know more'
        return (
          <View key={index} style={[styles.entry, index < items.length - 1 && styles.shadow]}>
            <BasePressable
              accessibilityLabel={heading || label}
              aria-expanded={isOpen}
              onPress={() => toggleExpand(index)}
              customStyle={styles.headingRow}
            >
              <Text style={styles.heading}>{heading}</Text>
            </BasePressable>
            <Unfolding isOpen={isOpen}>
              {contents && <Nested style={styles.contents}>{renderContent(contents, String(index))}</Nested>}
            </Unfolding>
            <BasePressable
              accessibilityLabel={heading ? `${label}: ${heading}` : label}
              onPress={() => toggleExpand(index)}
              customStyle={styles.toggle}
            >
              <Text style={isOpen ? styles.less : styles.more}>{label}</Text>
              <Arrow size={ms(16)} color={isOpen ? Colors.grey140 : Colors.grey80} />
            </BasePressable>
          </View>
        )
      })}
    </View>
  )
}

const INDENT = ms(20)
const toggleText = { fontFamily: Fonts.manropeSemiBold, fontSize: ms(12), lineHeight: ms(18) }

const styles = StyleSheet.create({
  column: { gap: ms(8), overflow: 'hidden' },
  wide: { marginHorizontal: INDENT - CONTENT_MARGIN },
  entry: { paddingHorizontal: CONTENT_MARGIN - INDENT, borderRadius: ms(12), backgroundColor: Colors.white },
  shadow: { boxShadow: `0px 5px 6px -3px ${withOpacity(Colors.black, 0.1)}` },
  headingRow: { paddingTop: ms(8), paddingBottom: ms(4) },
  heading: {
    color: Colors.grey140,
    fontFamily: Fonts.manropeBold,
    fontSize: ms(15),
    lineHeight: ms(22),
    textAlign: 'left',
  },
  contents: { paddingTop: ms(2), paddingBottom: ms(8) },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: ms(4), paddingBottom: ms(14) },
  more: { ...toggleText, color: Colors.grey80 },
  less: { ...toggleText, color: Colors.grey140 },
})
