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
import { H } from '@/ui/scale'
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
              <Arrow size={H(16)} color={isOpen ? Colors.grey140 : Colors.grey80} />
            </BasePressable>
          </View>
        )
      })}
    </View>
  )
}

const INDENT = H(20)
const toggleText = { fontFamily: Fonts.manropeSemiBold, fontSize: H(12), lineHeight: H(18) }

const styles = StyleSheet.create({
  column: { gap: H(8), overflow: 'hidden' },
  wide: { marginHorizontal: INDENT - CONTENT_MARGIN },
  entry: { paddingHorizontal: CONTENT_MARGIN - INDENT, borderRadius: H(12), backgroundColor: Colors.white },
  shadow: { boxShadow: `0px 5px 6px -3px ${withOpacity(Colors.black, 0.1)}` },
  headingRow: { paddingTop: H(8), paddingBottom: H(4) },
  heading: {
    color: Colors.grey140,
    fontFamily: Fonts.manropeBold,
    fontSize: H(15),
    lineHeight: H(22),
    textAlign: 'left',
  },
  contents: { paddingTop: H(2), paddingBottom: H(8) },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: H(4), paddingBottom: H(14) },
  more: { ...toggleText, color: Colors.grey80 },
  less: { ...toggleText, color: Colors.grey140 },
})
