import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type AppUpdateCardProps = { IconUrl: string; title: string; subText: string; onUpdatePress: () => void }

export const AppUpdateCard = ({ IconUrl, title, subText, onUpdatePress }: AppUpdateCardProps) => (
  <LinearGradient
    colors={[Colors.green100, Colors.orange100]}
    locations={[0.07, 0.8]}
    start={{ x: 1, y: 0 }}
    end={{ x: 0, y: 0 }}
    style={styles.rim}
  >
    <View style={styles.card}>
      <BaseImage source={{ uri: IconUrl }} resizeMode="contain" customStyle={styles.illustration} />
      <View style={styles.words}>
        <Text role="heading" numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} adjustsFontSizeToFit style={styles.subText}>
          {subText}
        </Text>
        <View style={styles.button}>
          <KitAppButton label="Update" type="primary" size="small" fluid onPress={onUpdatePress} />
        </View>
      </View>
    </View>
  </LinearGradient>
)

const styles = StyleSheet.create({
  rim: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: CONTENT_WIDTH,
    minHeight: V(166),
    paddingVertical: V(1.5),
    borderRadius: H(20.7),
  },
  card: {
    flexDirection: 'row',
    gap: H(8),
    width: CONTENT_WIDTH - H(3),
    minHeight: V(163),
    paddingLeft: H(12),
    paddingRight: H(4),
    paddingVertical: V(22),
    borderRadius: H(20),
    backgroundColor: Colors.white,
  },
  illustration: { width: H(56), height: V(92) },
  words: { flex: 1, gap: V(4) },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(16), lineHeight: H(24) },
  subText: { fontFamily: Fonts.manropeMedium, fontSize: H(11), lineHeight: H(17), color: Colors.grey80 },
  button: { marginTop: 'auto', width: H(128), height: H(40) },
})
