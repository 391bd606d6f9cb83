/*
 * Shows a question with two thumbs and keeps the answer in the card's state under the report's
 * key, not in the component. A press writes the answer there, starts the timer that ends the
 * strip, and sends the answer to the server. The state comes back through `useCardState`, which
 * colours the chosen thumb and, once the time is over, makes the strip render nothing.
 */
import { StyleSheet, View } from 'react-native'
import { externalReportFeedBack } from '@/core/api/health/externalReportsApi'
import type { LabReportRecord } from '@/core/api/health/healthRecords'
import { changeCard, useCardState } from '@/features/health-records/cards/cardState'
import { Thumb } from '@/features/health-records/cards/pictures/Thumb'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** The strip shows the customer's answer for this time, then it goes. */
const ANSWERED_MS = 3_000

/**
 * Both the visible text and the label of the radio group, so that a screen reader names the group
 * by the same words.
 */
const QUESTION = 'Is this a proper lab report?'
/**
 * Drawn in this order from left to right. `fill` is the disc's colour only while that answer is
 * chosen; otherwise the disc is white.
 */
const ANSWERS = [
  { feedback: 'down', label: 'No', fill: Colors.red100 },
  { feedback: 'up', label: 'Yes', fill: Colors.astonGreen60 },
] as const

type FeedbackStripProps = { report: LabReportRecord & { key: string }; name: string }

/** Asks whether an uploaded file is a report at all. */
export function FeedbackStrip({ report, name }: FeedbackStripProps) {
  // The hook has to stay above the early return, since React needs the same hooks in each render.
  const state = useCardState(report.key)
  if (state.isFeedbackOver) return null

  function answer(feedback: 'down' | 'up') {
    changeCard(report.key, { feedback })
    // A second press doesn't cancel the first timer. With presses at 0 and 2 seconds the later
    // answer is shown and sent too, but the strip goes at 3 seconds. The timer writes by key, so
    // it doesn't need the strip to be mounted.
    setTimeout(() => changeCard(report.key, { isFeedbackOver: true }), ANSWERED_MS)
    // A failed request is ignored: the strip shows the answer and goes all the same.
    externalReportFeedBack(report.id, { report_parsing_feedback: feedback === 'up' }).catch(() => undefined)
  }

  return (
    <View style={styles.strip}>
      <View style={styles.texts}>
        <Text style={styles.question}>{QUESTION}</Text>
        <Text style={styles.reason}>Tell us if we got it wrong — your input helps us improve.</Text>
      </View>
      <View role="radiogroup" aria-label={QUESTION} style={styles.answers}>
        {ANSWERS.map(({ feedback, label, fill }) => {
          // Before the first press `feedback` matches neither answer, so both thumbs are grey.
          const isChosen = state.feedback === feedback
          return (
            <BasePressable
              key={feedback}
              accessibilityRole="radio"
              accessibilityLabel={label}
              subject={name}
              aria-checked={isChosen}
              hitSlop={5}
              onPress={() => answer(feedback)}
              customStyle={[
                styles.answer,
                feedback === 'up' && styles.turned,
                isChosen && { backgroundColor: fill },
              ]}
            >
              <Thumb isChosen={isChosen} />
            </BasePressable>
          )
        })}
      </View>
    </View>
  )
}

/** The strip reaches this far under the card's round corners. */
const UNDERLAP = 12

/**
 * The negative margin pulls the strip up by 12 under the card, and the top padding of 22 gives
 * that back, which leaves 10 of space above the texts.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -UNDERLAP,
    paddingTop: UNDERLAP + 10,
    paddingBottom: 10,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.red20,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: Colors.red05,
  },
  texts: { width: '75%', paddingRight: 8, gap: 2 },
  question: { fontFamily: Fonts.manropeBold, fontSize: 12 },
  reason: { fontFamily: Fonts.manropeMedium, fontSize: 10, lineHeight: 14, color: Colors.grey80 },
  answers: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  answer: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: Colors.white,
  },
  turned: { transform: [{ rotate: '180deg' }] },
})
