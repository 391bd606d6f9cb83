/*
 * Shows the HTML of a note as native text. The parser turns it into a flat list of runs, and each
 * run is drawn with its looks and, if it has an address that may be opened, reacts to a press. A
 * long note is cut until the customer unfolds it. That choice is kept in the card's state, so it
 * stays with the note when the list reuses the card.
 */
import { StyleSheet } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import { openOutside } from '@/core/openOutside'
import { changeCard, useCardState } from '@/features/health-records/cards/cardState'
import { CardColors } from '@/features/health-records/cards/colors'
import {
  decodeHtmlEntities,
  parseHtmlToTextTree,
  type TextRun,
} from '@/features/health-records/cards/note/parseHtmlToTextTree'
import { BasePressable } from '@/ui/basics/BasePressable'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * Compared with the length of the words without their markup. A note of 180 gets no button, one of
 * 181 does.
 */
const SHORT_LENGTH = 180
const SHORT_LINES = 3

type NoteTextProps = {
  noteKey: string
  name: string
  html: string
  isCloseToPhotos: boolean
}

export function NoteText({ noteKey, name, html, isCloseToPhotos }: NoteTextProps) {
  // A note that was never unfolded has no such value yet, so it starts folded.
  const { isExpanded = false } = useCardState(noteKey)
  const { elements, length } = parseHtmlToTextTree(html)
  const label = isExpanded ? 'Read Less' : 'Read More'

  function turn() {
    easeInEaseOut()
    changeCard(noteKey, { isExpanded: !isExpanded })
  }

  // The blank before a run is drawn outside of it, so the underline of a link doesn't reach into
  // the gap.
  return (
    <>
      <Text
        numberOfLines={isExpanded ? undefined : SHORT_LINES}
        style={[styles.text, isCloseToPhotos && styles.closeToPhotos]}
      >
        {elements.map((run, index) => [run.isApart && ' ', <Run key={index} {...run} />])}
      </Text>
      {length > SHORT_LENGTH && (
        <BasePressable
          accessibilityLabel={label}
          subject={name}
          hitSlop={10}
          aria-expanded={isExpanded}
          onPress={turn}
          customStyle={styles.more}
        >
          <Text style={styles.moreText}>{label}</Text>
          {isExpanded ? (
            <ChevronUp size={18} color={Colors.astonGreen60} />
          ) : (
            <ChevronDown size={18} color={Colors.astonGreen60} />
          )}
        </BasePressable>
      )}
    </>
  )
}

/**
 * A run without looks is returned as bare text and takes the style of the text around it. Looks
 * come from the outermost to the innermost, and later styles win: a bold word in a link keeps the
 * underline but has the colour of bold.
 */
function Run({ text, looks, href }: TextRun) {
  if (looks.length === 0) return text
  // Decoded before the check, so the address that is checked is also the one that opens:
  // "?a=1&amp;b=2" becomes "?a=1&b=2".
  const address = decodeHtmlEntities(href ?? '')
  return (
    <Text
      style={looks.map(look => lookStyles[look])}
      onPress={mayOpen(address) ? () => void openOutside(address) : undefined}
    >
      {text}
    </Text>
  )
}

/** A note may come from anywhere. Its links must not run a script or start just any app. */
const mayOpen = (address: string) => isWebPage(address) || /^(mailto|tel):/i.test(address)

/**
 * Also the base of the other looks, so italic words appear bold.
 */
const bold = { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.grey100 }

const lookStyles = StyleSheet.create({
  bold,
  italic: bold,
  underline: { ...bold, textDecorationLine: 'underline' },
  link: { ...bold, textDecorationLine: 'underline', color: CardColors.link },
})

const styles = StyleSheet.create({
  text: {
    marginTop: 16,
    fontFamily: Fonts.manropeMedium,
    fontSize: 12,
    lineHeight: 20,
    color: Colors.grey80,
  },
  closeToPhotos: { marginTop: 8 },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, marginTop: 8 },
  moreText: { fontFamily: Fonts.manropeBold, fontSize: 12, color: Colors.astonGreen60 },
})
