import { Path, Rect, Svg } from 'react-native-svg'

/** The word "new" on a green pill. */
export const NewBadge = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 22 12" fill="none">
    <Rect
      x={0.4}
      y={0.4}
      width={21.2}
      height={11.2}
      rx={5.6}
      fill="#01b37a"
      stroke="#fff"
      strokeWidth={0.8}
    />
    <Path
      d="M4.4 8.2V3.9l2.9 4.3V3.9M11.6 3.9H9.3v4.3h2.3M9.3 6h2M13.1 3.9l1.1 4.3L15.5 4.9l1.3 3.3 1.1-4.3"
      stroke="#fff"
      strokeWidth={1}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
