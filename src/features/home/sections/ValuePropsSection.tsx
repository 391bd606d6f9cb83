/*
 * Lays out a section's widgets side by side, each as an icon above a centred text of two parts.
 * The position is part of the React key, so two widgets with the same key stay apart.
 */
import { StyleSheet, View } from 'react-native'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** A row of the company's promises. */
export const ValuePropsSection = ({ data: section }: SectionProps) => (
  <View style={styles.row}>
    {section.data?.widgets?.map(({ key, title, subText, iconUrl }, position) => (
      <ValuePropsWithIcon key={`${key} ${position}`} title={title} subText={subText} iconURL={iconUrl} />
    ))}
  </View>
)

function ValuePropsWithIcon({
  title,
  subText,
  iconURL,
}: {
  title?: string
  subText?: string
  iconURL?: string
}) {
  // A promise is shown whole or not at all: if one of the three is missing or empty, it takes no
  // room and the row spreads out the others.
  if (!title || !subText || !iconURL) return null
  return (
    <View style={styles.promise}>
      <BaseImage source={{ uri: iconURL }} resizeMode="contain" customStyle={styles.icon} />
      <Text style={styles.title}>
        {title}
        {'\n'}
        <Text style={styles.subText}>{subText}</Text>
      </Text>
    </View>
  )
}

/**
 * Shared by both parts of the text, so that they differ in font but keep the same size and line
 * height.
 */
const line = { fontSize: H(12), lineHeight: V(16) }

/**
 * The promises may shrink, so a long text wraps instead of pushing the row past its margins.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: SIDE_MARGIN,
  },
  promise: { flexShrink: 1, alignItems: 'center', gap: H(4) },
  icon: { width: H(40), height: H(40) },
  title: { ...line, fontFamily: Fonts.manropeMedium, textAlign: 'center' },
  subText: { ...line, fontFamily: Fonts.manropeExtraBold },
})
