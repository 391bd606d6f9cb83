import { Circle, Path } from 'react-native-svg'
import { LineIcon } from '@/ui/pictures/LineIcon'
import { ms } from '@/ui/scale'

const LINE = '#2f6358'
const TINT = '#ccf0e4'
const ACCENT = '#ff970a'

/** A list of measured values. */
export const ParametersIcon = () => (
  <LineIcon size={ms(22)} color={LINE}>
    <Path
      d="M7 4.5h10A2.5 2.5 0 0 1 19.5 7v12a2.5 2.5 0 0 1-2.5 2.5H7A2.5 2.5 0 0 1 4.5 19V7A2.5 2.5 0 0 1 7 4.5Z"
      fill={TINT}
    />
    <Path d="M9.5 2.5h5a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1Z" fill="#ffffff" />
    <Path d="M12 11.5h4m-4 5h4" />
    <Path d="M8.25 11.5v.01m0 5v.01" stroke={ACCENT} strokeWidth={2.5} />
  </LineIcon>
)

/** A stopwatch. */
export const ReportTimeIcon = () => (
  <LineIcon size={ms(22)} color={LINE}>
    <Circle cx={12} cy={13.5} r={8} fill={TINT} />
    <Path d="M9.5 2.5h5M12 2.5v3m6 2.25 1.5-1.5" />
    <Path d="M12 9.5v4l2.75 1.75" stroke={ACCENT} />
  </LineIcon>
)

/** A flask. */
export const TestsIcon = () => (
  <LineIcon size={ms(22)} color={LINE}>
    <Path d="M7 14h10l2.5 4.5a2 2 0 0 1-1.75 3H6.25a2 2 0 0 1-1.75-3Z" fill={TINT} stroke="none" />
    <Path d="M8.25 2.5h7.5M9.75 2.5V9L4.5 18.5a2 2 0 0 0 1.75 3h11.5a2 2 0 0 0 1.75-3L14.25 9V2.5M7 14h10" />
    <Path d="M10 18v.01m4-.75v.01" stroke={ACCENT} strokeWidth={2.25} />
  </LineIcon>
)

/** Two sparks, before the reason for which a section's products are shown. */
export const RecommendationIcon = () => (
  <LineIcon size={ms(16)}>
    <Path
      d="M10 4c.9 5.6 3.4 8.1 9 9-5.6.9-8.1 3.4-9 9-.9-5.6-3.4-8.1-9-9 5.6-.9 8.1-3.4 9-9Z"
      fill={ACCENT}
      stroke="none"
    />
    <Path
      d="M19 1c.4 2.5 1.5 3.6 4 4-2.5.4-3.6 1.5-4 4-.4-2.5-1.5-3.6-4-4 2.5-.4 3.6-1.5 4-4Z"
      fill="#01b37a"
      stroke="none"
    />
  </LineIcon>
)

/** An arrow in a disc, which leads on to a list. */
export function ArrowDisc({ size, disc, arrow }: { size: number; disc: string; arrow: string }) {
  return (
    <LineIcon size={size} color={arrow}>
      <Circle cx={12} cy={12} r={12} fill={disc} stroke="none" />
      <Path d="M7.5 12h9m-3.75-3.75L16.5 12l-3.75 3.75" strokeWidth={1.5} />
    </LineIcon>
  )
}
