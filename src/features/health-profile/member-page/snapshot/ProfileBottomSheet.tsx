/*
 * Shows a sheet with one row for each section, made of its icon, its title and the number of its
 * parameters. A press closes the sheet and, after a short wait, passes the row's index to
 * `scrollToSection`. The open state belongs to the parent, which learns of the closing through
 * `setProfileBottomSheetVisible`.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { toTitleCase } from '@/core/text'
import { ProfileIcon } from '@/features/health-profile/icons/ProfileIcon'
import { parameters } from '@/features/health-profile/member-page/snapshot/SectionHeader'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { Text } from '@/ui/text/Text'

type ProfileBottomSheetProps = {
  profileSheetRef: RefObject<SheetMethods | null>
  /**
   * The order matters: a row reports its position in this array, so `scrollToSection` has to count
   * the same sections in the same order. Titles may repeat, because a row's key joins the title
   * with the index.
   */
  sectionData: SnapshotSection[]
  scrollToSection: (sectionIndex: number) => void
  setProfileBottomSheetVisible: (isVisible: boolean) => void
}

/**
 * How long `choose` waits between asking the sheet to close and scrolling the list, in
 * milliseconds.
 */
const CLOSING_MS = 300

/** Lists all sections of the snapshot. A press scrolls to the section. */
export function ProfileBottomSheet(props: ProfileBottomSheetProps) {
  const { profileSheetRef, sectionData, scrollToSection, setProfileBottomSheetVisible } = props
  // Limits the height of the content: in a window 800 high it may grow to 800 - 200 = 600. The
  // hook renders the sheet again when the window changes, so the limit follows a rotation.
  const { height } = useWindowDimensions()

  // Pressing the third row closes the sheet and calls `scrollToSection(2)` 300 ms later, so that
  // the list moves when the sheet is out of the way.
  function choose(sectionIndex: number) {
    profileSheetRef.current?.close()
    setTimeout(() => scrollToSection(sectionIndex), CLOSING_MS)
  }

  return (
    <AppBottomSheet
      ref={profileSheetRef}
      scrollVIew
      title="All Profiles"
      maxDynamicContentSize={height - 200}
      onClose={() => setProfileBottomSheetVisible(false)}
    >
      <SheetFlatList
        data={sectionData}
        keyExtractor={({ title }, index) => `${title}/${index}`}
        initialNumToRender={100}
        ListHeaderComponent={<SheetTitle>All Profiles</SheetTitle>}
        renderItem={({ item, index }) => <ProfileRow section={item} onPress={() => choose(index)} />}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </AppBottomSheet>
  )
}

/**
 * The count comes from the same helper as in the section headers, so both places word it alike.
 */
const ProfileRow = ({ section, onPress }: { section: SnapshotSection; onPress: () => void }) => (
  <BasePressable onPress={onPress} customStyle={styles.row}>
    <View style={styles.tile}>
      <ProfileIcon name={section.title} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.title}>{toTitleCase(section.title)}</Text>
      <Text style={styles.count}>{`Includes ${parameters(section.data.length)}`}</Text>
    </View>
  </BasePressable>
)

/**
 * With no growing and with shrinking allowed, a short list is as high as its rows, while a long
 * one gives way to the sheet's limit and scrolls.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 12 },
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.grey05,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 20, color: Colors.grey100 },
  count: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
})
