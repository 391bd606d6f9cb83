/*
 * Shows a section title with an optional picture beside it. The variant picks the picture:
 * 'default' has none, 'flask' has the flask, and the remaining values get the DNA drawing. The
 * other props are gathered into one rich text, which MarkedText draws in the look defined here.
 */
import { StyleSheet, View } from 'react-native'
import type { RichText } from '@/features/product-page/content/contentDocument'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { Dna, Flask } from '@/features/product-page/content/pictures/headingPictures'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

const LOOK: TextLook = {
  style: { fontSize: H(20), lineHeight: H(28) },
  color: Colors.grey140,
  boldFace: Fonts.manropeExtraBold,
}

export function Heading({ variant = 'default', ...richText }: RichText & { variant?: string }) {
  // A missing or empty text drops the whole row, so a picture is never left without its title.
  if (!richText.text) return null
  return (
    <View style={styles.row}>
      <View style={variant === 'flask' || variant === 'dna' ? styles.besidePicture : styles.text}>
        <MarkedText richText={richText} look={LOOK} isHeading />
      </View>
      {variant === 'flask' ? (
        <Flask width={H(70)} height={H(72)} />
      ) : (
        variant !== 'default' && <Dna width={H(75)} height={H(66)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', overflow: 'hidden' },
  text: { flexShrink: 1 },
  besidePicture: { flex: 0.8, overflow: 'hidden' },
})
