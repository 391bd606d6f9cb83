/*
 * Shows dialogs, a blurred backdrop, a pop-up menu and the sticky bottom panels. A single state
 * value names the overlay that is open, and every way out of an overlay runs through the same
 * close function. The panels are not overlays and stay on the page, one with content and one
 * loading.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { CommonDialog } from '@/ui/dialogs/CommonDialog'
import { ModalBackdrop } from '@/ui/dialogs/ModalBackdrop'
import { Openers } from '@/ui/gallery/shells/Openers'
import { Fonts } from '@/ui/kit/fonts'
import { MenuDivider, MenuItem, PopUpMenu } from '@/ui/menus/PopUpMenu'
import { Text } from '@/ui/text/Text'

export function Dialogs() {
  // Since one value covers four overlays, opening one replaces another, and undefined means that
  // none is open.
  const [shown, setShown] = useState<'question' | 'notice' | 'blur' | 'menu'>()
  // Answers and menu items call this too, so DELETE and Edit just dismiss their overlay and change
  // no data. The backdrop differs from the others: it is mounted only while its name is set, where
  // the dialogs and the menu stay mounted and are told whether to be visible.
  const close = () => setShown(undefined)
  return (
    <View>
      <Openers
        open={{
          'Dialog with two answers': () => setShown('question'),
          'Dialog with one answer': () => setShown('notice'),
          'Blurred backdrop': () => setShown('blur'),
        }}
      />
      <View style={styles.panels}>
        <BottomStickySection>
          <Text style={styles.content}>2 tests, ₹ 899</Text>
        </BottomStickySection>
        <BottomStickySection isLoading />
      </View>
      <CommonDialog
        isVisible={shown === 'question'}
        closeModal={close}
        heading="Are you sure you want to delete this address?"
        noAction={close}
        yesAction={close}
        yesActionText="DELETE"
      />
      <CommonDialog
        isVisible={shown === 'notice'}
        closeModal={close}
        heading="This record is shared with your doctor."
        yesAction={close}
      />
      <PopUpMenu
        isVisible={shown === 'menu'}
        onClose={close}
        accessibilityLabel="More"
        side="left"
        anchor={<Openers open={{ Menu: () => setShown('menu') }} />}
      >
        <MenuItem onPress={close}>Edit</MenuItem>
        <MenuDivider />
        <MenuItem isDangerous onPress={close}>
          Delete
        </MenuItem>
      </PopUpMenu>
      {shown === 'blur' && <ModalBackdrop onClose={close} />}
    </View>
  )
}

const styles = StyleSheet.create({
  panels: { gap: 24, marginTop: 24 },
  content: { padding: 24, fontFamily: Fonts.manropeBold, fontSize: 16 },
})
