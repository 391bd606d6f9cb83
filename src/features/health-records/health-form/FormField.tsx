/*
 * Lays out a form field under its label, and writes the chosen value as text or, while that is
 * empty, a placeholder in its own colour.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

export const FormField = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
)

/**
 * An empty string alone counts as missing here, so "0" would be shown as a value.
 */
export const FieldValue = ({ value, placeholder }: { value: string; placeholder: string }) => (
  <Text style={[styles.value, !value && styles.placeholder]}>{value || placeholder}</Text>
)

const styles = StyleSheet.create({
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
  value: { flexShrink: 1, fontSize: 14, color: Colors.black },
  placeholder: { color: Colors.slate },
})
