/*
 * Draws the address search field with a back button on its left. On its right stands a magnifier
 * while the text is empty, and a clear button otherwise. The caller owns the text: it passes it in
 * and learns of edits through the input props that are handed on, such as onChangeText.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import type { BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft, Cross, Magnifier } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

/**
 * Props set after the spread below win, so a placeholder, onFocus or onBlur from the caller has no
 * effect.
 */
type AddressSearchHeaderComponentProps = Omit<BaseTextInputProps, 'customStyle'> & {
  locationSearchText: string
  /**
   * The caller must empty the text itself, as nothing is cleared here.
   */
  onClear: () => void
  /** Given during a search. "Back" then ends the search, and the screen stays. */
  endSearch?: () => void
  /**
   * Gets true on focus and false on blur.
   */
  setDisableFindDimensions?: (isDisabled: boolean) => void
}

export function AddressSearchHeaderComponent(props: AddressSearchHeaderComponentProps) {
  // Taking the component's own props out keeps them from reaching the input with the rest.
  const { locationSearchText, onClear, endSearch, setDisableFindDimensions, ...field } = props
  // The hook runs even when endSearch replaces goBack, so the field needs a navigation container
  // around it.
  const navigation = useNavigation()
  return (
    <InputWithIconAndLabel
      {...field}
      value={locationSearchText}
      size="extra-medium"
      placeholder="Search for area, locality, street name..."
      accessibilityLabel="Search for area, locality, street name"
      autoCorrect={false}
      enterKeyHint="search"
      hitSlop={{ top: 15, bottom: 15, left: 10, right: 10 }}
      onFocus={() => setDisableFindDimensions?.(true)}
      onBlur={() => setDisableFindDimensions?.(false)}
      customInputContainerStyle={styles.box}
      customInputStyle={styles.text}
      leftIconVisible
      leftIcon={
        <BasePressable
          accessibilityLabel="Back"
          hitSlop={15}
          onPress={endSearch ?? (() => navigation.goBack())}
        >
          <ChevronLeft />
        </BasePressable>
      }
      rightIconVisible
      rightIcon={
        locationSearchText === '' ? (
          <Magnifier size={H(25)} color={Colors.slate} />
        ) : (
          <BasePressable accessibilityLabel="Clear search" hitSlop={12} onPress={onClear}>
            <Cross size={H(25)} color={Colors.slate} />
          </BasePressable>
        )
      }
    />
  )
}

// The placeholder is long: on the narrowest phone it needs all the room between the two signs.
const styles = StyleSheet.create({
  box: { paddingLeft: 8, paddingRight: 10 },
  text: {
    width: '81%',
    paddingLeft: 4,
    paddingRight: 0,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12.5),
  },
})
