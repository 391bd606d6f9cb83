import { StyleSheet, View } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { type IconProps, sign } from '@/ui/pictures/Sign'

export const ChevronLeft = sign('chevronLeft')
export const ChevronRight = sign('chevronRight')
export const ChevronDown = sign('chevronDown')
export const ChevronUp = sign('chevronUp')
export const Plus = sign('plus')
export const Bin = sign('bin')
export const Pencil = sign('pencil')
export const Tick = sign('tick')
export const Cross = sign('cross')
export const Magnifier = sign('magnifier')
export const Calendar = sign('calendar')
export const Notice = sign('notice')
export const Bookmark = sign('bookmark')
export const FilledBookmark = sign('filledBookmark')
export const Pin = sign('pin')
export const Share = sign('share')
export const Reload = sign('reload')

/** Three dots, one above the other: a menu. */
export const Dots = sign('dots')
/** A speech bubble with a receiver: help by chat. */
export const SupportChat = sign('supportChat')

/** The small triangle of a field that opens a list. */
export const Caret = ({ color = '#616161' }: IconProps) => (
  <Svg width={14} height={7} viewBox="0 0 14 7">
    <Path d="M1.2 0h11.6c.9 0 1.3 1 .7 1.6L8 6.6a1.5 1.5 0 0 1-2 0L.5 1.6C-.1 1 .3 0 1.2 0Z" fill={color} />
  </Svg>
)

/**
 * The back button of a form's header: the usual arrow, with room for a finger around it. Its left edge lines up with
 * the text below.
 */
export const FormBack = ({ size = 50 }: IconProps) => (
  <View style={[styles.formBack, { width: size, height: size }]}>
    <ChevronLeft size={30} />
  </View>
)

const styles = StyleSheet.create({
  // Makes up for the arrow's own margin.
  formBack: { justifyContent: 'center', marginLeft: -9 },
})
