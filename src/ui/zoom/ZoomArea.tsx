import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector, type GestureTouchEvent } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated'
import type { Size } from '@/platform/device/files/largestMiddlePart'
import { holdPinch } from '@/platform/device/input/pinch'
import { onWheelZoom } from '@/platform/device/input/wheel'
import { enlarged, moved, type Point, type Stage, type Zoom } from '@/ui/zoom/zoomRules'

/** The lists and carousels around wait for a longer movement. So the picture gets the finger first. */
const MOVE_FROM_POINTS = 2

type ZoomAreaProps = {
  zoom: SharedValue<Zoom>
  /** The size of its parent, which it fills. The frame lies in the middle. */
  area: Size
  stage: Stage
  /** If false, a moving finger goes to the views around. */
  isMovable?: boolean
  /** If true, the wheel goes to the views around. */
  leavesWheel?: boolean
  /** Fills a box of the picture's size. */
  children: ReactNode
}

/** Lets fingers and the wheel enlarge and move a picture. */
export function ZoomArea({
  zoom,
  area,
  stage,
  isMovable = true,
  leavesWheel = false,
  children,
}: ZoomAreaProps) {
  const enlargeAt = (factor: number, { x, y }: Point) => {
    'worklet'
    zoom.set(enlarged(zoom.get(), factor, { x: x - area.width / 2, y: y - area.height / 2 }, stage))
  }

  // On phones the pinch's own focus is measured from the view, but in a browser from the page.
  const focus = useSharedValue<Point>({ x: 0, y: 0 })
  const followFingers = ({ allTouches: [one, other] }: GestureTouchEvent) => {
    'worklet'
    if (one && other) focus.set({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 })
  }
  const pinch = Gesture.Pinch()
    .onTouchesDown((touch, pinch) => {
      followFingers(touch)
      holdPinch(touch, pinch)
    })
    .onTouchesMove(followFingers)
    .onChange(({ scaleChange }) => enlargeAt(scaleChange, focus.get()))
  const pan = Gesture.Pan()
    .enabled(isMovable)
    .minDistance(MOVE_FROM_POINTS)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => zoom.set(moved(zoom.get(), { x: changeX, y: changeY }, stage)))

  const view = useRef<View>(null)
  const onWheel = useEffectEvent(enlargeAt)
  const isWheelFree = useEffectEvent(() => leavesWheel)
  useEffect(
    () =>
      onWheelZoom(
        view.current!,
        (factor, at) => onWheel(factor, at),
        () => isWheelFree(),
      ),
    [],
  )

  const placed = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get()
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] }
  })

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan)}>
      <View ref={view} collapsable={false} style={styles.area}>
        <Animated.View style={[stage.picture, placed]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
})
