/*
 * Lets the customer choose a cancellation reason from the list that ReasonsProvider holds, or
 * write one of their own. A press on a row goes through `pick`, which stores the choice and
 * empties the text field; the button goes through `proceed`, which reports to analytics and then
 * hands the words to the owner. The choice and the text live in this component's state, while the
 * keyboard's height shapes the layout and decides what a touch beside the card does.
 */
import { useRef, useState } from 'react'
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderReason } from '@/core/api/ordersApi'
import { useReasonsInfo } from '@/features/order-tracking/ReasonsProvider'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { AppInput } from '@/ui/inputs/AppInput'
import { RoundCheckOff, RoundCheckOn } from '@/ui/pictures/checks'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useKeyboardHeight } from '@/ui/useKeyboardHeight'

type ReasonForCancellationModalProps = {
  /**
   * Hiding the dialog through this alone keeps the choice and the text, since both are state of
   * the component and last until it is unmounted.
   */
  visible: boolean
  /** Called with the reason in words: the customer's own, or one from the list. */
  onProceed: (explanation: string) => void
  onClose: () => void
  /**
   * Used for the analytics event alone; `onProceed` doesn't receive it.
   */
  orderId?: RecordId
  /** Called at each choice. */
  trackingFunction?: (reason: string) => void
  customStyles?: {
    cityItem?: StyleProp<ViewStyle>
    radioIcon?: StyleProp<ViewStyle>
    cityName?: StyleProp<TextStyle>
  }
}

const TITLE = 'Reason for Cancellation'
/**
 * Added after the list's reasons, so there is a way to answer even when the list is empty. Its
 * `id` is what marks the choice as own words, and its `reason` is both the row's text and the
 * value sent to analytics.
 */
const OTHER: OrderReason = { id: 'other', reason: 'Reason not listed here' }
const MOST_CHARACTERS = 200
/** The height of the list while the keyboard is up. */
const LOW_LIST = 220

/** Asks why an order is to be cancelled. Its owner removes it to close it, so that it opens without a choice. */
export function ReasonForCancellationModal(props: ReasonForCancellationModalProps) {
  const { visible, onProceed, onClose, orderId, trackingFunction, customStyles } = props
  // The empty default covers the time before there are reasons, and a list that never came: the
  // dialog then offers the OTHER row by itself.
  const { cancellationReasons = [] } = useReasonsInfo()
  const [selected, setSelected] = useState<OrderReason>()
  const [ownWords, setOwnWords] = useState('')
  const list = useRef<ScrollView>(null)
  const keyboardHeight = useKeyboardHeight()
  const isOther = selected?.id === OTHER.id
  // A listed reason is complete at once. Own words need at least one character that isn't white
  // space, so '  ' keeps the button disabled.
  const isIncomplete = !selected || (isOther && !ownWords.trim())
  // Brings the text field into view at the end of the list. It is called when the content grows
  // because the field appears, and when the list is laid out again with the keyboard up.
  const showEnd = () => list.current?.scrollToEnd({ animated: true })

  // A press on the row that is already chosen runs this too, so it empties the field and calls
  // `trackingFunction` once more.
  function pick(reason: OrderReason) {
    setSelected(reason)
    // `proceed` prefers own words to the listed reason, so text left over from an earlier choice
    // would be sent in place of the reason picked now.
    setOwnWords('')
    trackingFunction?.(reason.reason)
  }

  function proceed() {
    // The button is disabled without a choice; this check also lets TypeScript treat `selected` as
    // defined below.
    if (!selected) return
    MixpanelInstanceEvent('Order Cancelled', { oms_request_id: orderId, reason: selected.reason })
    // For '  My mother is ill \n' the owner gets 'My mother is ill'. For a listed reason
    // `ownWords` is empty, so the reason's own text goes out.
    onProceed(ownWords.trim() || selected.reason)
  }

  return (
    <DialogWindow
      isVisible={visible}
      accessibilityLabel={TITLE}
      // A touch beside the card may only have been meant for the keyboard.
      onClose={() => (keyboardHeight > 0 ? Keyboard.dismiss() : onClose())}
      isBlurred
      style={{ paddingBottom: keyboardHeight }}
    >
      <View
        onStartShouldSetResponder={() => {
          // Asked when a touch starts on the card and no view deeper inside has claimed it, which
          // makes a touch on the bare card put the keyboard away.
          Keyboard.dismiss()
          // The card must not become the responder itself; it just uses the question as a signal
          // that a touch has begun.
          return false
        }}
        style={styles.card}
      >
        <View style={styles.header}>
          <Heading style={styles.title}>{TITLE}</Heading>
          <CloseButton onPress={onClose} />
        </View>
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => isOther && showEnd()}
          onLayout={() => keyboardHeight > 0 && showEnd()}
          style={[styles.list, keyboardHeight > 0 && styles.lowList]}
        >
          <View role="radiogroup" aria-label={TITLE}>
            {[...cancellationReasons, OTHER].map(reason => {
              // Compared by `id` and not by object, so the mark stays on the row if the provider
              // delivers the same reasons as new objects.
              const isSelected = reason.id === selected?.id
              const Check = isSelected ? RoundCheckOn : RoundCheckOff
              return (
                <BasePressable
                  key={String(reason.id)}
                  accessibilityRole="radio"
                  aria-checked={isSelected}
                  onPress={() => pick(reason)}
                  customStyle={[styles.row, customStyles?.cityItem]}
                >
                  <View style={customStyles?.radioIcon}>
                    <Check size={32} />
                  </View>
                  <Text style={[styles.reason, customStyles?.cityName]}>{reason.reason}</Text>
                </BasePressable>
              )
            })}
          </View>
          {isOther && (
            <AppInput
              multiline
              noShadow
              accessibilityLabel="Your reason"
              testID="enter-reason"
              placeholder="Please tell us the reason!"
              maxLength={MOST_CHARACTERS}
              value={ownWords}
              onChangeText={setOwnWords}
              style={styles.field}
            />
          )}
        </ScrollView>
        <View style={styles.button}>
          <SubmitButton
            buttonText="Proceed"
            textStyle={styles.buttonText}
            disabled={isIncomplete}
            onSubmit={proceed}
          />
        </View>
      </View>
    </DialogWindow>
  )
}

/**
 * The field's height follows the system's text size upwards but not downwards: a scale of 1.5
 * gives 105, a scale of 0.8 still gives 70. `lowList` caps the list while the keyboard is up, and
 * `flexShrink` lets it give way to the header and the button.
 */
const styles = StyleSheet.create({
  card: { ...dialogCard, padding: H(20) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(12) },
  title: { flexShrink: 1, fontSize: H(18) },
  list: { flexGrow: 0, flexShrink: 1, marginTop: V(12) },
  lowList: { maxHeight: LOW_LIST },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: H(8) },
  reason: { flex: 1, fontSize: H(14), lineHeight: H(20) },
  field: {
    width: '100%',
    height: 70 * Math.max(system.fontScale, 1),
    marginTop: V(4),
    paddingHorizontal: H(12),
    textAlignVertical: 'top',
  },
  button: { height: 50, marginTop: V(16) },
  buttonText: { fontSize: H(16) },
})
