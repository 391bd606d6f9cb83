import { Circle, Path, Rect, Svg } from 'react-native-svg'

/** Somebody without a picture. It fills its box. */
export const DefaultAvatar = () => (
  <Svg width="100%" height="100%" viewBox="0 0 50 50">
    <Rect width={50} height={50} fill="#e5f4f0" />
    <Circle cx={25} cy={20} r={8.5} fill="#9cccbf" />
    <Path d="M8 50c0-11 7-17.5 17-17.5S42 39 42 50Z" fill="#9cccbf" />
  </Svg>
)
