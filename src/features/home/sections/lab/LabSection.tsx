/*
 * Sets a title between two fading lines, above the carousel of laboratory slides. The entries pass
 * through labSlides first, so the carousel gets at least one slide whatever the section's data
 * hold. The title also serves as the carousel's label.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { LabBannerCarousel } from '@/features/home/sections/lab/LabBannerCarousel'
import { labSlides } from '@/features/home/sections/lab/labSlides'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The company's laboratories, in a tall card to swipe through. */
export function LabSection({ data: section, loading }: SectionProps) {
  // A section without data still draws: the title is left out, the two lines stay, and labSlides
  // gives three empty slides.
  const { title, bannerData } = section.data ?? {}
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <PageBreakDivider width={70} reverse />
        {Boolean(title) && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        <PageBreakDivider width={70} />
      </View>
      <LabBannerCarousel entries={labSlides(bannerData)} label={title} loading={loading} />
    </View>
  )
}

/** A line that fades to the right, or reversed to the left. */
const PageBreakDivider = ({ width, reverse }: { width: number; reverse?: boolean }) => (
  <LinearGradient
    colors={[Colors.grey40, withOpacity(Colors.grey40, 0)]}
    start={{ x: reverse ? 1 : 0, y: 0 }}
    end={{ x: reverse ? 0 : 1, y: 0 }}
    style={[styles.divider, { width: H(width) }]}
  />
)

/**
 * When a long title needs room, the dividers' flexShrink of 100 against the title's 1 makes the
 * lines give way first. The title then wraps in the width that is left.
 */
const styles = StyleSheet.create({
  section: { marginHorizontal: SIDE_MARGIN, gap: V(24) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(8) },
  title: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: H(18), textAlign: 'center' },
  divider: { height: 1, flexShrink: 100 },
})
