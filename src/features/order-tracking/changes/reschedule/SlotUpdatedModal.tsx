/*
 * Shows a confirmation dialog saying that an order's collection slot has moved, with the order's
 * id and the new time in bold. It keeps no state: the caller decides when it is visible and what
 * its single button does.
 */
import { StyleSheet } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import { ConfirmationDialog } from '@/features/order-tracking/ConfirmationDialog'
import { slotUpdatedAnimation } from '@/features/order-tracking/pictures/calendarAnimations'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

type SlotUpdatedModalProps = {
  visible: boolean
  /** The order's id. */
  id: RecordId
  /** The new slot, in UTC. */
  time: string
  /**
   * The dialog gets no other handler from here, so this is the only way its caller hears from the
   * customer.
   */
  onTrackOrder: () => void
}

/**
 * The bold texts follow the order of the placeholders, id first. A time that gives no formatted
 * text becomes an empty string.
 */
export function SlotUpdatedModal({ visible, id, time, onTrackOrder }: SlotUpdatedModalProps) {
  return (
    <ConfirmationDialog
      isVisible={visible}
      animation={slotUpdatedAnimation}
      size={100}
      title="Slot Updated"
      button={{ label: 'Track Order', name: 'Track Order', onPress: onTrackOrder }}
    >
      <TextWithBoldParts
        sentence="The collection slot for your order {0} has been updated to {1}"
        boldTexts={[String(id), formatTimeToIST(time, 'Do MMMM [at] h:mm A') ?? '']}
        style={styles.text}
        boldStyle={styles.bold}
      />
    </ConfirmationDialog>
  )
}

const styles = StyleSheet.create({
  text: { marginTop: V(8), color: Colors.grey80, fontSize: H(14), lineHeight: H(22), textAlign: 'center' },
  bold: { color: Colors.grey100, fontFamily: Fonts.montserratBold },
})
