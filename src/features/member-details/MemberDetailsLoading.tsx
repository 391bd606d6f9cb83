import { StyleSheet, View } from 'react-native'
import { Shimmer } from '@/ui/basics/Shimmer'

export const MemberDetailsLoading = () => (
  <View style={styles.cards}>
    {[1, 2, 3, 4, 5].map(card => (
      <Shimmer key={card} style={styles.card} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  cards: { flex: 1, gap: 8, padding: 16, overflow: 'hidden' },
  card: { height: 100, borderRadius: 12 },
})
