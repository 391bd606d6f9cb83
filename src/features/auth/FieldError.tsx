import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { AppError } from '@/ui/inputs/AppError'
import { V } from '@/ui/scale'

/** The error of the field above. Its line is always kept free, so that no button moves away under a finger. */
export const FieldError = (props: ComponentProps<typeof AppError>) => (
  <View style={styles.line}>
    <AppError {...props} />
  </View>
)

const styles = StyleSheet.create({
  line: { minHeight: V(8) + V(16) * system.fontScale, marginBottom: -V(8) },
})
