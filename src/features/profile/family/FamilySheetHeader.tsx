import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { BasePressable } from '@/ui/basics/BasePressable'
import { MenuDivider, MenuItem, PopUpMenu } from '@/ui/menus/PopUpMenu'
import { Dots } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { SheetTitle } from '@/ui/sheets/SheetTitle'

export type FamilyMenu = {
  /** Whether the menu is open. */
  visible: boolean
  showMenu: () => void
  hideMenu: () => void
  onMergeOptionClicked: () => void
  handleOpenBottomSheetDeleteProfile: () => void
}

export function FamilySheetHeader({ hasMenu, ...menu }: FamilyMenu & { hasMenu: boolean }) {
  function openDeletion() {
    menu.handleOpenBottomSheetDeleteProfile()
    sendProfileEvent(EventNames.deleteMemberOptionClicked)
    sendProfileEvent(EventNames.selectProfilesToDelete)
  }
  return (
    <View style={styles.header}>
      <SheetTitle>Family and Friends</SheetTitle>
      {hasMenu && (
        <View style={styles.menu}>
          <PopUpMenu
            isVisible={menu.visible}
            onClose={menu.hideMenu}
            accessibilityLabel="Family options"
            anchor={
              <BasePressable
                accessibilityLabel="Family options"
                hitSlop={10}
                onPress={menu.showMenu}
                customStyle={styles.dots}
              >
                <Dots size={H(24)} />
              </BasePressable>
            }
          >
            <MenuItem onPress={menu.onMergeOptionClicked}>Merge Profiles</MenuItem>
            <MenuDivider />
            <MenuItem onPress={openDeletion}>Delete Members</MenuItem>
          </PopUpMenu>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { justifyContent: 'center', minHeight: V(44), paddingHorizontal: H(56) },
  menu: { position: 'absolute', right: H(16) },
  dots: { padding: 4 },
})
