/*
 * Draws the camera's controls and keeps no state: what they show comes in as props, and each press
 * goes back to the caller. `FlashButton` belongs in the header of the frame, `ShutterRow` in its
 * footer.
 */
import { StyleSheet, View } from 'react-native'
import { Flash, Shutter } from '@/features/health-uploads/pictures/controls'
import { WordButton } from '@/features/health-uploads/WordButton'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'

/**
 * The colour alone would tell a screen reader nothing, so the state is also given as that of a
 * switch.
 */
export const FlashButton = ({ isOn, onPress }: { isOn: boolean; onPress: () => void }) => (
  <BasePressable
    accessibilityRole="switch"
    accessibilityLabel="Flash"
    aria-checked={isOn}
    onPress={onPress}
    customStyle={styles.flash}
  >
    <Flash color={isOn ? Colors.orange80 : Colors.white} />
  </BasePressable>
)

type ShutterRowProps = {
  /** Without a last photo, only the shutter is shown. */
  lastPhoto?: string
  /**
   * Blocks the thumbnail and "Save", so that nobody leaves in the middle of a shot. The shutter
   * only fades and shrinks, and still calls `onShoot`: the caller has to hold off a second press.
   */
  isShooting: boolean
  onShoot: () => void
  onShowPhotos: () => void
  onSave: () => void
}

/**
 * Both side columns stay in place when they are empty and share the free width equally. This keeps
 * the shutter in the middle, with or without a last photo.
 */
export const ShutterRow = ({ lastPhoto, isShooting, onShoot, onShowPhotos, onSave }: ShutterRowProps) => (
  <View style={styles.row}>
    <View style={styles.left}>
      {!!lastPhoto && (
        <BasePressable accessibilityLabel="Photos so far" disabled={isShooting} onPress={onShowPhotos}>
          <BaseImage source={{ uri: lastPhoto }} customStyle={styles.thumbnail} />
        </BasePressable>
      )}
    </View>
    <BasePressable
      accessibilityLabel="Take photo"
      aria-busy={isShooting}
      onPress={onShoot}
      customStyle={isShooting && styles.shooting}
    >
      <Shutter />
    </BasePressable>
    <View style={styles.right}>
      {!!lastPhoto && <WordButton label="Save" look="solid" disabled={isShooting} onPress={onSave} />}
    </View>
  </View>
)

const styles = StyleSheet.create({
  flash: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { flex: 1, alignItems: 'flex-start' },
  right: { flex: 1, alignItems: 'flex-end' },
  thumbnail: {
    width: 50,
    height: 66,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: Colors.white,
    backgroundColor: Colors.grey120,
  },
  shooting: { opacity: 0.5, transform: [{ scale: 0.92 }] },
})
