import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { Icon } from '@/ui/basics/Icon'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'

/** The small bar above a web page. */
export const BackBar = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.bar, { paddingTop: useEdgeInset('top') }]}>
    <Icon
      icon={<ChevronLeft size={V(20)} color={Colors.slate} />}
      iconText="Back"
      iconContainerStyles={styles.back}
      iconTextStyle={styles.text}
      iconTextContainerStyle={styles.textBox}
      role="button"
      aria-label="Back"
      onPress={onPress}
    />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    backgroundColor: Colors.white,
    boxShadow: `0 2px 4px ${system.os === 'ios' ? withOpacity(Colors.black, 0.06) : withOpacity(Colors.steel, 0.5)}`,
  },
  // The room around the sign is pressed too.
  back: { paddingHorizontal: H(16), paddingVertical: V(16) },
  text: {
    fontFamily: Fonts.montserratMedium,
    fontSize: H(12),
    lineHeight: V(16),
    color: Colors.slate,
    paddingBottom: V(2),
  },
  textBox: { marginLeft: H(4), alignItems: 'center', justifyContent: 'center' },
})
