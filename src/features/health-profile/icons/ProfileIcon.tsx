import { Colors, withOpacity } from '@/ui/kit/colors'
import { Sign } from '@/ui/pictures/Sign'

type IconKind = 'active' | 'inactive' | 'default'

type ProfileIconProps = {
  /** The title of a section or of a filter of records. */
  name?: string
  /** "active" and "inactive" are for a dark bar, "default" is for an icon by itself on a light ground. */
  type?: IconKind
  /** One colour for the whole icon, in place of the kind's colours. */
  color?: string
  size?: number
}

/** The picture of a parameter group, a section of the snapshot or a filter of records. */
export function ProfileIcon({ name = '', type = 'default', color, size = 34 }: ProfileIconProps) {
  const { drawing, kind } = drawingOf(name, type)
  const colors = color ? { line: color, shade: withOpacity(color, 0.35) } : COLORS[kind]
  return <Sign isFixed name={drawing} size={size} color={colors.line} under={{ [drawing]: colors.shade }} />
}

/** "Blood counts" becomes "blood-counts". */
export const formatProfileName = (name: string): string => name.toLowerCase().replaceAll(' ', '-')

/** If a name has no drawing, the hormones are shown. Most health conditions have none. */
function drawingOf(name: string, type: IconKind) {
  const drawing = formatProfileName(name)
  const kind = isDrawing(drawing) && (type === 'default' ? PROFILE_ICONS[drawing] : type)
  return kind ? { drawing, kind } : { drawing: 'hormone-profile' as const, kind: type }
}

const isDrawing = (name: string): name is keyof typeof PROFILE_ICONS => Object.hasOwn(PROFILE_ICONS, name)

/** The look of each icon by itself, as in a sheet. The filters of records never stand by themselves. */
const PROFILE_ICONS = {
  'all-records': null,
  'lab-reports': null,
  'doctor-prescription': null,
  'self-notes': null,
  'self-test': null,
  'blood-counts': 'default',
  'cardiac-profile': 'default',
  'diabetic-profile': 'default',
  'enzyme-profile': 'default',
  'gut-health-profile': 'default',
  'hormone-profile': 'default',
  'hypertensive-profile': 'default',
  'inflammatory-profile': 'default',
  'iron-profile': 'default',
  'kidney-profile': 'default',
  'liver-profile': 'default',
  'serological-profile': 'default',
  'thyroid-profile': 'default',
  'tumor-markers': 'default',
  'urinary-health': 'default',
  'vitamin-profile': 'default',
  bookmarks: 'active',
} as const

const COLORS = {
  active: { line: Colors.deepGreen120, shade: Colors.marigold },
  inactive: { line: Colors.smoke, shade: withOpacity(Colors.smoke, 0.25) },
  default: { line: Colors.deepGreen120, shade: Colors.sage },
} as const
