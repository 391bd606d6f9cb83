import type { ReactNode } from 'react'
import { StyleSheet, View, type KeyboardTypeOptions } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type InputBoxProps = {
  label: string
  value: string
  onChangeText: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  placeholder: string
  keyboardType?: KeyboardTypeOptions
  required?: boolean
  /** Whether the field shows a unit. */
  rightText?: boolean
  rightTextValue?: string
  maxLength?: number
}

/** A field under its name, perhaps with a unit. */
export function InputBox({ label, required, rightText, rightTextValue = 'mg/dL', ...input }: InputBoxProps) {
  return (
    <Labelled label={label} required={required}>
      <View style={styles.box}>
        <BaseTextInput
          {...input}
          accessibilityLabel={label}
          placeholderTextColor={Colors.grey60}
          customStyle={styles.input}
        />
        {rightText && <Text style={styles.unit}>{rightTextValue}</Text>}
      </View>
    </Labelled>
  )
}

type ChoiceBoxProps = {
  label: string
  value?: string
  placeholder: string
  required?: boolean
  icon: ReactNode
  onPress: () => void
  /** Stands between the name and the box. */
  children?: ReactNode
}

/** Looks like the other fields. A press lets the customer choose the value. */
export const ChoiceBox = ({ label, value, placeholder, required, icon, ...others }: ChoiceBoxProps) => (
  <Labelled label={label} required={required}>
    {others.children}
    <BasePressable
      accessibilityLabel={`${label}, ${value ?? placeholder}`}
      onPress={others.onPress}
      customStyle={styles.box}
    >
      <Text numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
        {value ?? placeholder}
      </Text>
      {icon}
    </BasePressable>
  </Labelled>
)

export const Labelled = (props: { label: string; required?: boolean; children: ReactNode }) => (
  <View style={styles.field}>
    <Text style={styles.label}>
      {props.label} {props.required && <Text style={styles.star}>*</Text>}
    </Text>
    {props.children}
  </View>
)

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: 12, color: Colors.grey80 },
  star: { color: Colors.red100 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontFamily: Fonts.montserratMedium,
    color: Colors.grey100,
  },
  value: { flex: 1, fontSize: 14 },
  placeholder: { color: Colors.grey60 },
  unit: { fontSize: 12, color: Colors.grey80 },
})
