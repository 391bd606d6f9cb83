/*
 * Draws a header row and data rows as a table that scrolls sideways. Each Row sets its cell width
 * from its own number of cells, and MarkedText fills the cells. Whether the table sits inside
 * another block decides if it reaches beyond the margins around it.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { ContentColors } from '@/features/product-page/content/colors'
import type { RichText } from '@/features/product-page/content/contentDocument'
import { useIsNested } from '@/features/product-page/content/contentLayout'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

/**
 * One or two cells widen to about half a page each, while three or more keep H(120) and scroll. If
 * H(n) were n and the page 400 wide, two cells would be max(120, 200 - 40) = 160. Columns line up
 * only if the rows agree on this width, so a row of two under a header of three would not.
 */
const cellWidth = (cellCount: number) => Math.max(H(120), cellCount <= 2 ? PAGE_WIDTH / 2 - H(40) : 0)

const CELL_TEXT = { fontSize: H(12), lineHeight: H(18) }

const HEADER: TextLook = {
  style: { ...CELL_TEXT, textAlign: 'center' },
  color: Colors.white,
  boldFace: Fonts.manropeSemiBold,
  linkColor: ContentColors.linkOnDark,
}
const DATA: TextLook = { style: CELL_TEXT, boldFace: Fonts.manropeSemiBold, linkFace: Fonts.manropeSemiBold }

export function Table({ headers = [], rows = [] }: { headers?: RichText[]; rows?: RichText[][] }) {
  // The hook has to run before the early return, since React needs the same hooks on every render.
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
  // Without headers the table still renders a header Row, which vanishes here and leaves no gap.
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

/**
 * The negative margin of wide and the padding of margins belong together: the first stretches the
 * block outwards, the second insets the cells again while they can still scroll to the edge.
 */
const styles = StyleSheet.create({
  block: { backgroundColor: Colors.white },
  wide: { marginHorizontal: -H(40) },
  margins: { paddingLeft: H(36), paddingRight: H(20) },
  rows: { gap: H(4) },
  row: { flexDirection: 'row', gap: H(4) },
  cell: { justifyContent: 'center', padding: H(10), borderRadius: H(8), backgroundColor: Colors.grey05 },
  headerCell: { backgroundColor: Colors.astonGreen100 },
})
