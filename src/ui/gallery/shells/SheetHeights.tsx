/*
 * Compares how sheets take their height: from plain content, from a list that grows, from one
 * fixed point and from two points. All sheets belong to one card, which is itself a row of a list,
 * and each is opened through its own ref. The sheets marked as modal and the modal shell are
 * opened with present, the others with expand or snapToIndex.
 */
import { useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Openers } from '@/ui/gallery/shells/Openers'
import { sheetExample as styles } from '@/ui/gallery/shells/sheetExample'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Text } from '@/ui/text/Text'

/**
 * Numbers its items from 1, so the default gives Invoice 1 to Invoice 30. The heading stands
 * beside the list and is not one of its items.
 */
const Invoices = ({ count = 30 }) => (
  <>
    <Text style={[styles.row, styles.heading]}>Invoices</Text>
    <SheetFlatList
      data={Array.from({ length: count }, (_, index) => `Invoice ${index + 1}`)}
      renderItem={({ item }: { item: string }) => (
        <BasePressable>
          <Text style={styles.row}>{item}</Text>
        </BasePressable>
      )}
    />
  </>
)

/**
 * Gives the buttons vertical padding, which Openers itself doesn't have.
 */
const Footer = ({ open }: { open: Record<string, () => void> }) => (
  <View style={styles.footer}>
    <Openers open={open} />
  </View>
)

/**
 * One element serves two sheets. That works because an element is only a description, and React
 * mounts it separately in each place.
 */
const question = (
  <View style={styles.content}>
    <Text style={styles.heading}>Are you sure?</Text>
    <Text>A record that is deleted can’t be brought back.</Text>
  </View>
)

/** The sheets are written inside a list's row, as in a card. */
export const SheetHeights = () => (
  <FlatList scrollEnabled={false} data={['card']} renderItem={() => <Card />} />
)

/**
 * Being a component and not inline JSX in renderItem, it can hold the refs and the count as its
 * own hooks.
 */
function Card() {
  // Opened in place, while the next sheet has the same content but is presented, so the two can be
  // compared directly.
  const plain = useRef<SheetMethods>(null)
  const plainPresented = useRef<SheetMethods>(null)
  const growing = useRef<SheetMethods>(null)
  const fixed = useRef<SheetMethods>(null)
  // Opens at index 0, the first snap point, which is 50%; the second point is the full height.
  const twoHeights = useRef<SheetMethods>(null)
  // The footer's Few and Many set this to 2 or 30 while the sheet is open, so its content changes
  // length under it. The sheet is given 500 as its largest dynamic content size.
  const [count, setCount] = useState(2)
  return (
    <View>
      <Openers
        open={{
          'Plain content': () => plain.current?.expand(),
          'Plain content, presented': () => plainPresented.current?.present(),
          'Growing list': () => growing.current?.present(),
          'Fixed height': () => fixed.current?.present(),
          'Two heights': () => twoHeights.current?.snapToIndex(0),
        }}
      />
      <AppBottomSheet ref={plain} scrollVIew title="Plain content">
        {question}
      </AppBottomSheet>
      <AppBottomSheet ref={plainPresented} modal scrollVIew title="Plain content, presented">
        {question}
      </AppBottomSheet>
      <AppBottomSheet
        ref={growing}
        modal
        scrollVIew
        title="Growing list"
        maxDynamicContentSize={500}
        footer={<Footer open={{ Few: () => setCount(2), Many: () => setCount(30) }} />}
      >
        <Invoices count={count} />
      </AppBottomSheet>
      <BottomSheetModalShell
        ref={fixed}
        accessibilityLabel="Fixed height"
        snapPoints={['80%']}
        footerComponent={<Footer open={{ Done: () => fixed.current?.close() }} />}
      >
        <Invoices />
      </BottomSheetModalShell>
      <AppBottomSheet ref={twoHeights} scrollVIew title="Two heights" snapPoints={['50%', '100%']}>
        <Invoices />
      </AppBottomSheet>
    </View>
  )
}
