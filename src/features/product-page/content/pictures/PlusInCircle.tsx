import { Circle, Path, Svg } from 'react-native-svg'

/** The sign for opening something. Turned by 45 degrees it means closing. */
export const PlusInCircle = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 30 30">
    <Circle cx={15} cy={15} r={14.5} fill="#f5f5f5" stroke="#ebebeb" />
    <Path d="M15 10v10m-5-5h10" stroke="#3c3c3c" strokeWidth={1.75} strokeLinecap="round" />
  </Svg>
)
