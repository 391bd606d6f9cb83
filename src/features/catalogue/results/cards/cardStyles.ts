import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

/** The room between the card's content and its border. Parts that reach the edge use it as a negative margin. */
export const CARD_PADDING = 15

/** Dark enough for small text on white, and beneath white text. */
export const ACTION_GREEN = Colors.deepGreen100

const fact = { fontFamily: Fonts.montserratMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate }

export const cardText = StyleSheet.create({
  fact,
  strong: { ...fact, fontFamily: Fonts.montserratSemiBold, color: Colors.grey100 },
  link: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(18), color: ACTION_GREEN },
})
