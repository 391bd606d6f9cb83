/*
 * Draws a warning sign and two report pictures, which share one sheet of paper and differ in the
 * badge over its lower right corner.
 */
import { Circle, Path, Svg } from 'react-native-svg'

export const WarningIcon = ({ size = 20 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Path
      d="M10.3 4.2 2.9 17.300A1.95 1.95 0 0 0 4.6 20.250h14.800a1.95 1.95 0 0 0 1.7-2.950L13.7 4.200a1.95 1.95 0 0 0-3.4 0Z"
      fill="#ffac3b"
    />
    <Path d="M12 9v4.500m0 3v.01" stroke="#ffffff" strokeWidth={2} strokeLinecap="round" />
  </Svg>
)

/**
 * A fragment without its own Svg: it must stand inside one of 36 by 48, before the badge, which
 * would otherwise be covered.
 */
const Page = () => (
  <>
    <Path d="M4 3.500h20L33 12.500V44.500H4Z" fill="#ffffff" />
    <Path d="M24 3.500V12.500h9Z" fill="#cde5df" />
    <Path
      d="M9 12.500h9M9 18.500h18M9 24.500h18M9 30.500h7"
      stroke="#9cccbf"
      strokeWidth={2}
      strokeLinecap="round"
    />
  </>
)

/** A report with a clock. */
export const WaitingFile = () => (
  <Svg width={36} height={48} viewBox="0 0 36 48" fill="none">
    <Page />
    <Circle cx={25} cy={36.5} r={9.5} fill="#ffac3b" stroke="#2d2d2d" strokeWidth={2} />
    <Path
      d="M25 31.500v5l3.25 2"
      stroke="#ffffff"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)

/** A report that has been read. */
export const CompletedReport = () => (
  <Svg width={36} height={48} viewBox="0 0 36 48" fill="none">
    <Page />
    <Circle cx={25} cy={36.5} r={9.5} fill="#01b37a" stroke="#244c44" strokeWidth={2} />
    <Path
      d="m21 36.75 2.9 2.9 5.1-5.9"
      stroke="#ffffff"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
