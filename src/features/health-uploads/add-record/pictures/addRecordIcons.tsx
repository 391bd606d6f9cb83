import { Circle, Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'
import { LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

const PAGE = 'M13.5 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V8.5Zm0 0v4A1.5 1.5 0 0 0 15 8.5h4'

/** A page with something drawn on it in the accent colour. */
function pageWith(mark: string) {
  const Icon = (props: IconProps) => (
    <LineIcon {...props}>
      <Path d={PAGE} />
      <Path d={mark} stroke={Colors.orange100} />
    </LineIcon>
  )
  return Icon
}

export const ReportIcon = pageWith('M8 15h1.75l1.5-3.5 2 5 1.25-2.5H16')
export const PrescriptionIcon = pageWith('M9 17v-6h1.75a1.75 1.75 0 0 1 0 3.5H9m1.75 0L14.5 18m0-3-2.75 3')

/** A drop of blood over a reading. */
export const SelfTestIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M10.5 20.5a6 6 0 0 1-6-6c0-4 4-7.25 6-11 2 3.75 6 7 6 11a6 6 0 0 1-6 6Z" />
    <Path d="M7.75 14.5a2.75 2.75 0 0 0 2.75 2.75" stroke={Colors.orange100} />
    <Path d="M19 4.5v5M16.5 7h5" stroke={Colors.orange100} />
  </LineIcon>
)

export const NoteIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 4.5H6.5a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V12" />
    <Path
      d="m9.5 14.5.6-2.9 7.3-7.3a1.4 1.4 0 0 1 2 0l.3.3a1.4 1.4 0 0 1 0 2l-7.3 7.3Z"
      stroke={Colors.orange100}
    />
  </LineIcon>
)

export const PdfIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d={PAGE} />
    <Path
      d="M7.75 17v-4.25h1a1.2 1.2 0 0 1 0 2.4h-1M11 17v-4.25h.6a2.1 2.1 0 0 1 0 4.25Zm5.5-4.25h-1.75V17m0-2h1.5"
      strokeWidth={1.1}
    />
  </LineIcon>
)

/** Three lines that shorten: more to choose from. */
export const MenuLines = () => (
  <Svg width={14} height={12} viewBox="0 0 14 12">
    <Path d="M1 1h12M1 6h12M1 11h7" stroke={Colors.white} strokeWidth={2} strokeLinecap="round" />
  </Svg>
)

/** A person with a plus: something is added for them. */
export const MemberPicture = () => (
  <Svg width={48} height={48} viewBox="0 0 48 48" fill="none">
    <Circle cx={24} cy={24} r={24} fill={Colors.astonGreen10} />
    <Path
      d="M8.5 42.25C10.5 33.5 16.25 29.5 24 29.5s13.5 4 15.5 12.75a24 24 0 0 1-31 0Z"
      fill={Colors.astonGreen40}
    />
    <Circle cx={24} cy={19.5} r={7.5} fill={Colors.astonGreen80} />
    <Circle cx={38} cy={11} r={7} fill={Colors.orange100} stroke={Colors.white} strokeWidth={2} />
    <Path d="M38 8v6m-3-3h6" stroke={Colors.white} strokeWidth={2} strokeLinecap="round" />
  </Svg>
)
