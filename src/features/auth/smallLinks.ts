import { StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'

const TOUCH_HEIGHT = 44
const LINE_HEIGHT = 20
const spare = (TOUCH_HEIGHT - LINE_HEIGHT) / 2

/**
 * A line of small text whose links a finger finds, though the line takes no more room than its text. On phones a link
 * is as high as its line, in browsers as high as its own padding makes it.
 */
export const smallLinks = StyleSheet.create({
  line: { marginVertical: -spare, color: Colors.grey80, lineHeight: TOUCH_HEIGHT / system.fontScale },
  link: { paddingVertical: spare, color: Colors.deepGreen100, fontFamily: Fonts.montserratSemiBold },
})
