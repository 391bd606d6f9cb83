/** A picker's result. Each picker fills other fields. */
export type PickerResult = {
  uri?: string
  path?: string
  name?: string
  filename?: string
  mime?: string
  type?: string
  size?: number
  width?: number
  height?: number
}

export type ImagePickOptions = {
  width?: number
  height?: number
  mediaType: 'photo' | 'video' | 'any'
  /** 0 to 1. */
  compressQuality: number
  cropping: boolean
}

/** A pick fails with one of these codes, or with none of them when something broke. */
export const PICKER_ERRORS = {
  permissionMissing: 'E_PERMISSION_MISSING',
  cameraPermissionMissing: 'E_PICKER_NO_CAMERA_PERMISSION',
  cancelled: 'E_PICKER_CANCELLED',
} as const

export type Pickers = {
  takePhoto(options: ImagePickOptions): Promise<PickerResult>
  pickImage(options: ImagePickOptions): Promise<PickerResult>
  /** Any number of photos, uncropped, in the order in which they were chosen. */
  pickPhotos(): Promise<PickerResult[]>
  /** MIME types to offer; every kind of file when left out. */
  pickDocument(types?: string[]): Promise<PickerResult>
  /** Bytes. Rejects when the file can't be read. */
  fileSize(uri: string): Promise<number>
}
