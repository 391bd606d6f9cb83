/*
 * Draws a fixed placeholder without props or state: a short bar for a heading, then three
 * shimmering cards, each with one bar above three rows of two.
 */
import { StyleSheet, View } from 'react-native'
import { Gap, ShimmeringCard } from '@/features/health-records/cards/ShimmeringCard'

/** Stands in for a member's values while they load. It has the shape of their cards. */
export const LoadingParameters = () => (
  <View style={styles.list}>
    <Gap width={150} height={12} />
    {[0, 1, 2].map(place => (
      <ShimmeringCard key={place}>
        <Gap width={78} height={10} />
        <View style={styles.row}>
          <Gap width="42%" height={12} />
          <Gap width={76} height={20} />
        </View>
        <View style={styles.row}>
          <Gap width={82} height={10} />
          <Gap width={64} height={10} />
        </View>
        <View style={styles.row}>
          <Gap width={64} height={14} />
          <Gap width={16} height={16} />
        </View>
      </ShimmeringCard>
    ))}
  </View>
)

/**
 * The list takes the height its parent gives it and cuts off what does not fit, so on a low screen
 * the last card ends at the edge and does not cover what lies below.
 */
const styles = StyleSheet.create({
  list: { flex: 1, gap: 12, paddingTop: 16, paddingHorizontal: 20, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
