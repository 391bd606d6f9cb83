import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { lineIcon } from '@/ui/pictures/LineIcon'

const ContactBook = lineIcon(
  'M7.5 3.5h10a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-13a2 2 0 0 1 2-2Zm5 8.25a2 2 0 1 0 0-4 2 2 0 0 0 0 4ZM9 16.5c.5-1.5 1.7-2.25 3.5-2.25S15.5 15 16 16.5M3.5 8h2m-2 4h2m-2 4h2',
)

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
