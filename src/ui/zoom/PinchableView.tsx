import { useState, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useMeasuredSize } from '@/ui/zoom/useMeasuredSize'
import { ZoomArea } from '@/ui/zoom/ZoomArea'
import { NO_ZOOM } from '@/ui/zoom/zoomRules'

/** Two fingers seldom return to exactly the same distance. */
const ENLARGED_FROM = 1.02

type PinchableViewProps = {
  /** The wheel then scrolls the list, unless the picture is enlarged. */
  isInList?: boolean
  children: ReactElement
}

/**
 * Fills its parent with one picture that customers can enlarge. The picture stays enlarged, and one finger then moves
 * it. A `BaseImage` in it needs `keepsDetail`.
 */
export function PinchableView({ isInList = false, children }: PinchableViewProps) {
  const zoom = useSharedValue(NO_ZOOM)
  const [size, onLayout] = useMeasuredSize()
  const [isEnlarged, setEnlarged] = useState(false)
  useAnimatedReaction(
    () => zoom.get().scale > ENLARGED_FROM,
    (isNow, was) => {
      if (isNow !== was) scheduleOnRN(setEnlarged, isNow)
    },
  )
  return (
    <View onLayout={onLayout} style={styles.whole}>
      <ZoomArea
        zoom={zoom}
        area={size}
        stage={{ picture: size, frame: size }}
        isMovable={isEnlarged}
        leavesWheel={isInList && !isEnlarged}
      >
        {children}
      </ZoomArea>
    </View>
  )
}

const styles = StyleSheet.create({ whole: { flex: 1 } })
