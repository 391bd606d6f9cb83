/*
 * Turns path data into line icons through one shared maker; the lightning alone draws its own
 * picture.
 */
import { Path, Svg } from 'react-native-svg'
import { lineIcon } from '@/ui/pictures/LineIcon'

/**
 * Two tubes side by side, each with a line for its level.
 */
export const TestsIncluded = lineIcon(
  'M3.5 4h7M5 4v14a2 2 0 0 0 4 0V4m-4 7h4m4.5-7h7M15 4v14a2 2 0 0 0 4 0V4m-4 10h4',
)
export const Parameters = lineIcon(
  'M9 3.5h6m-5 0V9l-5.2 9.3A1.5 1.5 0 0 0 6.1 20.5h11.8a1.5 1.5 0 0 0 1.3-2.2L14 9V3.5M7 14.5h10',
)
export const Clock = lineIcon('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18Zm0 4.5V12l3 2')
/** A fork and a knife. */
export const Fasting = lineIcon('M5 3.5V8a3 3 0 0 0 6 0V3.5m-3 0v17m10.5 0v-17c-2.5 1.2-4 4.5-4 10h4')
export const Male = lineIcon('M10 8a6 6 0 1 0 0 12 6 6 0 0 0 0-12Zm4.25 1.75L20 4m-5 0h5v5')
export const Female = lineIcon('M12 3a5.75 5.75 0 1 0 0 11.5A5.75 5.75 0 0 0 12 3Zm0 11.5v7m-3-3h6')
/** Two arrows that pass each other. */
export const Compare = lineIcon('M4 8h15m-4-4 4 4-4 4m5 4H5m4-4-4 4 4 4')

/**
 * Takes no size or colour: 24 units are drawn at 16 in white, so it needs a darker ground.
 */
export const Lightning = () => (
  <Svg width={16} height={16} viewBox="0 0 24 24">
    <Path d="M14 2 4.5 14H11l-1 8 9.5-12H13Z" fill="#ffffff" />
  </Svg>
)
