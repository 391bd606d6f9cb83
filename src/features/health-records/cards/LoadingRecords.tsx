/*
 * Draws as many shimmering cards as asked for, each with gaps where a record's date, sign, two
 * lines of text and button will be. The places serve as keys, which is enough because the cards
 * are identical and keep no order of their own. A count of 0 leaves an empty list.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Gap, ShimmeringCard } from '@/features/health-records/cards/ShimmeringCard'

/** Stands in for a list of records that is still loading. It has the shape of their cards. */
export const LoadingRecords = ({ count, style }: { count: number; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.list, style]}>
    {Array.from({ length: count }, (_, place) => (
      <ShimmeringCard key={place}>
        <Gap width={84} height={10} />
        <View style={styles.subject}>
          <Gap width={40} height={40} style={styles.sign} />
          <View style={styles.names}>
            <Gap width="46%" height={12} />
            <Gap width="30%" height={10} />
          </View>
        </View>
        <Gap width="100%" height={34} style={styles.button} />
      </ShimmeringCard>
    ))}
  </View>
)

/**
 * `overflow` cuts off the cards that don't fit when the caller's style limits the height. The
 * sign's radius is half of its 40, which makes it a circle.
 */
const styles = StyleSheet.create({
  list: { gap: 12, overflow: 'hidden' },
  subject: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: { borderRadius: 20 },
  names: { flex: 1, gap: 8 },
  button: { borderRadius: 8 },
})
