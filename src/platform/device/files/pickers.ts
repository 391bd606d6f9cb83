import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker'
import { largestMiddlePart } from './largestMiddlePart'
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
  const picture = await ImageManipulator.manipulate(asset.uri)
    .crop({ originX: part.x, originY: part.y, width: part.width, height: part.height })
    .resize({ width, height })
    .renderAsync()
  const saved = await picture.saveAsync({ compress: compressQuality, format: SaveFormat.JPEG })
  return { ...asset, ...saved, mimeType: 'image/jpeg', fileSize: undefined }
}

/** Formats that other devices and services often can't show: those of iPhones' own photos among them. */
const RARELY_READ = /heic|heif|avif|tiff/

async function readableEverywhere({
  uri,
  fileName,
  mimeType,
  ...photo
}: ImagePickerAsset): Promise<PickerResult> {
  const { width, height, fileSize } = photo
  if (!RARELY_READ.test(mimeType ?? uri))
    return { path: uri, filename: fileName ?? undefined, mime: mimeType, size: fileSize, width, height }
  const picture = await ImageManipulator.manipulate(uri).renderAsync()
  const saved = await picture.saveAsync({ compress: 0.9, format: SaveFormat.JPEG })
  return { path: saved.uri, mime: 'image/jpeg', width: saved.width, height: saved.height }
}

async function readPick(result: ImagePickerResult, options: ImagePickOptions): Promise<PickerResult> {
  const picked = result.assets?.[0]
  if (!picked) throw failure('cancelled')
  const { uri, fileName, mimeType, fileSize, width, height } = await fitToSize(picked, options)
  return { path: uri, filename: fileName ?? undefined, mime: mimeType, size: fileSize, width, height }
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
    return Promise.all(assets.map(readableEverywhere))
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
