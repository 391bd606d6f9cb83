import { ScrollView, StyleSheet, View } from 'react-native'
import { ContentColors } from '@/features/product-page/content/colors'
import type { RichText } from '@/features/product-page/content/contentDocument'
import { useIsNested } from '@/features/product-page/content/contentLayout'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ms } from '@/ui/scale'

const cellWidth = (cellCount: number) => Math.max(ms(120), cellCount <= 2 ? PAGE_WIDTH / 2 - ms(40) : 0)

const CELL_TEXT = { fontSize: ms(12), lineHeight: ms(18) }

const HEADER: TextLook = {
  style: { ...CELL_TEXT, textAlign: 'center' },
  color: Colors.white,
  boldFace: Fonts.manropeSemiBold,
  linkColor: ContentColors.linkOnDark,
}
const DATA: TextLook = { style: CELL_TEXT, boldFace: Fonts.manropeSemiBold, linkFace: Fonts.manropeSemiBold }

export function Table({ headers = [], rows = [] }: { headers?: RichText[]; rows?: RichText[][] }) {
  const isNested = useIsNested()
  if (headers.length + rows.length === 0) return null
  return (
    <View style={[styles.block, !isNested && styles.wide]}>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        tabIndex={0}
        contentContainerStyle={!isNested && styles.margins}
      >
        <View role="table" style={styles.rows}>
          <Row cells={headers} isHeader />
          {rows.map((cells, index) => (
            <Row key={index} cells={cells} />
          ))}
        </View>
      </ScrollView>
    </View>
  )
}

function Row({ cells, isHeader }: { cells: RichText[]; isHeader?: boolean }) {
  if (cells.length === 0) return null
  const cellStyle = [styles.cell, isHeader && styles.headerCell, { width: cellWidth(cells.length) }]
  return (
    <View role="row" style={styles.row}>
      {cells.map((cell, index) => (
        <View key={index} role={isHeader ? 'columnheader' : 'cell'} style={cellStyle}>
          <MarkedText richText={cell} look={isHeader ? HEADER : DATA} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: Colors.white },
  wide: { marginHorizontal: -ms(40) },
  margins: { paddingLeft: ms(36), paddingRight: ms(20) },
  rows: { gap: ms(4) },
  row: { flexDirection: 'row', gap: ms(4) },
  cell: { justifyContent: 'center', padding: ms(10), borderRadius: ms(8), backgroundColor: Colors.grey05 },
  headerCell: { backgroundColor: Colors.astonGreen100 },
})
