/*
 * Draws a green receiver on a pale round ground.
 */
import { Circle, Path, Svg } from 'react-native-svg'

/**
 * The view box equals the size, so the path's numbers are in the icon's own points.
 */
export const CallIcon = () => (
  <Svg width={40} height={40} viewBox="0 0 40 40" fill="none">
    <Circle cx={20} cy={20} r={20} fill="#e5f7f1" />
    <Path
      d="M15.2 11.5c-2.4.5-3.7 2.3-3.4 4.9.9 6.3 5.5 10.9 11.8 11.8 2.6.3 4.4-1 4.9-3.4.2-.8-.2-1.6-1-2l-3-1.4a1.7 1.7 0 0 0-2 .5l-.9 1.2a11 11 0 0 1-4.7-4.7l1.2-.9c.6-.5.8-1.3.5-2l-1.4-3c-.4-.8-1.2-1.2-2-1Z"
      fill="#01b37a"
    />
  </Svg>
)
