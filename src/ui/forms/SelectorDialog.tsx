/*
 * Draws the frame around a selector's values: a header with a title and a closing button, and
 * below it the children that the caller passes. It keeps no state of its own. Whether it shows
 * comes in through isVisible, and both the window and the button in the header report back through
 * the same onClose, so the caller must turn isVisible off for the dialog to go away. The text
 * styles exported at the end are for the rows, which the callers draw themselves.
 */
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type SelectorDialogProps = {
  isVisible: boolean
  onClose: () => void
  /**
   * Also names the window for a screen reader. Without it the window is called "Choose a value"
   * and the header keeps only its button.
   */
  titleText?: string
  ctaText: string
  testIDs: { title: string; close: string; closeText?: string }
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The dialog in which a selector shows its values. */
export function SelectorDialog(props: SelectorDialogProps) {
  const { isVisible, onClose, titleText, ctaText, testIDs, style, children } = props
  // The hook renders the dialog again when the window changes, so the limit of half its height
  // holds after a rotation: 800 points allow a dialog of 400. The caller's style comes later in
  // the list and can override that limit.
  const { height } = useWindowDimensions()
  return (
    <DialogWindow
      accessibilityLabel={titleText ?? 'Choose a value'}
      isVisible={isVisible}
      onClose={onClose}
      style={styles.window}
    >
      <View style={[styles.dialog, { maxHeight: height / 2 }, style]}>
        <View style={styles.header}>
          <Text
            testID={testIDs.title}
            accessibilityRole="header"
            maxFontSizeMultiplier={1.4}
            style={styles.title}
          >
            {titleText}
          </Text>
          <BasePressable testID={testIDs.close} onPress={onClose} customStyle={styles.close}>
            <Text testID={testIDs.closeText} maxFontSizeMultiplier={1.4} style={styles.closeText}>
              {ctaText}
            </Text>
          </BasePressable>
        </View>
        {children}
      </View>
    </DialogWindow>
  )
}

const styles = StyleSheet.create({
  window: { paddingHorizontal: 20 },
  dialog: { width: '100%', borderRadius: 10, backgroundColor: Colors.white, overflow: 'hidden' },
  header: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 20,
    backgroundColor: Colors.snow,
  },
  title: { flexShrink: 1, fontFamily: Fonts.montserratSemiBold, fontSize: 16 },
  close: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  closeText: { fontFamily: Fonts.montserratBold, fontSize: 14, color: Colors.orange100 },
})

/** The look of a value, and of the chosen one. */
export const valueText = StyleSheet.create({
  value: { fontSize: 16, lineHeight: 24, color: Colors.slate, textAlign: 'center' },
  chosen: { fontSize: 24, lineHeight: 32, color: Colors.orange100 },
})
