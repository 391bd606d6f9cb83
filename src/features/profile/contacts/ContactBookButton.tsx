import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { sign } from '@/ui/pictures/Sign'

const ContactBook = sign('contactBook')

/** Stands in the field of a doctor's name, and opens the contact picker. */
export const ContactBookButton = ({ size, onPress }: { size?: number; onPress: () => void }) => (
  <BasePressable
    accessibilityLabel="Choose from your contacts"
    testID="order-contact-picker"
    hitSlop={12}
    onPress={onPress}
  >
    <ContactBook size={size} color={Colors.green120} />
  </BasePressable>
)
