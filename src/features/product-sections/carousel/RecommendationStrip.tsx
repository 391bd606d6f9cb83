/*
 * Shows one line of recommendation beside an icon, on a grey band that fades out towards the
 * right. A shimmer takes its place while the text is loading.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { RecommendationIcon } from '@/features/product-sections/pictures/cardIcons'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

export function RecommendationStrip({ text, loading }: { text?: string; loading: boolean }) {
  if (loading) return <Shimmer style={styles.placeholder} />
  // The grey fades to its own colour at zero opacity, and is gone at 60% of the slightly tilted
  // way across.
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

/**
 * The text may shrink, so a long one wraps beside the icon, and the strip grows from its minimum
 * height.
 */
const styles = StyleSheet.create({
  placeholder: {
    width: '85%',
    height: H(26),
    alignSelf: 'center',
    marginBottom: H(20),
    borderRadius: H(10),
  },
  strip: {
    minHeight: V(26),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(7),
    marginBottom: V(16),
    paddingHorizontal: H(25),
  },
  text: { flexShrink: 1, fontFamily: Fonts.manropeMedium, fontSize: H(12) },
})
