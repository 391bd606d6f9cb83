/*
 * Runs a sheet with two steps: a question with two answers, then a feedback form. useAppReview
 * opens it through the callback and supplies the two outcomes, the store's rating and the sending
 * of feedback. The component keeps the step and whether the sheet is tall, and moves the sheet
 * along with them.
 */
import { useRef, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import type { AppRatingData } from '@/core/config/documents/pages/pageConfig'
import { RatingsStepOne } from '@/features/home/review/RatingsStepOne'
import { RatingsStepTwo } from '@/features/home/review/RatingsStepTwo'
import { sendReviewEvent, useAppReview } from '@/features/home/review/useAppReview'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** The sheet's height in each step, with room for large text. */
const HEIGHTS = [H(180), H(300)].map(height => height * Math.max(1, system.fontScale))

/** Asks after an order whether the customer liked it. "Yes" leads to the store's review, "No" to a form of our own. */
export function AppReview({ appRatingConfigData: data }: { appRatingConfigData?: AppRatingData }) {
  const sheet = useRef<SheetMethods>(null)
  const [step, setStep] = useState<0 | 1>(0)
  // Kept apart from the step: the sheet opens tall on the first question, with its picture, but
  // after a return from the form the same question stands at the low height without it.
  const [isTall, setTall] = useState(true)
  const { rateApp, sendFeedback } = useAppReview(data, () => {
    setTall(true)
    sheet.current?.expand()
  })
  const close = () => sheet.current?.close()

  // The step doubles as the index into HEIGHTS: 0 is the low sheet, 1 the tall one. isTall is set
  // here without waiting for onChange, so the picture makes way as the sheet starts to shrink.
  function goTo(next: 0 | 1) {
    Keyboard.dismiss()
    setStep(next)
    setTall(next === 1)
    sheet.current?.snapToIndex(next)
  }

  function answerYes() {
    sendReviewEvent(data?.events?.review_modal_user_clicked_yes)
    close()
    void rateApp()
  }

  function answerNo() {
    goTo(1)
    sendReviewEvent(data?.events?.review_modal_user_clicked_no)
  }

  // onChange keeps isTall right when the sheet's position changes by other means than goTo; a
  // negative position leaves it as it was. After feedback the sheet closes only once
  // sendFeedback's promise has been fulfilled.
  return (
    <BottomSheetModalShell
      ref={sheet}
      accessibilityLabel="Your experience"
      snapPoints={HEIGHTS}
      enableDynamicSizing={false}
      onChange={position => position >= 0 && setTall(position > 0)}
      customStyles={styles.sheet}
    >
      {step === 0 ? (
        <RatingsStepOne
          texts={data?.step1}
          isTall={isTall}
          onClose={close}
          onYes={answerYes}
          onNo={answerNo}
        />
      ) : (
        <RatingsStepTwo
          texts={data?.step2}
          onBack={() => goTo(0)}
          onSend={text => sendFeedback(text).then(close)}
        />
      )}
    </BottomSheetModalShell>
  )
}

const styles = StyleSheet.create({ sheet: { backgroundColor: Colors.white } })
