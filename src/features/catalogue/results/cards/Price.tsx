import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * The price that the customer pays, exactly as it is given. `ResultCard` adds the list price and the discount. It is
 * one text, so that screen readers read it as one.
 */
export const Price = ({ price }: { price?: number | string }) =>
  price !== undefined && (
    <Text style={styles.sign}>
      ₹<Text style={styles.amount}>{price}</Text>
    </Text>
  )

const bold = { fontFamily: Fonts.montserratBold, color: Colors.grey140 }

const styles = StyleSheet.create({
  sign: { ...bold, marginLeft: 8, fontSize: H(14) },
  amount: { ...bold, fontSize: H(16) },
})
