import { StyleSheet } from 'react-native'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H } from '@/ui/scale'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

/** Lays out an order's title, from `OrderStanding`, and the sentence below it, from `orderStates.ts`. */
export const OrderWords = ({ title, item }: { title: string; item: ActiveOrderCardItem }) => (
  <>
    <KitText style={styles.title}>{title}</KitText>
    <TextWithBoldParts
      sentence={item.description}
      boldTexts={item.descriptionBoldText}
      style={styles.description}
      boldStyle={styles.bold}
    />
  </>
)

const words = { color: Colors.grey100, fontSize: H(12), lineHeight: H(17) }

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(14), lineHeight: H(20) },
  description: { ...words, marginTop: 4, fontFamily: Fonts.manropeMedium },
  bold: { ...words, fontFamily: Fonts.manropeExtraBold },
})
