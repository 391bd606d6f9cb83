import { BlurView } from 'expo-blur'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { accessibility } from '@/platform/device/input/accessibility'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'

/** Draws `ModalBackdrop`, which loads this file when it is first shown. */
export function BlurredBackdrop({ onClose }: { onClose: () => void }) {
  const [isSolid, setSolid] = useState(false)
  useEffect(() => {
    let isShown = true
    accessibility.prefersSolidColors().then(
      isPreferred => isShown && setSolid(isPreferred),
      () => undefined,
    )
    return () => {
      isShown = false
    }
  }, [])
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.layer}>
      {isSolid ? (
        <View style={[StyleSheet.absoluteFill, styles.solid]} />
      ) : (
        <BlurView tint="dark" intensity={20} style={StyleSheet.absoluteFill} />
      )}
      <BasePressable accessibilityLabel="Close" onPress={onClose} customStyle={styles.closingArea} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 999 },
  solid: { backgroundColor: Colors.granite },
  closingArea: { flex: 1, cursor: 'auto' },
})
