import { getUUID } from '@/core/getUUID'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { pickers } from '@/platform/device/files/pickers'
import type { ImagePickOptions, PickerResult } from '@/platform/device/files/pickers.types'
import { PICKER_ERRORS } from '@/platform/device/files/pickers.types'
import { permissions } from '@/platform/device/permissions'
import { system } from '@/platform/device/system'

/** A file ready to be sent, with all other facts from its picker. */
export type PickedFile = PickerResult & {
  uri: string
  name: string
  size: number
  /** New for every pick, with the file's extension. */
  fileReference: string
}

const IMAGE_FAILURE = 'Failed to load the image'
const FILE_FAILURE = 'Failed to load the file'
const SIZE_LIMIT_BYTES = 25 * 1_024_000
const CROP = { width: 300, height: 400 }
const COMPRESS_QUALITY = 0.5

/**
 * The address as a file record holds it. On iPhones it is a plain path, and `formFiles` makes an address of it again.
 */
export const toRecordUri = (address: string): string =>
  system.os === 'ios' ? decodeURI(address.replace('file://', '')) : address

export async function buildFileItem(picked: PickerResult): Promise<PickedFile> {
  const address = picked.uri ?? picked.path ?? ''
  const uri = toRecordUri(address)
  const name = picked.filename ?? picked.name ?? lastPart(uri, '/')
  return {
    ...picked,
    uri,
    name,
    type: picked.mime ?? picked.type,
    size: picked.size || (await pickers.fileSize(address).catch(() => 1)),
    fileReference: `${getUUID()}.${lastPart(name, '.')}`,
  }
}

const lastPart = (text: string, separator: string): string => text.slice(text.lastIndexOf(separator) + 1)

type OnPermissionFailure = () => void

/** Like the other pickers, it returns undefined if the customer cancels or the permission is missing. */
export function uploadFromCamera(onPermissionFailure?: OnPermissionFailure): Promise<PickedFile | undefined> {
  const options: ImagePickOptions = {
    ...CROP,
    mediaType: 'photo',
    compressQuality: COMPRESS_QUALITY,
    cropping: false,
  }
  return pickImage(async () => buildFileItem(await pickers.takePhoto(options)), onPermissionFailure)
}

type GalleryPick = {
  width?: number
  height?: number
  onPermissionFailure?: OnPermissionFailure
  /** Crops the image to the usual size, unless `width` and `height` say another. */
  shouldCrop?: boolean
  mediaType?: ImagePickOptions['mediaType']
  showCropper?: boolean
}

export function uploadFromGallery(pick: GalleryPick = {}): Promise<PickedFile | undefined> {
  const { onPermissionFailure, shouldCrop = true, mediaType = 'any', showCropper = false } = pick
  const options: ImagePickOptions = {
    width: pick.width ?? (shouldCrop ? CROP.width : undefined),
    height: pick.height ?? (shouldCrop ? CROP.height : undefined),
    mediaType,
    compressQuality: COMPRESS_QUALITY,
    cropping: showCropper,
  }
  return pickImage(async () => {
    const picked = await pickers.pickImage(options)
    // On iOS the picker's own name and address are those of the photo before it was cropped.
    const { path } = picked
    if (system.os !== 'ios' || !path) return buildFileItem(picked)
    return { ...(await buildFileItem({ ...picked, filename: lastPart(path, '/') })), uri: path }
  }, onPermissionFailure)
}

async function pickImage(pick: () => Promise<PickedFile>, onPermissionFailure?: OnPermissionFailure) {
  try {
    return await pick()
  } catch (error) {
    const code = codeOf(error)
    if (code === PICKER_ERRORS.cancelled) return undefined
    if (code !== PICKER_ERRORS.permissionMissing && code !== PICKER_ERRORS.cameraPermissionMissing) {
      return fail(IMAGE_FAILURE)
    }
    onPermissionFailure?.()
    return undefined
  }
}

type FileManagerPick = {
  onPermissionFailure?: OnPermissionFailure
  fileType?: 'all' | 'image'
  /** MIME types to offer instead of those of `fileType`. */
  allowedExtensions?: string[]
}

export async function uploadFromFileManager(pick: FileManagerPick = {}): Promise<PickedFile | undefined> {
  const { onPermissionFailure, fileType = 'all', allowedExtensions } = pick
  try {
    const offered = allowedExtensions ?? (fileType === 'all' ? undefined : ['image/*'])
    const file = await buildFileItem(await pickers.pickDocument(offered))
    const refusal = refusalOf(file, fileType)
    if (!refusal) return file
    toastAlertMessage(refusal)
    return undefined
  } catch (error) {
    if (codeOf(error) === PICKER_ERRORS.cancelled) return undefined
    const permission = await permissions.check('storage')
    if (permission !== 'denied' && permission !== 'blocked') return fail(FILE_FAILURE)
    onPermissionFailure?.()
    return undefined
  }
}

function refusalOf(file: PickedFile, fileType: FileManagerPick['fileType']): string | undefined {
  if (file.size >= SIZE_LIMIT_BYTES) return 'Size cannot exceed 25 Mb'
  const isImage = file.type?.toLowerCase().includes('image')
  return isImage && fileType !== 'image' ? 'Please select image file from gallery option' : undefined
}

const codeOf = (error: unknown): unknown => (error as { code?: unknown } | null)?.code

function fail(message: string): never {
  toastAlertMessage(message)
  throw new Error(message)
}

/**
 * The addresses of photos from the gallery, in the order in which they were chosen. Empty if the customer chose none.
 */
export async function pickPhotos(): Promise<string[]> {
  const photos = await pickers.pickPhotos().catch(() => [])
  return photos.map(({ path, uri }) => path ?? uri ?? '').filter(Boolean)
}

/** undefined when nothing was picked, for whatever reason. */
export const pickPdf = (): Promise<PickerResult | undefined> =>
  pickers.pickDocument(['application/pdf']).catch(() => undefined)
