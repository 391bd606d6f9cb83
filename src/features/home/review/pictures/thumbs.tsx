/*
 * Draws one hand for both answers; the two exports differ in the colour of the sleeve and in the
 * turn.
 */
import { G, Path, Rect, Svg } from 'react-native-svg'

/**
 * The turn is around 12, 12, the middle of the 24-point box, so at 180 degrees the hand stays
 * inside it.
 */
const Thumb = ({ sleeve, turn }: { sleeve: string; turn: number }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <G transform={`rotate(${turn} 12 12)`}>
      <Path
        d="M7 11c2.6-2 3.8-4.6 4.2-7.4.3-1.9 3.6-1.7 3.7 1.1 0 1.5-.4 2.9-.9 4.3h5.4c1.8 0 2.9 1.5 2.5 3.1l-1.6 6.4C19.9 20 18.8 21 17.2 21H11c-1.4 0-2.8-.4-4-1Z"
        fill="#ffc16c"
      />
      <Path d="M18 13h3.5m-4 3.7h3" stroke="#e88500" strokeWidth={1.2} strokeLinecap="round" />
      <Rect x={2} y={9.5} width={5.5} height={12} rx={1.6} fill={sleeve} />
    </G>
  </Svg>
)

export const ThumbUp = () => <Thumb sleeve="#01b37a" turn={0} />
export const ThumbDown = () => <Thumb sleeve="#e06666" turn={180} />
