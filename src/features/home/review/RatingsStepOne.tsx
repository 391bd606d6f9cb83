/*
 * Draws the first step of the rating sheet: a headline with a close button, a line below it, a
 * picture if there is room, and two answers side by side. It keeps no state: texts come in from
 * the configuration and presses go out through callbacks, so the parent decides what follows.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppRatingData } from '@/core/config/documents/pages/pageConfig'
import { ReviewPicture } from '@/features/home/review/pictures/ReviewPicture'
import { ThumbDown, ThumbUp } from '@/features/home/review/pictures/thumbs'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type RatingsStepOneProps = {
  /**
   * Read with ?. throughout, so without it the texts are blank while the buttons and their actions
   * remain.
   */
  texts: AppRatingData['step1']
  /** The sheet is high enough for a picture. */
  isTall: boolean
  onClose: () => void
  onYes: () => void
  onNo: () => void
}

/**
 * The picture's box takes the height that texts and answers leave. In the low sheet it is left out
 * altogether, not squeezed into the little that remains.
 */
export const RatingsStepOne = ({ texts, isTall, onClose, onYes, onNo }: RatingsStepOneProps) => (
  <View style={styles.step}>
    <View style={styles.row}>
      <Text role="heading" style={styles.headline}>
        {texts?.headline}
      </Text>
      <CloseButton onPress={onClose} />
    </View>
    <Text style={styles.subHeadline}>{texts?.subHeadline}</Text>
    {isTall && (
      <View style={styles.picture}>
        <ReviewPicture />
      </View>
    )}
    <RatingToggler texts={texts} onYes={onYes} onNo={onNo} />
  </View>
)

/**
 * The row's space-between sets the two answers, each 47% wide, at its edges, which leaves 6%
 * between them. Wider answers would have to stay within half the row.
 */
const RatingToggler = ({ texts, onYes, onNo }: Pick<RatingsStepOneProps, 'texts' | 'onYes' | 'onNo'>) => (
  <View style={[styles.row, styles.answers]}>
    <Answer label={texts?.yesButtonText} color={Colors.green100} picture={<ThumbUp />} onPress={onYes} />
    <Answer label={texts?.noButtonText} color={Colors.red60} picture={<ThumbDown />} onPress={onNo} />
  </View>
)

/**
 * `color` is used for the border alone; label and picture aren't given it.
 */
type AnswerProps = { label?: string; color: string; picture: ReactNode; onPress: () => void }

const Answer = ({ label, color, picture, onPress }: AnswerProps) => (
  <BasePressable onPress={onPress} customStyle={[styles.answer, { borderColor: color }]}>
    {picture}
    <Text style={styles.label}>{label}</Text>
  </BasePressable>
)

/**
 * The headline's flex makes long text wrap beside the close button instead of pushing it out of
 * the row.
 */
const styles = StyleSheet.create({
  step: { flex: 1, paddingHorizontal: H(16), paddingBottom: H(16) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  headline: { flex: 1, fontFamily: Fonts.manropeExtraBold, fontSize: H(15), lineHeight: H(22) },
  subHeadline: {
    marginTop: H(4),
    color: Colors.grey80,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    lineHeight: H(19),
  },
  picture: { flex: 1, marginTop: H(8) },
  answers: { marginTop: H(14) },
  answer: {
    width: '47%',
    height: H(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(8),
    borderWidth: 1.5,
    borderRadius: H(12),
  },
  label: { fontFamily: Fonts.manropeExtraBold, fontSize: H(15) },
})
