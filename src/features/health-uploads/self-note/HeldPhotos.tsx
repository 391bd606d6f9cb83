import { StyleSheet, View } from 'react-native'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Cross } from '@/ui/pictures/signs'

type HeldPhotosProps = { photos: string[]; onRemove: (index: number) => void }

/** The photos stand in two columns. An odd one takes the whole width. */
export const HeldPhotos = ({ photos, onRemove }: HeldPhotosProps) => (
  <View style={styles.photos}>
    {photos.map((photo, index) => (
      <View key={keyOf(photos, index)} style={styles.photo}>
        <BaseImage
          source={{ uri: photo }}
          accessibilityLabel={`Photo ${index + 1} of ${photos.length}`}
          customStyle={StyleSheet.absoluteFill}
        />
        <BasePressable
          accessibilityLabel={`Remove photo ${index + 1}`}
          hitSlop={10}
          onPress={() => onRemove(index)}
          customStyle={styles.remove}
        >
          <Cross size={16} color={Colors.white} />
        </BasePressable>
      </View>
    ))}
  </View>
)

/** The same photo may be there twice. With plain indexes as keys, the other photos would load again when one goes. */
const keyOf = (photos: string[], index: number) =>
  `${photos[index]} ${photos.slice(0, index).filter(photo => photo === photos[index]).length}`

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  photo: {
    flexBasis: '40%',
    flexGrow: 1,
    height: 124,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.grey05,
  },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: withOpacity(Colors.black, 0.5),
  },
})
