import { Circle, G, Path, Svg } from 'react-native-svg'
import { H } from '@/ui/scale'

const SIDE = H(100)

/** A cart with two arrows that go round it. */
export const CartRefreshed = () => (
  <Svg width={SIDE} height={SIDE} viewBox="0 0 100 100" fill="none" role="presentation">
    <Circle cx={50} cy={50} r={36} fill="#fff4e6" />

    <G stroke="#01b37a" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M10.5 38A42 42 0 0 1 80 21" />
      <Path d="M81.5 10.5v11.5h-11.5" />
      <Path d="M89.5 62A42 42 0 0 1 20 79" />
      <Path d="M18.5 89.5V78h11.5" />
    </G>

    <G strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M35.5 38.5h40l-5.5 21.5H40.5Z" fill="#ff970a" stroke="#244c44" />
      <Path d="M47.5 45l1.9 9m7.1-9v9m9-9-1.9 9" stroke="#ffd59d" />
      <Path d="M25 30.5h8.5L42 66h27" stroke="#244c44" />
      <Circle cx={46} cy={73.5} r={3.75} fill="#ffffff" stroke="#244c44" />
      <Circle cx={65} cy={73.5} r={3.75} fill="#ffffff" stroke="#244c44" />
    </G>
  </Svg>
)
