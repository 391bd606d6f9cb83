import { Circle, Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'
import type { IconProps } from '@/ui/pictures/LineIcon'
import { Sign, type SignProps } from '@/ui/pictures/Sign'

/** A drawing with a part of it in the accent colour. */
function accented(name: SignProps['name'], under: 'page' | 'selfTest' | 'selfNote') {
  const Icon = ({ size, color = Colors.grey100 }: IconProps) => (
    <Sign name={name} size={size} color={Colors.orange100} under={{ [under]: color }} />
  )
  return Icon
}

export const ReportIcon = accented('pagePulse', 'page')
export const PrescriptionIcon = accented('pagePrescription', 'page')
/** A drop of blood over a reading. */
export const SelfTestIcon = accented('selfTestAccent', 'selfTest')
export const NoteIcon = accented('selfNoteAccent', 'selfNote')

export const PdfIcon = ({ size, color = Colors.grey100 }: IconProps) => (
  <Sign name="pagePdf" size={size} color={color} under={{ page: color }} />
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
