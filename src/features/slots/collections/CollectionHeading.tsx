/*
 * Writes the ordinal name of a collection, as a plain string and as a heading with a raised
 * suffix.
 */
import { StyleSheet, View } from 'react-native'
import { ordinalSuffix, SuperscriptNumber } from '@/features/slots/collections/SuperscriptNumber'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * 2 gives "2nd Collection". The details sheet uses the same string as its accessibility label.
 */
export const collectionName = (number: number) => `${number}${ordinalSuffix(number)} Collection`

/** "2nd Collection": three texts for the eye, one for a screen reader. */
export function CollectionHeading({ number, fontSize }: { number: number; fontSize: number }) {
  // Shared by the number and the word, so they sit on one line; a size of 20 gives a line height
  // of 28.
  const font = { fontFamily: Fonts.montserratBold, fontSize, lineHeight: fontSize * 1.4 }
  return (
    <View accessible role="heading" aria-label={collectionName(number)} style={styles.row}>
      <SuperscriptNumber number={number} fontSize={fontSize} fontStyle={font} />
      <Text style={font}> Collection</Text>
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
