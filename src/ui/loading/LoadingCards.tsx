import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Shimmer } from '@/ui/basics/Shimmer'

type LoadingCardsProps = { heights: readonly number[]; style?: StyleProp<ViewStyle> }

/** Grey cards that hold the places of those still to come. */
export const LoadingCards = ({ heights, style }: LoadingCardsProps) => (
  <View style={[styles.cards, style]}>
    {heights.map((height, place) => (
      <Shimmer key={place} style={[styles.card, { height }]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  cards: { gap: 12, overflow: 'hidden' },
  card: { borderRadius: 12 },
})
