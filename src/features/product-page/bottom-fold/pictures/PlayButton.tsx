/*
 * Draws the play button as a vector picture and handles no taps, which is up to the view around
 * it.
 */
import { Circle, Path, Svg } from 'react-native-svg'

/**
 * Equals the side of the view box, so one unit of the drawing is one unit of layout.
 */
export const PLAY_BUTTON_SIZE = 152

/** A small disc amid rings that fade out. */
export const PlayButton = () => (
  <Svg width={PLAY_BUTTON_SIZE} height={PLAY_BUTTON_SIZE} viewBox="0 0 152 152">
    <Circle cx={76} cy={76} r={46} fill="#ff970a" opacity={0.1} />
    <Circle cx={76} cy={76} r={33} fill="#ffffff" />
    <Circle cx={76} cy={76} r={28} fill="#ff970a" />
    <Path d="M70 67v18l15.5-9Z" fill="#ffffff" stroke="#ffffff" strokeWidth={4} strokeLinejoin="round" />
  </Svg>
)
