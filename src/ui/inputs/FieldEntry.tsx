import { StyleSheet, View } from 'react-native'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { Text } from '@/ui/text/Text'

/**
 * The part of a field in which customers type. Android and browsers cut a long hint at the field's end, even in the
 * middle of a letter. So a text shows the hint until the field is used.
 */
export function FieldEntry({ isFocused, ...entry }: BaseTextInputProps & { isFocused: boolean }) {
  const { customStyle, placeholder, placeholderTextColor: color, ...others } = entry
  const { width, ...text } = StyleSheet.flatten(customStyle) ?? {}
  const drawsHint = Boolean(placeholder) && others.value === '' && !isFocused
  return (
    <View style={[styles.place, { width }]}>
      {drawsHint && (
        <Text aria-hidden numberOfLines={1} style={[text, styles.hint, { color }]}>
          {placeholder}
        </Text>
      )}
      <BaseTextInput
        {...others}
        placeholder={placeholder}
        placeholderTextColor={drawsHint ? 'transparent' : color}
        customStyle={[text, styles.field]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  place: { flexShrink: 1, alignSelf: 'stretch', justifyContent: 'center' },
  hint: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  field: { flex: 1 },
})
