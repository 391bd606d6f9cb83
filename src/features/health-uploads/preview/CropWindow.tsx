/*
 * Lets the customer choose a part of a photo and passes on a cropped copy. The photo's pixels and
 * the measured area together give the stage, which holds the sizes of the frame and of the
 * picture. `ZoomArea` shares the value `zoom` with this window, and "Done" reads it to work out
 * which part of the photo lies in the frame. Until there is a stage, "Done" is locked, but
 * "Cancel" works.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CropFrame } from '@/features/health-uploads/preview/CropFrame'
import { Working } from '@/features/health-uploads/preview/previewParts'
import { WordButton } from '@/features/health-uploads/WordButton'
import { largestMiddlePart, type Size } from '@/platform/device/files/largestMiddlePart'
import { photoEditor } from '@/platform/device/files/photoEditor'
import { GestureRoot } from '@/platform/device/input/gestureRoot'
import { BaseImage } from '@/ui/basics/BaseImage'
import { ScreenModal } from '@/ui/dialogs/ScreenModal'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'
import { useOneAtATime } from '@/ui/useOneAtATime'
import { useMeasuredSize } from '@/ui/zoom/useMeasuredSize'
import { ZoomArea } from '@/ui/zoom/ZoomArea'
import { NO_ZOOM, partInFrame, type Stage } from '@/ui/zoom/zoomRules'

/**
 * Used for the frame's shape as well as for the copy. If the two had different proportions, the
 * copy wouldn't match what the customer saw in the frame.
 */
const RESULT = { width: 2000, height: 3000, quality: 0.8 }
const FRAME_MARGIN = 24

/**
 * A call of `onCropped` is followed at once by `onClose`, so the owner can remove the window in
 * `onClose` alone.
 */
type CropWindowProps = {
  photo: string
  onCropped: (copy: string) => void
  /** Called after `onCropped`. Called alone if the customer cancels, or if the photo can't be cropped. */
  onClose: () => void
}

/** Covers the whole app. The customer moves and enlarges the photo under a frame, and the part in the frame is kept. */
export function CropWindow({ photo, onCropped, onClose }: CropWindowProps) {
  const insets = useSafeAreaInsets()
  const [area, onLayout] = useMeasuredSize()
  const [pixels, setPixels] = useState<Size>()
  const zoom = useSharedValue(NO_ZOOM)
  const [isCropping, run] = useOneAtATime()
  // A ref, so that a crop that is still running notices the cancel when it ends.
  const isCancelled = useRef(false)

  // The owner may pass a new function at each render. As a dependency of the effect, it would have
  // the photo measured again each time.
  const giveUp = useEffectEvent(onClose)
  useEffect(() => {
    photoEditor.measure(photo).then(setPixels, () => giveUp())
  }, [photo])

  // Before the first layout the area has no width, and a stage made from that would have a frame
  // of negative size.
  const stage = pixels && area.width > 0 ? stageFor(pixels, area) : undefined

  const cancel = () => {
    isCancelled.current = true
    onClose()
  }
  const confirm = () =>
    run(async () => {
      if (!pixels || !stage) return
      const part = partInFrame(zoom.get(), stage, pixels)
      // A failed crop becomes `undefined`, so the window just closes and the old photo stays.
      const copy = await photoEditor.crop(photo, part, RESULT).catch(() => undefined)
      // `cancel` has already called `onClose`. Without this check, a late copy would still replace
      // the photo.
      if (isCancelled.current) return
      if (copy) onCropped(copy)
      onClose()
    })

  return (
    <ScreenModal
      aria-label="Crop photo"
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={cancel}
    >
      {/* On Android, a modal is a separate window. The app's root for gestures doesn't reach it. */}
      <GestureRoot>
        <View style={[styles.window, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
          <View style={styles.header}>
            <AppText accessibilityRole="header" style={styles.title}>
              Crop photo
            </AppText>
            <AppText style={styles.hint}>Drag to move, pinch to zoom</AppText>
          </View>
          <View testID="crop-area" onLayout={onLayout} style={styles.whole}>
            {stage && (
              <>
                <ZoomArea zoom={zoom} area={area} stage={stage}>
                  <BaseImage
                    source={{ uri: photo }}
                    keepsDetail
                    accessibilityLabel="Photo to crop"
                    customStyle={styles.whole}
                  />
                </ZoomArea>
                <CropFrame area={area} frame={stage.frame} />
              </>
            )}
            {(!stage || isCropping) && <Working />}
          </View>
          <View style={styles.footer}>
            <WordButton label="Cancel" onPress={cancel} />
            <WordButton label="Done" look="main" disabled={!stage || isCropping} onPress={confirm} />
          </View>
        </View>
      </GestureRoot>
    </ScreenModal>
  )
}

/** The frame is as large as possible, and the photo is just large enough to fill it. */
function stageFor(pixels: Size, area: Size): Stage {
  // The margin is kept on both sides: an area of 400 by 700 leaves 352 by 652. With the
  // proportions 2 to 3, the frame becomes 352 by 528.
  const room = { width: area.width - 2 * FRAME_MARGIN, height: area.height - 2 * FRAME_MARGIN }
  const { width, height } = largestMiddlePart(room, RESULT)
  // The larger scale fills the frame both ways. For a frame of 352 by 528 and a photo of 3000 by
  // 4000, the scales are about 0.117 and 0.132. With 0.132 the picture is 396 by 528, so 44 are
  // left for moving it sideways. The smaller scale would leave a gap in the frame.
  const scale = Math.max(width / pixels.width, height / pixels.height)
  return { frame: { width, height }, picture: { width: pixels.width * scale, height: pixels.height * scale } }
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: Colors.grey160 },
  header: { minHeight: 72, alignItems: 'center', justifyContent: 'center', gap: 4 },
  title: { fontFamily: Fonts.montserratBold, fontSize: 16, color: Colors.white },
  hint: { fontSize: 12, color: Colors.grey40 },
  whole: { flex: 1 },
  footer: {
    height: 68,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
})
