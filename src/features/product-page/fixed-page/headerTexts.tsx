/*
 * Draws the three texts at the top of the fixed page: the product's name, its other names and its
 * description. Each component needs both its switch and a text that is not empty, and otherwise
 * renders nothing, so the parent can pass optional fields straight through.
 */
import { StyleSheet, View } from 'react-native'
import { CapitalizeFirstLetter } from '@/core/text'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'
import { Text } from '@/ui/text/Text'

export function HeaderTitle({ isVisible, title }: { isVisible?: boolean; title?: string }) {
  if (!isVisible || !title) return null
  return (
    <AppText accessibilityRole="header" style={styles.title}>
      {title}
    </AppText>
  )
}

const Dashes = () => <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.deepGreen40} />

export function HeaderAlternate({ isVisible, alternative }: { isVisible?: boolean; alternative?: string[] }) {
  // A missing list gives undefined and an empty one gives "", and the check below hides the block
  // for both. ["LFT", "Liver Panel"] reads "LFT, Liver Panel".
  const names = alternative?.join(', ')
  if (!isVisible || !names) return null
  // The names are nested inside the outer text, so they flow on in the same paragraph and change
  // nothing but the font. The no-break space keeps a wider distance before them.
  return (
    <View style={styles.alternate}>
      <Dashes />
      <Text style={blockStyles.text}>
        {'Also Known as\u00a0 '}
        <Text style={styles.names}>{names}</Text>
      </Text>
      <Dashes />
    </View>
  )
}

export function HeaderDescription({ isVisible, description }: { isVisible?: boolean; description?: string }) {
  if (!isVisible || !description) return null
  return <AppText style={styles.description}>{CapitalizeFirstLetter(description)}</AppText>
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.montserratBold, fontSize: 18, lineHeight: 26, color: Colors.grey140 },
  alternate: { gap: 8 },
  names: { fontFamily: Fonts.montserratSemiBold },
  description: { fontFamily: Fonts.montserratMedium, fontSize: 14, lineHeight: 22, color: Colors.grey80 },
})
