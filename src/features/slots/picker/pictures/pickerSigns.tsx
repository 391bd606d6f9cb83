import { Circle, Path, Svg } from 'react-native-svg'
import { patchedIcon } from '@/features/cart/pictures/cartSigns'

const LEAF =
  'M6.5 5h11A2.5 2.5 0 0 1 20 7.5V18a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 18V7.5A2.5 2.5 0 0 1 6.5 5Z'

export const CalendarSign = patchedIcon(
  `${LEAF}M4 10h16M8.5 3v4m7-4v4M8 13.75h.5m3.25 0h.5m3.25 0h.5M8 17h.5m3.25 0h.5`,
  'M4 10V7.5A2.5 2.5 0 0 1 6.5 5h11A2.5 2.5 0 0 1 20 7.5V10Z',
  '#ffac3b',
)

const DIAL = 'M12 3.5a8.5 8.5 0 1 0 .01 0Z'
export const ClockSign = patchedIcon(`${DIAL}M12 7.5V12l3 2`, DIAL, '#ccf0e4')

const BOLT = 'M13.5 2.5 5 13.75h6l-.75 7.75L19 10h-6.25Z'
export const InstantSign = patchedIcon(BOLT, BOLT, '#ffac3b')

const RISING_SUN = 'M7 16.5a5 5 0 0 1 10 0Z'
export const MorningSign = patchedIcon(
  `${RISING_SUN}M2.5 16.5h19M7.5 20h9M12 5.5V8M4.5 8.75l1.75 1.75m13.25-1.75-1.75 1.75`,
  RISING_SUN,
  '#ffd59d',
)

const SUN = 'M12 7.5a4.5 4.5 0 1 0 .01 0Z'
export const AfternoonSign = patchedIcon(
  `${SUN}M12 2.5v2m0 15v2M2.5 12h2m15 0h2M5.3 5.3l1.4 1.4m10.6 10.6 1.4 1.4m0-13.4-1.4 1.4M6.7 17.3l-1.4 1.4`,
  SUN,
  '#ffac3b',
)

const MOON = 'M10 4a8.5 8.5 0 1 0 10 10.75A8 8 0 0 1 10 4Z'
export const EveningSign = patchedIcon(`${MOON}M17.5 4.5v4m-2-2h4`, MOON, '#ccf0e4')

/** A tick on white, for the corner of something green. */
export const ChosenSign = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Circle cx={12} cy={12} r={11} fill="#ffffff" stroke="#ccf0e4" />
    <Path
      d="m7.5 12.25 3.25 3.25 5.75-6.5"
      stroke="#01b37a"
      strokeWidth={2.25}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
