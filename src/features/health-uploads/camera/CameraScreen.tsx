/*
 * Turns a press of the shutter into a step to the next screen. Once access to the camera is
 * settled, `shoot` takes a photo through the ref of `CameraView`, and `afterShot` builds the
 * action from the route's parameters and the new address. The thumbnail and "Save" leave in the
 * same way, through `afterThumbnail` and `afterSave`. The screen itself remembers just the flash,
 * the running shot and whether the camera failed to be available.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { ASSISTED_PURCHASE_TAG } from '@/features/assisted-purchase/prescriptionPhoto'
import { FlashButton, ShutterRow } from '@/features/health-uploads/camera/cameraControls'
import { CameraFrame } from '@/features/health-uploads/camera/CameraFrame'
import { NoCamera } from '@/features/health-uploads/camera/NoCamera'
import { useCameraAccess } from '@/features/health-uploads/camera/useCameraAccess'
import { afterSave, afterShot, afterThumbnail } from '@/features/health-uploads/camera/waysOut'
import { WordButton } from '@/features/health-uploads/WordButton'
import { CameraView } from '@/platform/views/camera/camera'
import type { CameraHandle, FlashMode } from '@/platform/views/camera/camera.types'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { Colors } from '@/ui/kit/colors'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Photographs a paper. It keeps no photos: they come and go in the routes' parameters. */
export function CameraScreen({ route, navigation }: ScreenProps<'HealthProfileCameraScreen'>) {
  // A route without parameters counts as a lab report with no photos yet.
  const params = route.params ?? {}
  const access = useCameraAccess()
  // Nothing sets this back, so the customer has to leave and open the screen again for another
  // try.
  const [isUnavailable, setUnavailable] = useState(false)
  const [flash, setFlash] = useState<FlashMode>('off')
  const [isShooting, run] = useOneAtATime()
  const isStillHere = useIsStillHere()
  const camera = useRef<CameraHandle>(null)
  useDarkScreen()

  const toggleFlash = () => setFlash(flash === 'off' ? 'on' : 'off')
  const shoot = () =>
    run(async () => {
      // After a failure the customer is still at the camera, and simply presses again.
      const photo = await camera.current?.takePhoto(flash).catch(() => undefined)
      // The customer may have pressed "Cancel" while the shot was running. Without this check the
      // late photo would still open a screen.
      if (photo && isStillHere()) navigation.dispatch(afterShot(params, photo))
    })

  // These returns stand below the hooks, because React needs the same hooks in each render.
  if (access === 'missing' || isUnavailable)
    return <NoCamera text="No Camera Found" onBack={navigation.goBack} />
  if (access === 'refused')
    return <NoCamera text="Please grant camera permission from settings" onBack={navigation.goBack} />
  if (access === 'unknown') return <View style={styles.screen} />

  // A note or an assisted purchase gets no last photo even if `images` has some, and so neither
  // the thumbnail nor "Save" appears.
  const collectsPhotos = !params.selfNotes && params.from !== ASSISTED_PURCHASE_TAG
  return (
    <View style={styles.screen}>
      <CameraView ref={camera} onUnavailable={() => setUnavailable(true)} />
      <CameraFrame
        header={
          <>
            <WordButton label="Cancel" onPress={navigation.goBack} />
            <FlashButton isOn={flash === 'on'} onPress={toggleFlash} />
          </>
        }
        footer={
          <ShutterRow
            lastPhoto={collectsPhotos ? params.images?.at(-1) : undefined}
            isShooting={isShooting}
            onShoot={shoot}
            onShowPhotos={() => navigation.dispatch(afterThumbnail(params))}
            onSave={() => navigation.dispatch(afterSave(params))}
          />
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.black } })
