import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Countdown } from '@/core/dates/countdown'
import { formatTimeLeft } from '@/features/payment/summary/hold-countdown/formatTimeLeft'
import { ClockSign } from '@/features/slots/picker/pictures/pickerSigns'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Notice } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

const WARNING_S = 120

type TimerLineProps = {
  hold: Countdown
  /** From the document `orderSummaryPageConfig`. Its placeholder takes the time. */
  sentence?: string
}

/** Shows how long the slots are still held. Only this line of the page is drawn again each second. */
export function TimerLine({ hold, sentence }: TimerLineProps) {
  const seconds = useSyncExternalStore(hold.secondsLeft.subscribe, hold.secondsLeft.current)
  if (seconds === undefined) return null
  const isWarning = seconds <= WARNING_S
  return (
    <View accessible style={[styles.line, isWarning && styles.warning]}>
      {isWarning ? <Notice size={16} color={Colors.red100} /> : <ClockSign size={16} />}
      <TextWithBoldParts
        sentence={sentence}
        boldTexts={[formatTimeLeft(seconds)]}
        style={styles.sentence}
        boldStyle={[styles.time, isWarning && styles.shortTime]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(8),
    minHeight: V(36),
    paddingVertical: V(6),
    paddingHorizontal: H(16),
    backgroundColor: Colors.green10,
  },
  warning: { backgroundColor: Colors.red10 },
  sentence: { flexShrink: 1, fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18) },
  // Digits of one width: the sentence stands still while they change.
  time: {
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(12),
    color: Colors.deepGreen120,
    fontVariant: ['tabular-nums'],
  },
  shortTime: { color: Colors.red100 },
})
