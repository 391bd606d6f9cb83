import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

export const DOUBLE_TAP_MS = 400

/**
 * Lies over a sheet or dialog that has just opened. The second tap of a double tap was meant for the button that opened
 * it, and not for the backdrop or a button that is now under the finger.
 */
export function DoubleTapShield() {
  const [isUp, setUp] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS)
    return () => clearTimeout(timer)
  }, [])
  return isUp && <View collapsable={false} style={styles.shield} />
}

const styles = StyleSheet.create({ shield: { position: 'absolute', inset: 0, zIndex: 999 } })
