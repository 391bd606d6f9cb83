/*
 * Shows a record's bookmark and its menu for editing and deleting. A press on the dots copies the
 * record's actions into state, and the menu works with that copy until it closes. Delete moves its
 * action on to a second state, which mounts the confirmation sheet; only a yes there runs it.
 * Nothing here changes a record: the bookmark and the actions are all callbacks of the caller.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DeleteEventBottomSheet } from '@/features/health-records/cards/DeleteEventBottomSheet'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { MenuDivider, MenuItem, PopUpMenu } from '@/ui/menus/PopUpMenu'
import { Bookmark, Dots, FilledBookmark } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/**
 * An action that is left out has no item in the menu, and the divider appears only between two
 * items.
 */
type MenuActions = { onEditPress?: () => void; onDeletePress?: () => void }

type MenuForRecordsCardProps = MenuActions & {
  /** What a screen reader calls the record. */
  name: string
  /**
   * The bookmark isn't kept here. The sign changes only when the caller passes a new value.
   */
  isBookmarked: boolean
  /** Called with the new state: true adds the bookmark, false removes it. */
  bookmarkPress: (isBookmarked: boolean) => void
}

/** An iPhone can't open a screen while the menu is closing. */
const EDIT_AFTER_MS = 500

export function MenuForRecordsCard(props: MenuForRecordsCardProps) {
  // `actions` is what remains of the props, `onEditPress` and `onDeletePress`, so it belongs to
  // the record that this row shows at the moment.
  const { name, isBookmarked, bookmarkPress, ...actions } = props
  // The actions of the record whose menu is open. In the meantime the list may reuse this row for another record.
  const [open, setOpen] = useState<MenuActions>()
  // The deletion waiting for a yes. It's kept apart from `open`, because the menu closes before
  // the sheet appears. Wrapping the function in an object also keeps React from taking it for a
  // state updater and calling it at once.
  const [asked, setAsked] = useState<{ onDelete: () => void }>()
  const { onEditPress, onDeletePress } = open ?? {}
  const close = () => setOpen(undefined)
  const deleteSheet = useRef<SheetMethods>(null)
  // The sheet is mounted only when `asked` is set, so its ref is still empty during the press. The
  // effect runs after that render, when the ref is filled. On the first render and after closing
  // there is no sheet and nothing happens.
  useEffect(() => deleteSheet.current?.present(), [asked])

  return (
    <View style={styles.row}>
      <BasePressable
        accessibilityRole="checkbox"
        accessibilityLabel={`Bookmark ${name}`}
        aria-checked={isBookmarked}
        hitSlop={{ top: 12, left: 24, bottom: 12 }}
        onPress={() => bookmarkPress(!isBookmarked)}
      >
        {isBookmarked ? <FilledBookmark size={20} color={Colors.orange100} /> : <Bookmark size={20} />}
      </BasePressable>
      <PopUpMenu
        accessibilityLabel={name}
        isVisible={open !== undefined}
        onClose={close}
        style={styles.menu}
        anchor={
          <BasePressable
            accessibilityLabel="More actions"
            subject={name}
            aria-expanded={open !== undefined}
            hitSlop={{ top: 12, left: 8, right: 16, bottom: 12 }}
            onPress={() => setOpen(actions)}
          >
            <Dots size={20} />
          </BasePressable>
        }
      >
        {onEditPress && (
          <MenuItem
            onPress={() => {
              close()
              // Closing clears `open`, but this handler still holds the function from its own
              // render, so the timer calls the right record's action.
              setTimeout(onEditPress, EDIT_AFTER_MS)
            }}
          >
            Edit
          </MenuItem>
        )}
        {onEditPress && onDeletePress && <MenuDivider />}
        {onDeletePress && (
          <MenuItem
            isDangerous
            onPress={() => {
              close()
              setAsked({ onDelete: onDeletePress })
            }}
          >
            Delete
          </MenuItem>
        )}
      </PopUpMenu>
      {asked && (
        <DeleteEventBottomSheet
          deleteSheetRef={deleteSheet}
          onDelete={() => {
            // Taken from `asked` and not from the props, so the record that was asked about is
            // deleted even if the row shows another by now.
            asked.onDelete()
            deleteSheet.current?.close()
          }}
          onClose={() => setAsked(undefined)}
        />
      )}
    </View>
  )
}

/**
 * The menu widens with large system fonts but never shrinks: a font scale of 1.5 gives 120, one of
 * 0.8 still 80. The scale is read once, when the module loads.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  menu: { width: 80 * Math.max(1, system.fontScale) },
})
