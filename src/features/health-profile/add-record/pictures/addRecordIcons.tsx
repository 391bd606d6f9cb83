import { Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'
import { type IconProps, Sign, type SignProps } from '@/ui/pictures/Sign'

/** A drawing that has one part in the accent colour. */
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

/** Three lines, each shorter than the one above. They stand for more choices. */
export const MenuLines = () => (
  <Svg width={14} height={12} viewBox="0 0 14 12">
    <Path d="M1 1h12M1 6h12M1 11h7" stroke={Colors.white} strokeWidth={2} strokeLinecap="round" />
  </Svg>
)
