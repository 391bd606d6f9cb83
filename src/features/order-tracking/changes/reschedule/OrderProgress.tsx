/*
 * Covers the screen with a dialog while an order is under way: ProcessingView during 'loading',
 * SuccessView after that. The owner moves it on through `formStatus` and learns through
 * `onAnimationFinish` that the success has been shown.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ProcessingView } from '@/features/order-tracking/changes/reschedule/ProcessingView'
import { renderOrderSuccessText } from '@/features/order-tracking/changes/reschedule/renderOrderSuccessText'
import { SuccessView } from '@/features/order-tracking/changes/reschedule/SuccessView'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'

export type OrderProgressProps = {
  formStatus: 'loading' | 'success'
  requestStatus?: string
  onAnimationFinish?: () => void
}

/**
 * The card's least height: in a window 800 high it is 320. Longer content can make it taller.
 */
const SHARE_OF_WINDOW = 0.4

/**
 * DialogWindow gets this as its `onClose`, so a request to close has no effect.
 */
const stayOpen = () => {}

/** Shows that an order is being sent, and that it has arrived. Nobody can close it meanwhile. */
export function OrderProgress({ formStatus, requestStatus, onAnimationFinish }: OrderProgressProps) {
  const { height } = useWindowDimensions()
  // 'scheduled' has its own header below; any other status, or none, reads 'Order placed'.
  const [text1, text2] = renderOrderSuccessText(requestStatus)
  return (
    <DialogWindow isVisible accessibilityLabel="Your order" onClose={stayOpen}>
      <View style={[styles.card, { minHeight: height * SHARE_OF_WINDOW }]}>
        {formStatus === 'loading' ? (
          <ProcessingView />
        ) : (
          <SuccessView
            header={requestStatus === 'scheduled' ? 'Order scheduled' : 'Order placed'}
            text1={text1}
            text2={text2}
            onAnimationFinish={onAnimationFinish}
          />
        )}
      </View>
    </DialogWindow>
  )
}

const styles = StyleSheet.create({
  card: { ...dialogCard, overflow: 'hidden' },
})
