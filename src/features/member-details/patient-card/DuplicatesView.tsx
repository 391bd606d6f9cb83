/*
 * Draws the panel of a patient's duplicate items: each with its struck-through price and the item
 * that includes it, then the amount saved. Without duplicates nothing is drawn, and while prices
 * load one shimmering block stands in for the whole panel. The panel reports its layout through
 * `onLayout`, and the height kept from it sizes that block, so the card below need not jump when
 * the two change places.
 */
import { StyleSheet, View } from 'react-native'
import type { PatientDuplicate } from '@/core/api/estimationRecords'
import { WarningSign } from '@/features/member-details/pictures/memberSigns'
import { Shimmer } from '@/ui/basics/Shimmer'
import { useLastHeight } from '@/ui/basics/useLastHeight'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type DuplicatesViewProps = { duplicates?: PatientDuplicate[]; amountSaved: number; isLoading: boolean }

/** The items that another item of the same patient already includes. */
export function DuplicatesView({ duplicates, amountSaved, isLoading }: DuplicatesViewProps) {
  // Stands above both early returns, because React needs the same hooks to run in the same order
  // on each render.
  const [height, onLayout] = useLastHeight()
  // Comes before the loading check, so a patient with no list or an empty list gets no placeholder
  // either.
  if (!duplicates?.length) return null
  if (isLoading) return <DuplicatesViewLoading noOfDuplicates={duplicates.length} height={height} />
  return (
    <View onLayout={onLayout} style={styles.panel}>
      <Text style={styles.title}>Duplicate Items (Removed from cart)</Text>
      {duplicates.map(product => (
        <ProductView key={keyOf(product)} product={product} />
      ))}
      <SaveCardView amount={amountSaved} />
    </View>
  )
}

/**
 * Both ids are needed, since the same test can come from different packages: test 12 of package 7
 * gives `12-7`. Two entries with the same pair would share a key, and React needs keys to differ
 * among siblings.
 */
const keyOf = ({ test }: PatientDuplicate) => `${test.master_test_id}-${test.master_package_id}`

/**
 * Until a height has been measured, the block allows 60 scaled units for each item, so three
 * duplicates give `V(60) * 3`.
 */
const DuplicatesViewLoading = ({ noOfDuplicates, height }: { noOfDuplicates: number; height?: number }) => (
  <Shimmer style={[styles.placeholder, { height: height ?? V(60) * noOfDuplicates }]} />
)

/**
 * `accessible` makes a screen reader treat the item, its price and the reason as one element. A
 * price of 0 is still shown, because the test is against `undefined`. `Boolean` keeps an empty
 * name from ending up as a bare string inside a `View`, where React Native expects text to be in a
 * `Text`.
 */
const ProductView = ({ product: { test, duplicateOf } }: { product: PatientDuplicate }) => (
  <View accessible style={styles.product}>
    <View style={styles.row}>
      <Text style={styles.name}>{test.name}</Text>
      {test.test_price !== undefined && <Text style={styles.price}>₹{test.test_price}</Text>}
    </View>
    {Boolean(duplicateOf?.name) && (
      <View style={styles.reason}>
        <WarningSign size={H(10)} />
        <Text style={styles.included}>Included in {duplicateOf?.name}</Text>
      </View>
    )}
  </View>
)

const SaveCardView = ({ amount }: { amount: number }) => (
  <View style={styles.saving}>
    <Text style={styles.savingText}>
      You <Text style={styles.saved}>saved ₹{amount}</Text> from removing duplicate tests.
    </Text>
  </View>
)

/**
 * Spread first in the styles below, so that their own keys win: `saved` keeps this size and line
 * height but swaps the medium font for the bold one.
 */
const small = { fontFamily: Fonts.manropeMedium, fontSize: H(11), lineHeight: H(16) }

const styles = StyleSheet.create({
  panel: {
    gap: V(10),
    marginTop: V(12),
    padding: H(12),
    borderRadius: H(10),
    backgroundColor: Colors.orange10,
  },
  placeholder: {
    width: H(300),
    maxWidth: '100%',
    alignSelf: 'center',
    marginTop: V(12),
    borderRadius: H(10),
  },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(12) },
  product: { gap: V(2) },
  row: { flexDirection: 'row', gap: H(12) },
  name: { flex: 1, fontFamily: Fonts.manropeMedium, fontSize: H(12) },
  price: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    color: Colors.grey80,
    textDecorationLine: 'line-through',
  },
  reason: { flexDirection: 'row', alignItems: 'center', gap: H(5) },
  included: { ...small, flex: 1, color: Colors.grey80 },
  saving: {
    paddingVertical: V(8),
    paddingHorizontal: H(6),
    borderRadius: H(8),
    backgroundColor: Colors.white,
  },
  savingText: { ...small, textAlign: 'center' },
  saved: { ...small, fontFamily: Fonts.manropeBold, color: Colors.deepGreen100 },
})
