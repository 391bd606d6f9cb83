import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'
import type { TextProps } from '@/ui/text/Text'

type CommonDialogProps = {
  isVisible: boolean
  closeModal: () => void
  heading: string
  headingProps?: TextProps
  noAction?: () => void
  noActionText?: string
  yesAction?: () => void
  yesActionText?: string
  /** `actionText` takes the place of the right button's own text style. */
  customStyles?: { dialogView?: StyleProp<ViewStyle>; actionText?: StyleProp<TextStyle> }
}

/** A question with one or two answers in the middle of the screen. */
export function CommonDialog(props: CommonDialogProps) {
  const { isVisible, closeModal, heading, headingProps, noAction, yesAction, customStyles } = props
  const { noActionText = 'CANCEL', yesActionText = 'YES' } = props
  return (
    <DialogWindow
      accessibilityLabel={heading}
      isVisible={isVisible}
      onClose={closeModal}
      style={styles.window}
    >
      <View style={[styles.dialog, customStyles?.dialogView]}>
        <AppText accessibilityRole="header" style={styles.heading} {...headingProps}>
          {heading}
        </AppText>
        <View style={styles.actions}>
          {noAction && (
            <BasePressable testID="no-action-btn" onPress={noAction} customStyle={styles.action}>
              <AppText testID="no-action-text" style={styles.no}>
                {noActionText}
              </AppText>
            </BasePressable>
          )}
          {noAction && yesAction && <View style={styles.rule} />}
          {yesAction && (
            <BasePressable testID="yes-action-btn" onPress={yesAction} customStyle={styles.action}>
              <AppText testID="yes-action-text" style={customStyles?.actionText ?? styles.yes}>
                {yesActionText}
              </AppText>
            </BasePressable>
          )}
        </View>
      </View>
    </DialogWindow>
  )
}

const answer = { fontFamily: Fonts.montserratSemiBold, fontSize: 14, textAlign: 'center' } as const

const styles = StyleSheet.create({
  window: { paddingHorizontal: 20, paddingBottom: 30 },
  dialog: {
    width: '100%',
    maxWidth: 400,
    borderRadius: 16,
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  heading: {
    paddingHorizontal: 24,
    paddingVertical: 28,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Colors.grey10 },
  action: {
    flex: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 8,
  },
  rule: { width: 1, backgroundColor: Colors.grey10 },
  no: { ...answer, color: Colors.slate },
  yes: { ...answer, color: Colors.orange100 },
})
