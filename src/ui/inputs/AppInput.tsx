import { StyleSheet, type DimensionValue, type StyleProp, type TextStyle } from 'react-native'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'

type AppInputProps = Omit<BaseTextInputProps, 'customStyle' | 'placeholderTextColor'> & {
  style?: StyleProp<TextStyle>
  width?: DimensionValue
  /** Changes the look alone. */
  disabled?: boolean
  noShadow?: boolean
}

export function AppInput({ style, width, disabled, noShadow, ...others }: AppInputProps) {
  return (
    <BaseTextInput
      {...others}
      placeholderTextColor="#616161"
      customStyle={[
        styles.field,
        others.multiline ? styles.tall : styles.singleLine,
        disabled ? styles.disabled : styles.raised,
        width !== undefined && { width },
        noShadow && styles.flat,
        style,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  field: {
    width: '90%',
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: '#fff',
    shadowColor: '#0f0f0f',
    color: '#000',
    fontFamily: 'Montserrat-Medium',
  },
  singleLine: { height: 55 },
  tall: { minHeight: 55 },
  disabled: { backgroundColor: '#F4F4F4', borderWidth: 1, borderColor: '#CFCFCF' },
  raised: elevationShadowStyle(3),
  flat: { ...elevationShadowStyle(0), borderRadius: 8, borderWidth: 1, borderColor: '#e5e5e5' },
})
