import { Circle, Path, Rect, Svg } from 'react-native-svg'

/** A seal with a per cent sign. */
export const DiscountSeal = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Rect x={3} y={3} width={18} height={18} rx={4} fill="#ffffff" />
    <Rect x={3} y={3} width={18} height={18} rx={4} fill="#ffffff" transform="rotate(45 12 12)" />
    <Path d="m8.5 15.5 7-7" stroke="#087351" strokeWidth={1.75} strokeLinecap="round" />
    <Circle cx={9} cy={9} r={1.5} fill="#087351" />
    <Circle cx={15} cy={15} r={1.5} fill="#087351" />
  </Svg>
)
