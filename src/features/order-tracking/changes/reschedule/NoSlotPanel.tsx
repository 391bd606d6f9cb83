/*
 * Explains why no slot can be booked and offers one button that leads on. `why` picks an entry of
 * PANELS; its picture and texts go to PageMessage and its button label to AppButton. What the
 * press does is up to the owner.
 */
import { StyleSheet, View } from 'react-native'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { PageMessage } from '@/ui/basics/PageMessage'
import { AppButton } from '@/ui/buttons/AppButton'
import { LocationUnserviceable } from '@/ui/pictures/LocationUnserviceable'
import { H, V } from '@/ui/scale'

/**
 * The keys are also the allowed values of `why`, so a new entry here widens the prop's type by
 * itself.
 */
const PANELS = {
  unserviceable: {
    picture: <LocationUnserviceable width={H(100)} height={H(104)} />,
    title: 'Your location is currently unserviceable',
    text: "Sorry! We're not serving your area at the moment",
    button: 'Select another location',
  },
  taken: {
    picture: <SlotGone width={H(130)} />,
    title: 'Slot unavailable',
    text: 'Sorry! The slot you were booking may not be available. Please try booking another slot.',
    button: 'Book another slot',
  },
}

type NoSlotPanelProps = { why: keyof typeof PANELS; onPress?: () => void }

/** Shown in place of the slots: the reason why there are none, and a button for the next step. */
export function NoSlotPanel({ why, onPress }: NoSlotPanelProps) {
  // The label is taken out first because the rest is spread into PageMessage, which is to receive
  // the message alone.
  const { button, ...message } = PANELS[why]
  return (
    <View style={styles.panel}>
      <PageMessage {...message}>
        <View style={styles.button}>
          <AppButton type="secondary" size="large" label={button} onPress={() => onPress?.()} />
        </View>
      </PageMessage>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { minHeight: 290 },
  button: { marginTop: V(12) },
})
