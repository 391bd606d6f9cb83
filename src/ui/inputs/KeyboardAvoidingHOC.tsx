import type { ComponentType } from 'react'
import { KeyboardAvoidingView, StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'

/** A screen that keeps clear of the keyboard on iPhones. Android moves the content by itself. */
export function KeyboardAvoidingHOC<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  if (system.os !== 'ios') return Screen
  return function KeyboardAvoidingScreen(props: Props) {
    return (
      <KeyboardAvoidingView behavior="padding" enabled style={styles.screen}>
        <Screen {...props} />
      </KeyboardAvoidingView>
    )
  }
}

const styles = StyleSheet.create({ screen: { flexGrow: 1, height: '100%' } })
