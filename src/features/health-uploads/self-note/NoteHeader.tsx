/*
 * Draws the top row of a note: the back button, the date, the bookmark and a menu with two more
 * actions. The only state kept here is whether the menu is open. Date, bookmark and busy flag
 * belong to the screen, which gets each press through a handler and passes the new values down
 * again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/dates/recordDates'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { MenuDivider, MenuItem, PopUpMenu } from '@/ui/menus/PopUpMenu'
import { Bin, Bookmark, ChevronLeft, Dots, FilledBookmark, Pencil } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type NoteHeaderProps = {
  date: Date
  isBookmarked: boolean
  /** If true, only the back button works. */
  isBusy: boolean
  /**
   * Works during a save or a deletion too. The request isn't stopped by this, so its answer may
   * come after the screen has gone.
   */
  onBack: () => void
  /**
   * Only reports the press. The screen flips the value, and the filled icon appears when
   * isBookmarked comes back as true.
   */
  onBookmark: () => void
  onEditDate: () => void
  onDelete: () => void
}

export function NoteHeader({ date, isBookmarked, isBusy, onBack, ...actions }: NoteHeaderProps) {
  const [isMenuOpen, setMenuOpen] = useState(false)
  const close = () => setMenuOpen(false)
  // Makes the press handler for a menu item, and runs nothing while rendering. The menu is closed
  // before the action starts, because the action may open something else or leave the screen. Edit
  // Date, for example, opens the date dialog, which would otherwise share the screen with the open
  // menu.
  const closeAnd = (action: () => void) => () => {
    close()
    action()
  }
  return (
    <View style={styles.header}>
      <BasePressable accessibilityLabel="Back" hitSlop={20} onPress={onBack}>
        <ChevronLeft />
      </BasePressable>
      <Text style={styles.date}>{formatDate(date)}</Text>
      <BasePressable
        accessibilityRole="checkbox"
        accessibilityLabel="Bookmark"
        aria-checked={isBookmarked}
        disabled={isBusy}
        hitSlop={10}
        onPress={actions.onBookmark}
      >
        {isBookmarked ? <FilledBookmark color={Colors.orange100} /> : <Bookmark />}
      </BasePressable>
      <PopUpMenu
        accessibilityLabel="Note"
        isVisible={isMenuOpen}
        onClose={close}
        style={styles.menu}
        anchor={
          <BasePressable
            accessibilityLabel="More actions"
            aria-expanded={isMenuOpen}
            disabled={isBusy}
            hitSlop={10}
            onPress={() => setMenuOpen(true)}
          >
            <Dots />
          </BasePressable>
        }
      >
        <MenuItem accessibilityLabel="Edit Date" onPress={closeAnd(actions.onEditDate)}>
          <View style={styles.item}>
            <Pencil size={20} />
            <Text style={styles.label}>Edit Date</Text>
          </View>
        </MenuItem>
        <MenuDivider />
        <MenuItem accessibilityLabel="Delete" onPress={closeAnd(actions.onDelete)}>
          <View style={styles.item}>
            <Bin size={20} color={Colors.red100} />
            <Text style={[styles.label, styles.danger]}>Delete</Text>
          </View>
        </MenuItem>
      </PopUpMenu>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 20,
  },
  // The padding makes up for the second button on the right, so that the date stands in the middle.
  date: {
    flex: 1,
    paddingLeft: 40,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: Colors.slate,
  },
  menu: { minWidth: 160 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  danger: { color: Colors.red100 },
})
