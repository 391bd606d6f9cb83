import type { StyleProp, ViewStyle } from 'react-native'
import { StyleSheet } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { Path, Svg } from 'react-native-svg'
import { lookUp } from '@/core/records'
import { PROFILE_ICONS } from '@/features/health-profile/icons/profileIcons'
import { Colors, withOpacity } from '@/ui/kit/colors'

type IconKind = 'active' | 'inactive' | 'default'

type ProfileIconProps = {
  /** The title of a section or of a filter of records. */
  name?: string
  /** Chosen or not in a dark bar; by itself on a light ground. */
  type?: IconKind
  /** One colour for all of it, in place of the kind's. */
  color?: string
  /** The drawing fills whatever size is given here, an animated one too. */
  style?: StyleProp<AnimatedStyle<ViewStyle>>
}

/** The picture of a parameter group, a section of the snapshot or a filter of records. */
export function ProfileIcon({ name = '', type = 'default', color, style }: ProfileIconProps) {
  const { line, shade, kind } = drawingOf(name, type)
  const colors = color ? { line: color, shade: withOpacity(color, 0.35) } : COLORS[kind]
  return (
    <Animated.View style={[styles.icon, style]}>
      <Svg width="100%" height="100%" viewBox="0 0 24 24" fill="none">
        <Path d={shade} fill={colors.shade} />
        <Path d={line} stroke={colors.line} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Animated.View>
  )
}

/** "Blood counts" becomes "blood-counts". */
export const formatProfileName = (name: string): string => name.toLowerCase().replaceAll(' ', '-')

/** What has no drawing of its own, such as most health conditions, shows the hormones. */
function drawingOf(name: string, type: IconKind) {
  const own = lookUp(PROFILE_ICONS, formatProfileName(name))
  const kind = type === 'default' ? own?.alone : type
  return own && kind ? { ...own, kind } : { ...PROFILE_ICONS['hormone-profile']!, kind: type }
}

const COLORS = {
  active: { line: Colors.deepGreen120, shade: Colors.marigold },
  inactive: { line: Colors.smoke, shade: withOpacity(Colors.smoke, 0.25) },
  default: { line: Colors.deepGreen120, shade: Colors.sage },
} as const

const styles = StyleSheet.create({ icon: { width: 34, height: 34 } })
