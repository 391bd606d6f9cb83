import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackLink } from '@/ui/bars/BackLink'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'

/** The first card's outline, where the card will be. */
export const ProductPlaceholder = () => (
  <EmptyProductPage>
    <View accessible role="progressbar" aria-label="Loading" style={styles.outline}>
      <Shimmer style={styles.block} />
    </View>
  </EmptyProductPage>
)

/** Without a document the page may stand for long, or for good: the way back is there. */
export function EmptyProductPage({ children }: { children?: ReactNode }) {
  const navigation = useNavigation()
  const paddingTop = useEdgeInset('top') + 4
  return (
    <View style={[styles.layer, { paddingTop }]}>
      {navigation.canGoBack() && <BackLink onPress={() => navigation.isFocused() && navigation.goBack()} />}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, paddingHorizontal: H(20), backgroundColor: Colors.white },
  outline: { marginTop: 4 + H(16) },
  block: { width: '100%', height: V(250), borderRadius: H(20) },
})
