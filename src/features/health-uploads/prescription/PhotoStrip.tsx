/*
 * Shows a row that scrolls sideways, with the camera button first and then the photos in the order
 * given. The strip holds no state: the photos and the lock come from the screen, and a press on
 * the button goes back to it. Without photos the button stands alone.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { CameraIcon } from '@/ui/pictures/fileIcons'
import { Notice } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type PhotoStripProps = { photos: string[]; isLocked: boolean; onPressCamera: () => void }

/** The prescription's photos on a dark ground, and a button to take more. */
export function PhotoStrip({ photos, isLocked, onPressCamera }: PhotoStripProps) {
  // Called here and not in the screen, so that it applies only while the strip is mounted, which
  // is when the form has its dark ground.
  useLightStatusBar()
  return (
    <View style={styles.part}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        <BasePressable
          accessibilityLabel="Take another photo"
          disabled={isLocked}
          onPress={onPressCamera}
          customStyle={[styles.tile, styles.camera, isLocked && styles.locked]}
        >
          <CameraIcon size={26} color={Colors.white} />
        </BasePressable>
        {photos.map((photo, at) => (
          <BaseImage
            key={at}
            source={{ uri: photo }}
            accessibilityLabel={`Photo ${at + 1} of ${photos.length}`}
            customStyle={styles.tile}
          />
        ))}
      </ScrollView>
      <View style={styles.hint}>
        <Notice size={16} color={Colors.grey20} />
        <Text style={styles.hintText}>Multiple images should be part of a single prescription</Text>
      </View>
    </View>
  )
}

/**
 * The button and the photos share `tile`, so they keep one size. `camera` and `locked` come after
 * it in the button's list and add to it. `hintText` may shrink, so a long hint wraps beside its
 * icon.
 */
const styles = StyleSheet.create({
  part: { gap: 12, paddingTop: 4, paddingBottom: 16 },
  strip: { gap: 10, paddingHorizontal: 20 },
  tile: { width: 64, height: 64, borderRadius: 10, backgroundColor: Colors.grey120 },
  camera: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.grey60,
  },
  locked: { opacity: 0.4 },
  hint: { flexDirection: 'row', gap: 6, paddingHorizontal: 20 },
  hintText: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: Colors.grey20 },
})
