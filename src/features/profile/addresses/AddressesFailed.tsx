import { View } from 'react-native'
import { SectionFailed } from '@/ui/failures/SectionFailed'

/** In a list whose rows keep clear of the edges by themselves. */
export const AddressesFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={{ marginHorizontal: -16 }}>
    <SectionFailed text="We couldn’t load your addresses." onRetry={onRetry} />
  </View>
)
