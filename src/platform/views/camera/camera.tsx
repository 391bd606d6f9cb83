import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Camera, getDefaultCameraDevice, usePhotoOutput, type CameraDevice } from 'react-native-vision-camera'
import { system } from '@/platform/device/system'
import type { CameraViewProps, HasCamera } from './camera.types'

/** Larger photos aren't safe to edit: one of 50 megapixels takes 200 MB, and as much again to be turned. */
const LONG_SIDE_PIXELS = 4032

// The library's hook for this says "none" until its list has come.
const findBackCamera = () => getDefaultCameraDevice('back').catch(() => undefined)

export const hasCamera: HasCamera = async () => Boolean(await findBackCamera())

function windowShapedResolution() {
  const { width, height } = system.windowSize()
  return { width: Math.round((LONG_SIDE_PIXELS * width) / height), height: LONG_SIDE_PIXELS }
}

export function CameraView({ ref, onUnavailable }: CameraViewProps) {
  const [device, setDevice] = useState<CameraDevice>()
  const giveUp = useEffectEvent(onUnavailable)
  useEffect(() => {
    void findBackCamera().then(found => (found ? setDevice(found) : giveUp()))
  }, [])

  const [targetResolution] = useState(windowShapedResolution)
  // By default iPhones write HEIC.
  const photos = usePhotoOutput({
    targetResolution,
    containerFormat: 'jpeg',
    qualityPrioritization: 'quality',
  })

  const isRunning = useRef(false)
  useImperativeHandle(ref, () => ({
    async takePhoto(flashMode) {
      // On iPhones a shot before the start ends the app. Android refuses it by itself, and doesn't report every start.
      if (system.os === 'ios' && !isRunning.current) throw new Error('The camera is not running.')
      // Don't ask for depth data. Android has none. On iPhones the library asks for it without having switched it on,
      // and the app ends.
      const { filePath } = await photos.capturePhotoToFile({ flashMode, enableShutterSound: true }, {})
      return system.os === 'android' ? `file://${filePath}` : filePath
    },
  }))

  if (!device) return null
  return (
    <Camera
      isActive
      device={device}
      outputs={[photos]}
      constraints={[{ resolutionBias: photos }, { photoHDR: true }]}
      // Held flat over a paper, a phone can't tell which way is up.
      orientationSource="interface"
      // Android's quicker kind of preview doesn't fade and slide with its screen.
      implementationMode="compatible"
      enableNativeTapToFocusGesture
      enableNativeZoomGesture
      onStarted={() => (isRunning.current = true)}
      onStopped={() => (isRunning.current = false)}
      onInterruptionStarted={() => (isRunning.current = false)}
      onInterruptionEnded={() => (isRunning.current = true)}
      style={StyleSheet.absoluteFill}
    />
  )
}
