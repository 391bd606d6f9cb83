import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { RecommendationIcon } from '@/features/product-sections/pictures/cardIcons'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { ms, mvs } from '@/ui/scale'

export function RecommendationStrip({ text, loading }: { text?: string; loading: boolean }) {
  if (loading) return <Shimmer style={styles.placeholder} />
  return (
    <LinearGradient
      colors={[Colors.grey10, withOpacity(Colors.grey10, 0)]}
      locations={[0, 0.6]}
      start={{ x: 0, y: 0.45 }}
      end={{ x: 1, y: 0.55 }}
      style={styles.strip}
    >
      <RecommendationIcon />
      <KitText style={styles.text}>{text}</KitText>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  placeholder: {
    width: '85%',
    height: ms(26),
    alignSelf: 'center',
    marginBottom: ms(20),
    borderRadius: ms(10),
  },
  strip: {
    minHeight: mvs(26),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ms(7),
    marginBottom: mvs(16),
    paddingHorizontal: ms(25),
  },
  text: { flexShrink: 1, fontFamily: Fonts.manropeMedium, fontSize: ms(12) },
})
