/*
 * Shows a section's whole content in a scrolling sheet that its owner opens through `ref`. The
 * sheet reports where its upper edge comes to rest, and this goes down as `hiddenHeight` to
 * lengthen the scrolled content. Closing takes the opposite way, from the button through `onClose`
 * to the same ref.
 */
import { useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { contentStyles } from '@/features/product-page/content/contentLayout'
import { renderWholeSection } from '@/features/product-page/content/contentRenderer'
import { PlusInCircle } from '@/features/product-page/content/pictures/PlusInCircle'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'
import { Sheet } from '@/ui/sheets/Sheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetScrollView } from '@/ui/sheets/sheetParts'

type SectionSheetProps = { ref: RefObject<SheetMethods | null>; title: string; content: ContentPrimitive[] }

const SNAP_POINTS = ['70%', '75%', '110%']

export function SectionSheet({ ref, title, content }: SectionSheetProps) {
  // Holds the sheet's distance from the top as last reported for an open position. A negative
  // position is ignored, so the padding doesn't change then.
  const [sheetTop, setSheetTop] = useState(0)
  return (
    <Sheet
      ref={ref}
      accessibilityLabel={title}
      isPresented
      isClosable
      hasPlainBackdrop
      dimmedFrom={0}
      snapPoints={SNAP_POINTS}
      handleComponent={null}
      onChange={(position, top) => position >= 0 && setSheetTop(top)}
    >
      {/* This much of a half-open sheet lies below the screen. A mouse wheel never opens the sheet fully. */}
      <WholeSection content={content} hiddenHeight={sheetTop} onClose={() => ref.current?.close()} />
    </Sheet>
  )
}

type WholeSectionProps = { content: ContentPrimitive[]; hiddenHeight: number; onClose: () => void }

/**
 * The sticky index 0 means the first child, so the header must stay first. Its white background
 * hides the text that scrolls beneath it. For a sheet whose top is at 240, the padding at the end
 * is V(100) + 240, which lets the last lines scroll up into view.
 */
function WholeSection({ content, hiddenHeight, onClose }: WholeSectionProps) {
  return (
    // The button stays in sight, as an iPhone has no other way to close the sheet.
    <SheetScrollView
      stickyHeaderIndices={[0]}
      style={styles.scroller}
      contentContainerStyle={{ paddingBottom: V(100) + hiddenHeight }}
    >
      <View style={styles.header}>
        <BasePressable aria-label="Close" hitSlop={10} onPress={onClose} customStyle={styles.close}>
          <PlusInCircle size={H(30)} />
        </BasePressable>
      </View>
      <View style={contentStyles.section}>{renderWholeSection(content)}</View>
    </SheetScrollView>
  )
}

/**
 * Turned by 45°, the plus becomes the cross of a close button.
 */
const styles = StyleSheet.create({
  scroller: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  header: { paddingTop: H(14), paddingBottom: H(8), paddingHorizontal: H(16), backgroundColor: Colors.white },
  close: { alignSelf: 'flex-end', transform: [{ rotate: '45deg' }] },
})
