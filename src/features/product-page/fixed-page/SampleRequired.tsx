/*
 * Shows the samples a test needs as a wrapping row of icons with names. The single text from the
 * product is split into names, and each name serves both as the label and as the key to its
 * picture.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { lookUp } from '@/core/plainObjects'
import { SAMPLES } from '@/features/cart/itemConstants'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import { Blood, Sputum, Stool, Swab, Urine } from '@/features/product-page/fixed-page/pictures/blockIcons'
import { AppText } from '@/ui/text/AppText'

/**
 * The elements are created once and shared between renders. The keys come from the cart's
 * constants, so a change there also changes which names find a picture here.
 */
const ICONS: Record<string, ReactElement> = {
  [SAMPLES.BLOOD_SAMPLE]: <Blood />,
  [SAMPLES.URINE_SAMPLE]: <Urine />,
  [SAMPLES.STOOL_SAMPLE]: <Stool />,
  [SAMPLES.SPUTUM_SAMPLE]: <Sputum />,
  [SAMPLES.SWAB_SAMPLE]: <Swab />,
}

export function SampleRequired({
  isVisible,
  sampleRequired,
}: {
  isVisible?: boolean
  sampleRequired?: string
}) {
  if (!isVisible || !sampleRequired) return null
  // The separator is a comma with a space: "Blood, Saliva" gives two entries, while "Blood,Saliva"
  // would stay one.
  return (
    <View style={blockStyles.block}>
      <AppText accessibilityRole="header" style={blockStyles.heading}>
        Sample(s) required
      </AppText>
      <View style={styles.samples}>
        {sampleRequired.split(', ').map((name, index) => (
          <View key={index} style={[blockStyles.withIcon, styles.sample]}>
            <IconSwitch name={name} />
            <AppText style={blockStyles.text}>{name}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The label is drawn beside this component and not by it, so a name without a picture still shows
 * its text.
 */
const IconSwitch = ({ name }: { name: string }) => lookUp(ICONS, name)

const styles = StyleSheet.create({
  samples: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginTop: 12 },
  sample: { maxWidth: '100%' },
})
