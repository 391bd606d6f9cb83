import { Circle, Ellipse, Path, Svg } from 'react-native-svg'

/** `tip` is the distance from the top to the pin's tip. The shadow lies around the tip. */
export const PIN_SIZE = { width: 40, height: 56, tip: 50 }

export const PinPicture = () => (
  <Svg width={PIN_SIZE.width} height={PIN_SIZE.height} viewBox="0 0 40 56" fill="none">
    <Ellipse cx={20} cy={50} rx={12} ry={5} fill="#ff970a" opacity={0.25} />
    <Ellipse cx={20} cy={50} rx={4.5} ry={2} fill="#244c44" opacity={0.55} />
    <Path
      d="M20 49.5S3.5 33 3.5 18.5a16.5 16.5 0 0 1 33 0C36.5 33 20 49.5 20 49.5Z"
      fill="#ff970a"
      stroke="#244c44"
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path d="M8.5 17A11.5 11.5 0 0 1 16 7.7" stroke="#ffd59d" strokeWidth={2} strokeLinecap="round" />
    <Circle cx={20} cy={18.5} r={6.5} fill="#ffffff" stroke="#244c44" strokeWidth={2} />
  </Svg>
)
