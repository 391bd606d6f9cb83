import type { Ref } from 'react'

export type FlashMode = 'off' | 'on'

export type CameraHandle = {
  /** Gives the address of a JPEG file. Rejects while the camera is still starting. */
  takePhoto(flash: FlashMode): Promise<string>
}

/**
 * Shows the picture of the back camera over the whole of its parent, for as long as it is mounted. A tap focuses and a
 * pinch zooms. It needs the camera permission.
 */
export type CameraViewProps = {
  ref: Ref<CameraHandle>
  /** The camera could not be opened after all. */
  onUnavailable: () => void
}

/** Can be asked without the permission. */
export type HasCamera = () => Promise<boolean>
