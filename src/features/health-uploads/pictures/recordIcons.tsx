import { Circle, Path, Svg } from 'react-native-svg'
import { LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

/** A page whose words are being checked. */
export const ReviewIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M18.5 9V8L14 3.500H6.500A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.500H10M8.5 9.500h5m-5 4h2.5" />
    <Path d="m13 20.5.6-2.9 5-5a1.45 1.45 0 0 1 2.05 0l.25.25a1.45 1.45 0 0 1 0 2.050l-5 5Z" />
  </LineIcon>
)

/** A page with lines and a small chart. */
export const ReportIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M13.5 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V8.500Zm0 0v4A1.5 1.5 0 0 0 15 8.500h4" />
    <Path d="M9 17v-2.500m3 2.500v-5m3 5v-3.5" />
  </LineIcon>
)

export const WarningIcon = ({ size = 20 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Path
      d="M10.3 4.2 2.9 17.300A1.95 1.95 0 0 0 4.6 20.250h14.800a1.95 1.95 0 0 0 1.7-2.950L13.7 4.200a1.95 1.95 0 0 0-3.4 0Z"
      fill="#ffac3b"
    />
    <Path d="M12 9v4.500m0 3v.01" stroke="#ffffff" strokeWidth={2} strokeLinecap="round" />
  </Svg>
)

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

/** A report over which a clock runs. */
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
