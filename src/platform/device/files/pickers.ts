import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import { ImageManipulator } from 'expo-image-manipulator'
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker'
import { largestMiddlePart } from './largestMiddlePart'
import { saveEdit } from './photoEditor'
import { PICKER_ERRORS, type ImagePickOptions, type Pickers, type PickerResult } from './pickers.types'

const MEDIA_TYPES = {
  photo: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
} as const satisfies Record<ImagePickOptions['mediaType'], ImagePickerOptions['mediaTypes']>

const failure = (code: keyof typeof PICKER_ERRORS) =>
  Object.assign(new Error('Nothing was picked.'), { code: PICKER_ERRORS[code] })

const libraryOptions = (options: ImagePickOptions): ImagePickerOptions => ({
  mediaTypes: [...MEDIA_TYPES[options.mediaType]],
  quality: options.compressQuality,
  allowsEditing: options.cropping,
  aspect: options.width && options.height ? [options.width, options.height] : undefined,
})

/** iPhones cut out squares only, and no phone scales the part that was cut out. */
async function fitToSize(asset: ImagePickerAsset, options: ImagePickOptions): Promise<ImagePickerAsset> {
  const { width, height, cropping, compressQuality } = options
  if (!cropping || !width || !height || asset.type !== 'image') return asset
  const part = largestMiddlePart(asset, { width, height })
  // In whole pixels: phones refuse a part that is larger than the photo, even by a rounding error.
  const [originX, originY] = [Math.trunc(part.x), Math.trunc(part.y)]
  const edit = ImageManipulator.manipulate(asset.uri)
    .crop({ originX, originY, width: Math.trunc(part.width), height: Math.trunc(part.height) })
    .resize({ width, height })
  const saved = await saveEdit(edit, compressQuality)
  return { ...asset, ...saved, mimeType: 'image/jpeg', fileSize: undefined }
}

/** Other devices and services often can't show these formats. iPhones use one of them for their own photos. */
const RARELY_READ = /heic|heif|avif|tiff/
/** Most phones' photos have this many pixels. More don't make a paper easier to read, and take memory and time. */
const MOST_PIXELS = 12_500_000

const describe = ({ uri, fileName, mimeType, fileSize, width, height }: ImagePickerAsset): PickerResult => ({
  path: uri,
  filename: fileName ?? undefined,
  mime: mimeType,
  size: fileSize,
  width,
  height,
})

/** If a photo can't be prepared, it goes as it is. */
const readyToSend = (photo: ImagePickerAsset) => fitToSend(photo).catch(() => describe(photo))

async function fitToSend(photo: ImagePickerAsset): Promise<PickerResult> {
  const { uri, fileName, mimeType, width, height } = photo
  const isTooLarge = width * height > MOST_PIXELS
  if (!isTooLarge && !RARELY_READ.test(mimeType ?? uri)) return describe(photo)
  const edit = ImageManipulator.manipulate(uri)
  if (isTooLarge) edit.resize({ width: Math.floor(Math.sqrt((MOST_PIXELS * width) / height)) })
  const saved = await saveEdit(edit, 0.8)
  const filename = fileName?.replace(/\.\w+$/, '.jpg')
  return { path: saved.uri, filename, mime: 'image/jpeg', width: saved.width, height: saved.height }
}

async function readPick(result: ImagePickerResult, options: ImagePickOptions): Promise<PickerResult> {
  const picked = result.assets?.[0]
  if (!picked) throw failure('cancelled')
  const fitted = await fitToSize(picked, options)
  return fitted.type === 'video' ? describe(fitted) : readyToSend(fitted)
}

export const pickers: Pickers = {
  async takePhoto(options) {
    if (!(await requestCameraPermissionsAsync()).granted) throw failure('cameraPermissionMissing')
    return readPick(await launchCameraAsync(libraryOptions(options)), options)
  },
  async pickPhotos() {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: [...MEDIA_TYPES.photo],
      allowsMultipleSelection: true,
      orderedSelection: true,
    })
    if (!assets?.length) throw failure('cancelled')
    const photos: PickerResult[] = []
    // One after the other: the pixels of a single photo take some fifty megabytes.
    for (const photo of assets) photos.push(await readyToSend(photo))
    return photos
  },
  pickImage: async options => readPick(await launchImageLibraryAsync(libraryOptions(options)), options),
  async pickDocument(types) {
    const picked = (await getDocumentAsync({ type: types ?? '*/*' })).assets?.[0]
    if (!picked) throw failure('cancelled')
    return { uri: picked.uri, name: picked.name, type: picked.mimeType, size: picked.size }
  },
  async fileSize(uri) {
    const file = new File(uri)
    if (!file.exists) throw new Error('There is no such file.')
    return file.size
  },
}
