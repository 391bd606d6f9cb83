/*
 * Draws one text button from a label and a press handler. The chosen look styles the words through
 * `LOOKS`, while the pressable around them collects its own styles: the common one, the white
 * ground if the look is "solid", and the faded one if it is disabled.
 */
import { StyleSheet } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'

type WordButtonProps = {
  label: string
  onPress: () => void
  /** "main" is for the button that leads on. "solid" has a white ground of its own. */
  look?: keyof typeof LOOKS
  disabled?: boolean
}

/** A button of the dark screens around a photo. */
export function WordButton({ label, onPress, look = 'plain', disabled }: WordButtonProps) {
  return (
    <BasePressable
      onPress={onPress}
      disabled={disabled}
      customStyle={[styles.button, look === 'solid' && styles.solid, disabled && styles.disabled]}
    >
      <AppText maxFontSizeMultiplier={1.3} style={LOOKS[look]}>
        {label}
      </AppText>
    </BasePressable>
  )
}

/**
 * The keys are also the permitted values of `look`, so a new entry can be used at once. A ground
 * of its own needs a further case in the component.
 */
const LOOKS = StyleSheet.create({
  plain: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, color: Colors.white },
  main: { fontFamily: Fonts.montserratBold, fontSize: 16, color: Colors.orange100 },
  solid: { fontFamily: Fonts.montserratBold, fontSize: 14, color: Colors.grey100 },
})

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  solid: { paddingHorizontal: 20, borderRadius: 22, backgroundColor: Colors.white },
  disabled: { opacity: 0.4 },
})
