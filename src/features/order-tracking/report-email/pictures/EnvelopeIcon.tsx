import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/** A letter that holds a report. */
export const EnvelopeIcon = ({ size = 26 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 26 26" fill="none" role="presentation">
    <Circle cx={13} cy={13} r={12.5} fill="#fff4e6" />
    <G stroke="#244c44" strokeWidth={1.25} strokeLinejoin="round" strokeLinecap="round">
      <Rect x={8} y={5.25} width={10} height={11} rx={1.5} fill="#ffffff" />
      <Path d="M10.25 8.25h5.5" stroke="#01b37a" />
      <Path
        d="M5.75 10.75 13 15.5l7.25-4.75v7.5a1.5 1.5 0 0 1-1.5 1.5H7.25a1.5 1.5 0 0 1-1.5-1.5Z"
        fill="#ffac3b"
      />
    </G>
  </Svg>
)
