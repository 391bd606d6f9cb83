import { createElement, useContext, type ComponentProps, type Ref } from 'react'
import { StyleSheet, type StyleProp, type TextInput, type TextStyle } from 'react-native'
import { SheetTextInput, useTypedText } from '@/ui/basics/SheetTextInput'
import { useUserTextSize } from '@/ui/text/userTextSize'

export type BaseTextInputProps = Omit<ComponentProps<typeof TextInput>, 'style'> & {
  ref?: Ref<TextInput>
  customStyle?: StyleProp<TextStyle>
  /** Some callers set this for fields inside a sheet, but the field finds out by itself. */
  isBottomSheet?: boolean
}

export function BaseTextInput({ customStyle, isBottomSheet: _known, ...others }: BaseTextInputProps) {
  const style = useUserTextSize([styles.field, customStyle])
  return createElement(useContext(SheetTextInput), { ...others, ...useTypedText(others), style })
}

const styles = StyleSheet.create({
  field: {
    fontSize: 14,
    // The caret and the field's own border show the focus.
    outlineWidth: 0,
    // A browser's field would push its neighbours out of their box.
    minWidth: 0,
  },
})
