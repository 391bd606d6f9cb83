import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type RequestRowProps = { id: RecordId; goToOrderDetails: () => void }

/** The order's number, and a link to its details. */
export const RequestRow = ({ id, goToOrderDetails }: RequestRowProps) => (
  <View style={styles.row}>
    <Text style={styles.text}>
      {'Request id:\u00a0'}
      <Text style={styles.id}>{id}</Text>
    </Text>
    <BasePressable accessibilityRole="link" onPress={goToOrderDetails} customStyle={styles.link}>
      <Text style={styles.linkText}>Order Details</Text>
      <ChevronRight size={16} color={Colors.deepGreen100} />
    </BasePressable>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: H(12),
    marginVertical: -H(4),
  },
  text: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(13) },
  id: { color: Colors.grey100, fontFamily: Fonts.manropeBold, fontSize: H(13) },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
  linkText: { color: Colors.deepGreen100, fontFamily: Fonts.manropeBold, fontSize: H(13) },
})
