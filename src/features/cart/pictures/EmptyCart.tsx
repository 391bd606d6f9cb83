import { Circle, G, Path, Svg } from 'react-native-svg'

/** A cart with nothing in it. */
export const EmptyCart = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 72 72" fill="none" role="presentation">
    <Circle cx={36} cy={36} r={36} fill="#fff4e6" />
    <G strokeWidth={2.25} strokeLinecap="round" strokeLinejoin="round">
      <Path d="m32 20-2-4m10 3v-5m8 6 2-4" stroke="#01b37a" />
      <Path d="M22 26.5h35l-5 18H26.5Z" fill="#ffffff" stroke="#244c44" />
      <Path d="m32.5 32 1.3 7m5.7-7v7m7-7-1.3 7" stroke="#ffd59d" />
      <Path d="M13 20.5h7.5L28 50h23" stroke="#244c44" />
      <Circle cx={31.5} cy={56.5} r={3} fill="#ff970a" stroke="#244c44" />
      <Circle cx={47.5} cy={56.5} r={3} fill="#ff970a" stroke="#244c44" />
    </G>
  </Svg>
)
