import { StyleSheet, View } from 'react-native'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { Text } from '@/ui/text/Text'

/**
 * Where a field is typed into. Android and browsers cut a long hint where the field ends, also through a letter, so
 * until the field is used its hint is a text.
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
