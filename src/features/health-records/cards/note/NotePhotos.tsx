/*
 * Lays out a note's photos as one button, so a press anywhere on them calls the same onPress. The
 * count decides the layout: how many tiles are drawn, whether the last one is wide, and whether a
 * number covers the fourth.
 */
import { StyleSheet, View } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

const MOST_SHOWN = 4

type NotePhotosProps = { photos: string[]; name: string; onPress: () => void }

/** Photos stand in pairs. An odd one takes the whole width. If there are more than four, the fourth shows a number. */
export function NotePhotos({ photos, name, onPress }: NotePhotosProps) {
  const count = photos.length
  // Of three photos, index 2 is wide. Of five it would be index 4, which isn't drawn, so the four
  // visible tiles stay in pairs.
  const isWide = (index: number) => count % 2 === 1 && index === count - 1
  // The number includes the photo under it: with six photos it is 6 - 4 + 1 = 3, for the covered
  // fourth and the two that aren't drawn. An address that isn't a web page is not given to the
  // image.
  return (
    <BasePressable
      accessibilityLabel={count === 1 ? 'Photo' : `${count} photos`}
      subject={name}
      onPress={onPress}
      customStyle={[styles.photos, count === 1 && styles.single]}
    >
      {photos.slice(0, MOST_SHOWN).map((uri, index) => (
        <BaseImage
          key={index}
          source={isWebPage(uri) ? { uri } : undefined}
          customStyle={[styles.tile, isWide(index) && styles.wide]}
        />
      ))}
      {count > MOST_SHOWN && (
        <View style={[styles.tile, styles.more]}>
          <Text style={styles.moreText}>{`+${count - MOST_SHOWN + 1}`}</Text>
        </View>
      )}
    </BasePressable>
  )
}

/**
 * Two tiles take 97% of a row, and the other 3% is the gap between them.
 */
const styles = StyleSheet.create({
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 8,
    marginTop: 12,
  },
  single: { marginTop: 16 },
  tile: { width: '48.5%', height: 124, borderRadius: 8, backgroundColor: Colors.grey05 },
  wide: { width: '100%' },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withOpacity(Colors.black, 0.8),
  },
  moreText: { fontFamily: Fonts.manropeBold, fontSize: 20, color: Colors.white },
})
