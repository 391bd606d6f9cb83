/*
 * Draws the overlay of the crop window as SVG paths that share the same four edges. It takes no
 * touches, so that gestures reach the photo below.
 */
import { StyleSheet, View } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import type { Size } from '@/platform/device/files/largestMiddlePart'
import { Colors } from '@/ui/kit/colors'

const ARM = 22

/** Darkens what will be cut off, around a frame in the middle with lines at its thirds. */
export function CropFrame({ area, frame: { width, height } }: { area: Size; frame: Size }) {
  // An area 400 wide with a frame 300 wide gives `left` 50 and `right` 350.
  const [left, top] = [(area.width - width) / 2, (area.height - height) / 2]
  const [right, bottom] = [left + width, top + height]
  // Used twice: alone as the white outline, and inside the area's rectangle, where the `evenodd`
  // rule makes it a hole in the shade.
  const frame = `M${left} ${top}H${right}V${bottom}H${left}Z`
  const thirds = [1 / 3, 2 / 3].map(
    share => `M${left + width * share} ${top}V${bottom}M${left} ${top + height * share}H${right}`,
  )
  // Each corner starts `ARM` away on the vertical edge, runs to the corner and turns inwards, so
  // the right ones need a negative `h`.
  const corners = [
    `M${left} ${top + ARM}V${top}h${ARM}`,
    `M${right} ${top + ARM}V${top}h${-ARM}`,
    `M${left} ${bottom - ARM}V${bottom}h${ARM}`,
    `M${right} ${bottom - ARM}V${bottom}h${-ARM}`,
  ]
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width={area.width} height={area.height} fill="none">
        <Path
          d={`M0 0H${area.width}V${area.height}H0Z${frame}`}
          fillRule="evenodd"
          fill={Colors.grey160}
          opacity={0.7}
        />
        <Path d={thirds.join('')} stroke={Colors.grey40} strokeWidth={0.5} />
        <Path d={frame} stroke={Colors.white} />
        <Path d={corners.join('')} stroke={Colors.orange100} strokeWidth={3} strokeLinecap="round" />
      </Svg>
    </View>
  )
}
