import { useEffect, useEffectEvent, useImperativeHandle, useState, type MouseEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { drawPhoto } from '@/platform/device/files/drawPhoto.web'
import { largestMiddlePart } from '@/platform/device/files/largestMiddlePart'
import type { CameraViewProps, FlashMode, HasCamera } from './camera.types'

/** These are wishes. A laptop answers with the camera that it has. */
const BACK_CAMERA = { facingMode: 'environment', width: { ideal: 3840 }, height: { ideal: 2160 } }
const PHOTO_QUALITY = 0.9
/** The camera needs this long to get used to its own light. */
const LIGHTING_MS = 500

/** Abilities of phone cameras that go beyond the standard. */
type Extras = { torch?: boolean; zoom?: number; pointsOfInterest?: { x: number; y: number }[] }
type Abilities = { torch?: boolean; zoom?: { min: number; max: number } }

export const hasCamera: HasCamera = async () => {
  // A page that came without encryption has no devices at all.
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => [])
  return devices?.some(({ kind }) => kind === 'videoinput') ?? false
}

const trackOf = (video: HTMLVideoElement) => (video.srcObject as MediaStream | null)?.getVideoTracks()[0]
const abilitiesOf = (video: HTMLVideoElement) => (trackOf(video)?.getCapabilities?.() ?? {}) as Abilities

const adjust = (video: HTMLVideoElement, extras: Extras) =>
  trackOf(video)
    ?.applyConstraints({ advanced: [extras as MediaTrackConstraintSet] })
    .catch(() => undefined)

/** The part of the stream's picture that shows in the view. */
const partInSight = ({ videoWidth, videoHeight, clientWidth, clientHeight }: HTMLVideoElement) =>
  largestMiddlePart({ width: videoWidth, height: videoHeight }, { width: clientWidth, height: clientHeight })

function focus({ currentTarget: video, nativeEvent: tap }: MouseEvent<HTMLVideoElement>) {
  const part = partInSight(video)
  const x = (part.x + (tap.offsetX / video.clientWidth) * part.width) / video.videoWidth
  const y = (part.y + (tap.offsetY / video.clientHeight) * part.height) / video.videoHeight
  void adjust(video, { pointsOfInterest: [{ x, y }] })
}

function zoom(video: HTMLVideoElement, factor: number) {
  const range = abilitiesOf(video).zoom
  if (!range) return
  const { zoom: now = range.min } = trackOf(video)?.getSettings() as Extras
  void adjust(video, { zoom: Math.min(Math.max(now * factor, range.min), range.max) })
}

async function takePhoto(video: HTMLVideoElement | undefined, flash: FlashMode): Promise<string> {
  if (!video || video.readyState < video.HAVE_CURRENT_DATA) throw new Error('The camera shows nothing yet.')
  const isLit = flash === 'on' && abilitiesOf(video).torch
  if (isLit) {
    await adjust(video, { torch: true })
    await new Promise(resolve => setTimeout(resolve, LIGHTING_MS))
  }
  const part = partInSight(video)
  const photo = drawPhoto(part, PHOTO_QUALITY, canvas => canvas.drawImage(video, -part.x, -part.y))
  if (isLit) void adjust(video, { torch: false })
  return photo
}

/** Gives back the function that ends the stream, also one that is still being opened. */
function showStream(video: HTMLVideoElement, onFailure: () => void) {
  let isEnded = false
  const opening = navigator.mediaDevices.getUserMedia({ video: BACK_CAMERA })
  opening.then(
    stream => !isEnded && (video.srcObject = stream),
    () => !isEnded && onFailure(),
  )
  return () => {
    isEnded = true
    video.srcObject = null
    opening.then(
      stream => stream.getTracks().forEach(track => track.stop()),
      () => undefined,
    )
  }
}

export function CameraView({ ref, onUnavailable }: CameraViewProps) {
  const [video, setVideo] = useState<HTMLVideoElement>()
  // React forgets the elements of a frozen screen, though they stay on the page.
  const keep = (element: HTMLVideoElement | null) => void (element && setVideo(element))
  const giveUp = useEffectEvent(onUnavailable)
  useEffect(() => video && showStream(video, () => giveUp()), [video])
  useImperativeHandle(ref, () => ({ takePhoto: flash => takePhoto(video, flash) }))

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onChange(({ scaleChange }) => video && zoom(video, scaleChange))

  return (
    <GestureDetector gesture={pinch}>
      <View style={StyleSheet.absoluteFill}>
        <video ref={keep} autoPlay muted playsInline aria-hidden onClick={focus} style={COVERING} />
      </View>
    </GestureDetector>
  )
}

const COVERING = { width: '100%', height: '100%', objectFit: 'cover' } as const
