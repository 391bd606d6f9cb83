/*
 * Draws a section's title in one common style.
 */
import { StyleSheet } from 'react-native'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H } from '@/ui/scale'

export function SectionHeading({ title }: { title?: string }) {
  // The header role is set only with a title, so that screen readers don't announce a heading
  // without words.
  return (
    <KitText accessibilityRole={title ? 'header' : undefined} style={styles.heading}>
      {title}
    </KitText>
  )
}

const styles = StyleSheet.create({
  heading: {
    marginHorizontal: SIDE_MARGIN,
    marginBottom: H(20),
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(18),
    lineHeight: H(24),
  },
})
