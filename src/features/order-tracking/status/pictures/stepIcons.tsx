/*
 * Draws the small round signs for the steps of an order on a common 20 by 20 canvas. They are
 * elements made once when the module loads, so they are used as values, not as tags. OrderStepper
 * also looks one up by the key that the current step carries, so a key can't be renamed here
 * alone.
 */
import type { ReactNode } from 'react'
import { Circle, Path, Svg } from 'react-native-svg'

const icon = (drawing: ReactNode) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" strokeLinecap="round" strokeLinejoin="round">
    {drawing}
  </Svg>
)

/**
 * Shared by the finished signs; it has to come after their circles, which would otherwise cover
 * it.
 */
const tick = <Path d="m6.25 10.25 2.5 2.5 5-5.5" stroke="#ffffff" strokeWidth={1.9} />

/** The signs along an order's road. */
export const stepIcons = {
  prevIcon: icon(
    <>
      <Circle cx={10} cy={10} r={9} fill="#01b37a" />
      {tick}
    </>,
  ),
  waitingIcon: icon(
    <>
      <Circle cx={10} cy={10} r={9.5} fill="#ffd59d" />
      <Circle cx={10} cy={10} r={7} fill="#ff970a" />
      <Path d="M10 6.75V10l2 1.5" stroke="#ffffff" strokeWidth={1.75} />
    </>,
  ),
  completedIcon: icon(
    <>
      <Circle cx={10} cy={10} r={9.5} fill="#99e1ca" />
      <Circle cx={10} cy={10} r={7.5} fill="#01b37a" />
      {tick}
    </>,
  ),
  nextIcon: icon(
    <>
      <Circle cx={10} cy={10} r={8} fill="#ffffff" stroke="#ead5b5" strokeWidth={2} />
      <Circle cx={10} cy={10} r={2.5} fill="#ead5b5" />
    </>,
  ),
  detailsIcon: icon(
    <>
      <Circle cx={10} cy={10} r={9} fill="#fff4e6" stroke="#ead5b5" strokeWidth={1.5} />
      <Path d="M6.25 10h.01M10 10h.01M13.75 10h.01" stroke="#b26a07" strokeWidth={2.25} />
    </>,
  ),
}
