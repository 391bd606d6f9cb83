import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { BackLink } from '@/ui/bars/BackLink'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'

/** The first card's outline, where the card will be. On a slow connection it stands for long: the way back is there. */
export function ProductPlaceholder() {
  const navigation = useNavigation()
  const paddingTop = useEdgeInset('top') + 4
  return (
    <View style={[styles.layer, { paddingTop }]}>
      {navigation.canGoBack() && <BackLink onPress={() => navigation.isFocused() && navigation.goBack()} />}
      <View accessible role="progressbar" aria-label="Loading" style={styles.outline}>
        <Shimmer style={styles.block} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, paddingHorizontal: H(20), backgroundColor: Colors.white },
  outline: { marginTop: 4 + H(16) },
  block: { width: '100%', height: V(250), borderRadius: H(20) },
})
