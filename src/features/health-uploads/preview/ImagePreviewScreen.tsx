/*
 * Shows the photos from `useHeldPhotos` and applies the tools to the one at `index`. Turning and
 * cropping each make a copy, which takes the old photo's place through `replace`. The carousel
 * reports a new page through `show`, while the shared `position` lets the pagination follow the
 * movement. The main button leads to one of three places, depending on `from` and `prescription`.
 * The camera is given all the params again, so that the customer's entries aren't lost on the way.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { toRecordUri } from '@/core/filePicks'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import {
  ASSISTED_PURCHASE_TAG,
  TEMP_PRESCRIPTION_UPLOAD,
} from '@/features/assisted-purchase/prescriptionPhoto'
import { ImagePagination } from '@/features/health-uploads/ImagePagination'
import type { CameraParams } from '@/features/health-uploads/photoRouteParams'
import { Crop, RotateLeft, RotateRight } from '@/features/health-uploads/pictures/controls'
import { CropWindow } from '@/features/health-uploads/preview/CropWindow'
import { PhotoCarousel } from '@/features/health-uploads/preview/PhotoCarousel'
import { ToolButton, Working } from '@/features/health-uploads/preview/previewParts'
import { closeOlderPreviews } from '@/features/health-uploads/uploadEnds'
import { useHeldPhotos } from '@/features/health-uploads/useHeldPhotos'
import { WordButton } from '@/features/health-uploads/WordButton'
import type { UploadFile } from '@/platform/device/files/formFiles.types'
import { photoEditor } from '@/platform/device/files/photoEditor'
import type { Turn } from '@/platform/device/files/photoEditor.types'
import { slowStore } from '@/platform/storage/slowStore'
import { showAlert } from '@/platform/views/alert'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { ChevronLeft } from '@/ui/pictures/signs'
import { SafeArea } from '@/ui/SafeArea'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Shows the photos so far. The customer can turn, crop or retake them, take more, or go on with them. */
export function ImagePreviewScreen({ route, navigation }: ScreenProps<'HealthProfileCameraPreviewScreen'>) {
  const { prescription = false, customer, formData, from = '' } = route.params ?? {}
  // The carousel reads its start index only when it is mounted. `round` is its key, so a new round
  // mounts it again at the current `index`.
  const { images, index, round, show, replace } = useHeldPhotos(route.params)
  const position = useSharedValue(index)
  const [isTurning, run] = useOneAtATime()
  // Holds the photo's address, not just a flag, so that the window and `replace` keep to the same
  // photo even if `index` changes.
  const [cropping, setCropping] = useState<string>()
  const measureBar = useMeasuredBar(useSafeAreaInsets().bottom)
  useDarkScreen()

  // Undefined if there is no photo at `index`. The tools are locked then.
  const photo = images[index]
  const isAssisted = from === ASSISTED_PURCHASE_TAG

  // The photo is replaced by its address, not by its place, because the customer can turn the
  // pages while the copy is being made. A failure is told only if this screen is still in front.
  const rotate = (degrees: Turn) => {
    if (!photo) return
    run(() =>
      photoEditor.rotate(photo, degrees).then(
        copy => replace(photo, copy),
        () => navigation.isFocused() && showAlert('Error', 'Failed to rotate the image.'),
      ),
    )
  }

  /** This screen stays below the next one, so that "Back" leads to the photos. If that is open below, the app goes back. */
  const handOn = () => {
    if (!photo) return
    closeOlderPreviews(route.key)
    // Checked first, so an assisted purchase wins over `prescription`. It takes just the photo on
    // show, while the other two ways pass on all of them.
    if (isAssisted) {
      // The write must be started before going back, because the screen below reads the store once
      // it is in front.
      leaveForUpload(photo)
      navigation.goBack()
    } else if (prescription) {
      navigation.navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN, {
        images,
        customer,
        formData,
      })
    } else navigation.navigate(RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN, { images, customer })
  }

  // Without `retake`, the camera gets neither an index nor a mode, which is how "Add more" opens
  // it.
  const openCamera = (retake?: Pick<CameraParams, 'index' | 'mode'>) => {
    const params = { images, ...retake, prescription, customer, formData, from }
    navigation.navigate(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, params)
  }

  // While an edited copy is being made, the buttons are locked: they would still pass on the old photo.
  const isLocked = isTurning || !photo
  // "Add more" is locked only during a turn, as it needs no current photo. "Back" is never locked.
  return (
    <SafeArea style={styles.screen}>
      <View style={styles.header}>
        <View style={styles.tools}>
          <ToolButton label="Back" Icon={ChevronLeft} disabled={false} onPress={navigation.goBack} />
          <ToolButton label="Rotate left" Icon={RotateLeft} disabled={isLocked} onPress={() => rotate(270)} />
          <ToolButton
            label="Rotate right"
            Icon={RotateRight}
            disabled={isLocked}
            onPress={() => rotate(90)}
          />
          <ToolButton label="Crop" Icon={Crop} disabled={isLocked} onPress={() => setCropping(photo)} />
        </View>
        <WordButton label={isAssisted ? 'Upload' : 'Save'} look="main" disabled={isLocked} onPress={handOn} />
      </View>
      <View style={styles.photos}>
        <PhotoCarousel key={round} images={images} startIndex={index} position={position} onShow={show} />
        {isTurning && <Working />}
      </View>
      <View onLayout={measureBar} style={styles.footer}>
        <View style={styles.left}>
          <WordButton
            label="Retake"
            disabled={isLocked}
            onPress={() => openCamera({ index, mode: 'retake' })}
          />
        </View>
        <View style={styles.pagination}>
          <ImagePagination data={images} scrollX={position} />
        </View>
        <View style={styles.right}>
          {!isAssisted && <WordButton label="Add more" disabled={isTurning} onPress={() => openCamera()} />}
        </View>
      </View>
      {!!cropping && (
        <CropWindow
          photo={cropping}
          onCropped={copy => replace(cropping, copy)}
          onClose={() => setCropping(undefined)}
        />
      )}
    </SafeArea>
  )
}

/** The screen below reads the photo when it is in front again. The store works in order, so nobody has to wait. */
function leaveForUpload(photo: string) {
  // The store holds text, so the file is described by its address, type and name, not by its
  // content. The time in the name tells one upload from another.
  const file: UploadFile = {
    uri: toRecordUri(photo),
    type: 'image/jpeg',
    name: `prescription-${Date.now()}.jpg`,
  }
  // Nobody waits for this promise, so a failed write is caught here and would otherwise be an
  // unhandled rejection.
  slowStore.setText(TEMP_PRESCRIPTION_UPLOAD, JSON.stringify(file)).catch(() => undefined)
}

/**
 * `left` and `right` have the same least width. This keeps the pagination in the middle even if
 * "Add more" is missing, as long as "Retake" fits into 104.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey160 },
  header: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
  tools: { flexDirection: 'row', gap: 4, paddingLeft: 2 },
  photos: { flex: 1 },
  footer: { height: 68, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  left: { minWidth: 104, alignItems: 'flex-start' },
  pagination: { flex: 1 },
  right: { minWidth: 104, alignItems: 'flex-end' },
})
