import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormFaults } from '@/ui/forms/formFaults'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type FormFieldProps = {
  label: string
  /** The text about a wrong value. It stands below the field. */
  error?: string
  children: ReactNode
}

export function FormField({ label, error, children }: FormFieldProps) {
  const faults = use(FormFaults)
  const top = useRef(0)
  const note = useEffectEvent(() => faults?.note(label, error ? top.current : undefined))
  useEffect(() => note(), [error])
  return (
    <View
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y
      }}
    >
      <Text style={styles.label}>{label}</Text>
      {children}
      <AppError error={error} />
    </View>
  )
}

/** The content of a selector's field. */
export const FieldValue = ({ value, placeholder }: { value: string; placeholder: string }) => (
  <Text style={[styles.value, !value && styles.placeholder]}>{value || placeholder}</Text>
)

const styles = StyleSheet.create({
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
  value: { flexShrink: 1, fontSize: 14, color: Colors.black },
  placeholder: { color: Colors.slate },
})
