import { BlurView } from 'expo-blur'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { whileWanted } from '@/core/whileWanted'
import { accessibility } from '@/platform/device/input/accessibility'
import { Colors } from '@/ui/kit/colors'

/**
 * Darkens and blurs the app behind it. If the customer has asked the phone for solid colours, it shows a plain colour.
 */
export function DarkBlur({ intensity }: { intensity: number }) {
  const [isSolid, setSolid] = useState(false)
  useEffect(() => whileWanted(accessibility.prefersSolidColors(), setSolid), [])
  return isSolid ? (
    <View style={[StyleSheet.absoluteFill, styles.solid]} />
  ) : (
    <BlurView tint="dark" intensity={intensity} style={StyleSheet.absoluteFill} />
  )
}

const styles = StyleSheet.create({ solid: { backgroundColor: Colors.granite } })
