/*
 * Tells the customer that the chosen day is fully booked and offers a button that calls
 * `handleSupport`, without passing it the press event.
 */
import { StyleSheet, View } from 'react-native'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { SupportChat } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/** Stands in the place of the times, on a day that has none left. */
export const SlotsNotAvailableView = ({ handleSupport }: { handleSupport: () => void }) => (
  <View style={styles.view}>
    <SlotGone width={H(100)} />
    <Heading style={styles.heading}>All Slots Booked</Heading>
    <Text style={styles.text}>
      Sorry! All slots for the selected date are booked. Please contact support for assistance.
    </Text>
    <AppButton
      type="primary"
      size="medium"
      label="Contact support"
      rightIcon={<SupportChat size={H(20)} color={Colors.white} />}
      buttonStyle={styles.button}
      shadowStyle={styles.button}
      onPress={() => handleSupport()}
    />
  </View>
)

/**
 * `button` is given to both the button and its shadow, so a new width here changes the two
 * together; otherwise the shadow would stick out or fall short. The minimum height keeps the view
 * from collapsing to its text where the rows of times would stand.
 */
const styles = StyleSheet.create({
  view: { minHeight: H(200), alignItems: 'center', gap: H(4) },
  heading: { fontSize: H(16), lineHeight: H(24), textAlign: 'center' },
  text: {
    marginBottom: H(12),
    color: Colors.grey80,
    fontSize: H(12),
    lineHeight: H(18),
    textAlign: 'center',
  },
  button: { width: H(250) },
})
