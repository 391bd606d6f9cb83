import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { ms, mvs } from '@/ui/scale'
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
    minHeight: mvs(166),
    paddingVertical: mvs(1.5),
    borderRadius: ms(20.7),
  },
  card: {
    flexDirection: 'row',
    gap: ms(8),
    width: CONTENT_WIDTH - ms(3),
    minHeight: mvs(163),
    paddingLeft: ms(12),
    paddingRight: ms(4),
    paddingVertical: mvs(22),
    borderRadius: ms(20),
    backgroundColor: Colors.white,
  },
  illustration: { width: ms(56), height: mvs(92) },
  words: { flex: 1, gap: mvs(4) },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: ms(16), lineHeight: ms(24) },
  subText: { fontFamily: Fonts.manropeMedium, fontSize: ms(11), lineHeight: ms(17), color: Colors.grey80 },
  button: { marginTop: 'auto', width: ms(128), height: ms(40) },
})
