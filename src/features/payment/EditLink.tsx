import { StyleSheet } from 'react-native'
import type { EventName } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type EditLinkProps = {
  /** The name of the edited part, for screen readers. */
  subject: string
  event: EventName
  onPress: () => void
}

/** Leads back into the booking, to the step where something was chosen. */
export const EditLink = ({ subject, event, onPress }: EditLinkProps) => (
  <BasePressable
    accessibilityLabel={`Edit ${subject}`}
    hitSlop={10}
    onPress={() => {
      sendToAllServices(event)
      onPress()
    }}
  >
    <Text style={styles.label}>Edit</Text>
  </BasePressable>
)

const styles = StyleSheet.create({
  label: {
    fontFamily: Fonts.manropeBold,
    fontSize: H(13),
    lineHeight: H(20),
    color: Colors.deepGreen100,
    textDecorationLine: 'underline',
  },
})
