/*
 * Lists every test of a group in a modal sheet under the group's name and a count. The owner
 * mounts the component to open it, and an effect then presents the sheet through its ref.
 * `setShow` goes straight to the shell, so the owner's state and the sheet are tied together
 * there. The title and the count stand outside the scroll view and stay in place while the names
 * scroll.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { pluralize } from '@/core/text'
import { CatalogueColors } from '@/features/catalogue/colors'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type ViewAllTestsBottomSheetProps = { setShow: (show: boolean) => void; tests: string[]; testName: string }

/**
 * A share of the window's height: in a window 800 high the sheet's content may take up to 600. The
 * height comes from a hook, so the limit follows a rotation.
 */
const MOST_OF_WINDOW = 0.75

/** Opens when it is mounted; its owner removes it when it has closed. */
export function ViewAllTestsBottomSheet({ setShow, tests, testName }: ViewAllTestsBottomSheetProps) {
  const sheet = useRef<SheetMethods>(null)
  const { height } = useWindowDimensions()
  // Refs are set before effects run, so the sheet can be reached here. The empty list of
  // dependencies presents it once for each mounting; to open it again, the owner has to mount it
  // again.
  useEffect(() => sheet.current?.present(), [])

  // Rows are keyed by index, so a name that occurs twice in a group does no harm. The rows hold no
  // state, which makes that key sufficient.
  return (
    <BottomSheetModalShell
      ref={sheet}
      accessibilityLabel={`Tests in ${testName}`}
      isModal
      setShow={setShow}
      maxDynamicContentSize={height * MOST_OF_WINDOW}
      customStyles={styles.sheet}
    >
      <Heading style={styles.title}>{testName}</Heading>
      <View style={styles.divider} />
      <Text style={styles.count}>{`${tests.length} ${pluralize('Test', tests.length)} included`}</Text>
      <SheetScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <View role="list" style={styles.panel}>
          {tests.map((name, index) => (
            <View key={index} role="listitem" style={styles.row}>
              <View style={styles.dot} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      </SheetScrollView>
    </BottomSheetModalShell>
  )
}

/**
 * The dot's top margin grows with `H` like the line height of the names, so it stays beside the
 * first line. `flex: 1` lets a long name wrap next to the dot.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: CatalogueColors.membersSheet },
  title: { marginHorizontal: H(16), fontSize: H(17), lineHeight: H(24) },
  divider: { height: 1, marginHorizontal: H(16), marginVertical: 12, backgroundColor: Colors.chalk },
  count: { marginHorizontal: H(16), marginBottom: 12, fontFamily: Fonts.montserratSemiBold, fontSize: H(13) },
  content: { paddingHorizontal: H(16), paddingBottom: 16 },
  panel: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: Colors.white },
  row: { flexDirection: 'row', gap: 12 },
  dot: { width: 5, height: 5, marginTop: H(8), borderRadius: 2.5, backgroundColor: Colors.green100 },
  name: { flex: 1, fontSize: H(13), lineHeight: H(20) },
})
