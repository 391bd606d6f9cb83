/*
 * Draws the second step of the rating sheet: a back button, a headline if there is one, and a
 * feedback form. The typed text lives in the form until a press hands it to the parent. The
 * sending state comes back through the store, and disables the button until sending is over.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppRatingData } from '@/core/config/documents/pages/pageConfig'
import { useAppSelector } from '@/core/store/state'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type RatingsStepTwoProps = {
  texts: AppRatingData['step2']
  onBack: () => void
  /**
   * Gets the text just as it was typed, and never an empty one, since the button is disabled then.
   */
  onSend: (text: string) => void
}

/**
 * A missing or empty headline is left out completely; an empty Text would still take up a line and
 * one more of the column's gaps.
 */
export const RatingsStepTwo = ({ texts, onBack, onSend }: RatingsStepTwoProps) => (
  <View style={styles.step}>
    <BasePressable accessibilityLabel="Back" hitSlop={12} onPress={onBack} customStyle={styles.back}>
      <ChevronLeft size={H(22)} />
    </BasePressable>
    {Boolean(texts?.headline) && (
      <Text role="heading" style={styles.headline}>
        {texts?.headline}
      </Text>
    )}
    <CustomRatingBar texts={texts} onSend={onSend} />
  </View>
)

/** The feedback form. Leaving the step discards what was typed. */
function CustomRatingBar({ texts, onSend }: Omit<RatingsStepTwoProps, 'onBack'>) {
  const [text, setText] = useState('')
  // Read from the store because onSend returns nothing to wait for. While it is true the button is
  // disabled but keeps its usual colour, as the grey look depends on isEmpty alone.
  const isSending = useAppSelector(state => state.appRating.submitFeedbackLoading)
  const isEmpty = text === ''
  return (
    <View style={styles.form}>
      <BaseTextInput
        accessibilityLabel="Your feedback"
        multiline
        numberOfLines={4}
        value={text}
        onChangeText={setText}
        placeholder={texts?.textAreaPlaceholder}
        placeholderTextColor={Colors.stone}
        customStyle={styles.textArea}
      />
      <AppButton
        type="primary"
        size="large"
        label={texts?.submitButtonText}
        disabled={isEmpty || isSending}
        isLoading={isSending}
        onPress={() => onSend(text)}
        buttonStyle={isEmpty && styles.grey}
        shadowStyle={isEmpty && styles.flat}
      />
    </View>
  )
}

/**
 * The text area grows with the font scale but doesn't get lower than H(72): a scale of 1.5 makes
 * it half as high again, 0.85 changes nothing. The form fills the rest of the sheet, and
 * space-between holds the button at its lower end. `flat` is an empty shadow list, meant to
 * replace the button's shadow while it is grey.
 */
const styles = StyleSheet.create({
  step: { flex: 1, gap: H(16), paddingHorizontal: H(16), paddingBottom: H(20) },
  form: { flex: 1, justifyContent: 'space-between' },
  back: {
    width: H(36),
    height: H(36),
    borderRadius: H(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grey05,
  },
  headline: { fontFamily: Fonts.manropeExtraBold, fontSize: H(16), lineHeight: H(22) },
  textArea: {
    height: H(72) * Math.max(1, system.fontScale),
    paddingHorizontal: H(12),
    paddingTop: H(10),
    paddingBottom: H(10),
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: H(12),
    color: Colors.grey100,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    textAlignVertical: 'top',
  },
  grey: { backgroundColor: Colors.grey40 },
  flat: { boxShadow: [] },
})
