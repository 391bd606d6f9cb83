import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { FloatingBatch } from '@/app/tabs/FloatingBatch'
import { Avatar, Blob, Gleam, Shade, Spark } from '@/app/tabs/pictures/ProfileTab'
import { system } from '@/platform/device/system'
import { nativeDriver } from '@/platform/views/nativeDriver'
import { Colors } from '@/ui/kit/colors'

const TURN_MS = 9_000

/** A glowing disc with a person on it, and a badge that rises out of it now and then. */
export function ProfileTabIcon() {
  // The tabs stay mounted below other screens: nothing moves there.
  const isSeen = useIsFocused()
  const turn = useTurning(isSeen)
  return (
    <>
      {isSeen && <FloatingBatch />}
      <View style={styles.box}>
        <View style={styles.disc}>
          <Animated.View style={[styles.gleam, { transform: [{ rotate: turn }] }]}>
            <Gleam size={150} />
          </Animated.View>
          <View style={styles.shade}>
            <Shade size={46} />
          </View>
          <View>
            <Blob size={52} />
          </View>
          <View style={styles.spark}>
            <Spark size={40} />
          </View>
          <View style={styles.avatar}>
            <Avatar size={20} color={Colors.white} />
          </View>
        </View>
      </View>
    </>
  )
}

function useTurning(isTurning: boolean) {
  const [turns] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isTurning) return
    const round = { toValue: 1, duration: TURN_MS, easing: Easing.linear, ...nativeDriver }
    const turning = Animated.loop(Animated.timing(turns, round))
    turning.start()
    return () => turning.stop()
  }, [isTurning, turns])
  return turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
}

const isIos = system.os === 'ios'

const styles = StyleSheet.create({
  box: {
    width: 80,
    height: 80,
    marginTop: isIos ? 13 : -5,
    paddingTop: isIos ? 8 : 14,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    alignItems: 'center',
  },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 60,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  gleam: { position: 'absolute', left: -45, top: -45, borderRadius: 100 },
  shade: { position: 'absolute', left: -5, bottom: -5, opacity: 0.9 },
  spark: { position: 'absolute', right: -5, top: -5, opacity: 0.8 },
  avatar: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
