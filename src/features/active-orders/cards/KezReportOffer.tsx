import { StyleSheet, View } from 'react-native'
import { BUTTON_HEIGHT } from '@/features/active-orders/cards/cardLayout'
import { OrderWords } from '@/features/active-orders/cards/OrderWords'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import { KezReport } from '@/features/active-orders/pictures/KezReport'
import { sparkles } from '@/features/active-orders/pictures/sparkles'
import { TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

/** A finished order whose report can also be read as an interactive page. */
export const KezReportOffer = ({ item }: { item: ActiveOrderCardItem }) => (
  <>
    <View style={styles.report}>
      <KezReport />
      <View style={styles.words}>
        <OrderWords title="Reports ready" item={item} />
      </View>
    </View>
    <View style={styles.buttons}>
      <BasePressable onPress={() => item.onPress()} customStyle={styles.link}>
        <KitText style={styles.linkText}>View Details</KitText>
      </BasePressable>
      <View style={styles.button}>
        <KitAppButton
          type="primary"
          size="large"
          fluid
          label="View Kez Report"
          rightIcon={<AnimationPlayer document={sparkles} loop style={styles.icon} />}
          enableSlideAnimation
          playAnimation={item.playAnimation}
          buttonContentWrapperStyle={styles.buttonContent}
          onPress={() => item.onNewReportsPress?.()}
        />
      </View>
    </View>
  </>
)

const styles = StyleSheet.create({
  report: { flexDirection: 'row', alignItems: 'center', gap: H(20) },
  words: { width: H(170) * TEXT_GROWTH, flexShrink: 1 },
  // If they don't fit side by side, the button goes below the link.
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: H(8),
    marginTop: V(16),
  },
  link: { height: BUTTON_HEIGHT, justifyContent: 'center' },
  linkText: { color: Colors.deepGreen100, fontFamily: Fonts.manropeSemiBold, fontSize: H(14) },
  button: { height: BUTTON_HEIGHT, flexGrow: 1, flexBasis: H(154) * TEXT_GROWTH },
  buttonContent: { marginHorizontal: H(8) },
  icon: { width: 20, height: 20 },
})
