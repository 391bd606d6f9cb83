import { Circle, Path, Svg } from 'react-native-svg'
import { lineIcon, LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

export const ChevronLeft = lineIcon('M14.5 5.5 8 12l6.5 6.5')
export const ChevronRight = lineIcon('M9.5 5.5 16 12l-6.5 6.5')
export const ChevronDown = lineIcon('m6 9.5 6 6 6-6')
export const ChevronUp = lineIcon('m6 14.5 6-6 6 6')
export const Plus = lineIcon('M12 5.5v13M5.5 12h13')
export const Bin = lineIcon(
  'M4.5 7h15M9.5 7V5a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v2m-8 0 .7 11.2A2 2 0 0 0 9.2 20h5.6a2 2 0 0 0 2-1.8L17.5 7m-7.25 4v5m3.5-5v5',
)
export const Pencil = lineIcon(
  'm4.5 19.5 1-4.25L15.9 4.85a1.75 1.75 0 0 1 2.5 0l.75.75a1.75 1.75 0 0 1 0 2.5L8.75 18.5Zm9.75-13 3.25 3.25',
)
export const Tick = lineIcon('m5 12.75 4.75 4.75L19 7')
export const Cross = lineIcon('m6.5 6.5 11 11m0-11-11 11')
export const Magnifier = lineIcon(
  'M10.75 4a6.75 6.75 0 1 0 0 13.5 6.75 6.75 0 0 0 0-13.5Zm4.9 11.65L20.5 20.5',
)
export const Calendar = lineIcon(
  'M6 5.5h12A1.5 1.5 0 0 1 19.5 7v11.5A1.5 1.5 0 0 1 18 20H6a1.5 1.5 0 0 1-1.5-1.5V7A1.5 1.5 0 0 1 6 5.5Zm-1.5 5h15M8.5 3.5v4m7-4v4',
)
export const Notice = lineIcon('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18Zm0 4.75v5m0 3.5v.01')
export const Bookmark = lineIcon('M7.5 4h9A1.5 1.5 0 0 1 18 5.5V20l-6-4-6 4V5.5A1.5 1.5 0 0 1 7.5 4Z')
export const FilledBookmark = ({ size = 24, color = '#3c3c3c' }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d="M7.5 3h9A2.5 2.5 0 0 1 19 5.5v16.25l-7-4.65-7 4.65V5.5A2.5 2.5 0 0 1 7.5 3Z" fill={color} />
  </Svg>
)
export const Pin = lineIcon(
  'M12 21s7-5.9 7-11.25a7 7 0 0 0-14 0C5 15.1 12 21 12 21Zm0-8.75a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z',
)
export const Person = lineIcon(
  'M12 11.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8Zm-7.5 9c.6-3.8 3.6-5.75 7.5-5.75s6.9 1.95 7.5 5.75',
)
export const Share = lineIcon(
  'M17.5 3.25a2.5 2.5 0 1 0 .01 0Zm-11.5 6.25a2.5 2.5 0 1 0 .01 0Zm11.5 6.25a2.5 2.5 0 1 0 .01 0ZM8.25 10.8l7-3.85m-7 6.25 7 3.85',
)
export const Reload = lineIcon('M19.25 12a7.25 7.25 0 1 1-2.1-5.1l2.1 2.1m0-4.75V9h-4.75')

/** Three dots, one above the other: a menu. */
export const Dots = ({ size = 24, color = '#3c3c3c' }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d="M12 3.5a1.75 1.75 0 1 0 .01 0Zm0 6.75a1.75 1.75 0 1 0 .01 0Zm0 6.75a1.75 1.75 0 1 0 .01 0Z"
      fill={color}
    />
  </Svg>
)

/** A speech bubble with a receiver: help by chat. */
export const SupportChat = ({ color = '#3c3c3c', ...props }: IconProps) => (
  <LineIcon {...props} color={color}>
    <Path d="M12.2 3.25a8.75 8.75 0 1 1-4.1 16.5L3.5 20.75l1.15-4.4a8.75 8.75 0 0 1 7.55-13.1Z" />
    <Path
      d="M9.4 7.9c-1.3.8-1.3 2.6.1 4.6 1.5 2.1 3.6 3.4 5.2 3 .9-.2 1.5-1 1.4-1.9l-2-1.2-1 .9c-1.1-.5-1.9-1.3-2.4-2.4l.9-1-1.1-2.1c-.4-.1-.8-.1-1.1.1Z"
      fill={color}
      strokeWidth={0.5}
    />
  </LineIcon>
)

/** The small triangle of a field that opens a list. */
export const Caret = ({ color = '#616161' }: IconProps) => (
  <Svg width={14} height={7} viewBox="0 0 14 7">
    <Path d="M1.2 0h11.6c.9 0 1.3 1 .7 1.6L8 6.6a1.5 1.5 0 0 1-2 0L.5 1.6C-.1 1 .3 0 1.2 0Z" fill={color} />
  </Svg>
)

/** The back button of a form's header. The disc begins where the text below it does. */
export const RoundBack = ({ size = 50, color = '#3c3c3c' }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 50 50" fill="none">
    <Circle cx={19} cy={25} r={19} fill="#f0f0f0" />
    <Path d="m22 18-7 7 7 7" stroke={color} strokeWidth={2.25} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
)
