import { addressOf } from './fileAddresses.web'
import { largestMiddlePart } from './largestMiddlePart'
import { PICKER_ERRORS, type ImagePickOptions, type Pickers, type PickerResult } from './pickers.types'

const IMAGE_TYPES = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' } as const

const cancelled = () => Object.assign(new Error('Nothing was chosen.'), { code: PICKER_ERRORS.cancelled })

type Choice = { usesCamera?: boolean; multiple?: boolean }

function chooseFiles(accept: string, { usesCamera = false, multiple = false }: Choice = {}): Promise<File[]> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple })
  if (usesCamera) input.capture = 'environment'
  return new Promise((resolve, reject) => {
    input.addEventListener('change', () =>
      input.files?.length ? resolve([...input.files]) : reject(cancelled()),
    )
    input.addEventListener('cancel', () => reject(cancelled()))
    input.click()
  })
}

async function chooseFile(accept: string, usesCamera = false): Promise<File> {
  const [file] = await chooseFiles(accept, { usesCamera })
  if (!file) throw cancelled()
  return file
}

const describe = (file: Blob, name: string): PickerResult => {
  const uri = addressOf(file)
  return { uri, path: uri, name, filename: name, mime: file.type, type: file.type, size: file.size }
}

async function crop(file: File, width: number, height: number, quality: number): Promise<Blob> {
  const picture = await createImageBitmap(file)
  const part = largestMiddlePart(picture, { width, height })
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')?.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, width, height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality })
}

async function chooseImage(options: ImagePickOptions, usesCamera: boolean): Promise<PickerResult> {
  const { width, height, mediaType, cropping, compressQuality } = options
  const file = await chooseFile(IMAGE_TYPES[mediaType], usesCamera)
  if (!cropping || !width || !height || !file.type.startsWith('image/')) return describe(file, file.name)
  const cropped = await crop(file, width, height, compressQuality)
  return { ...describe(cropped, file.name.replace(/\.\w+$/, '.jpg')), width, height }
}

export const pickers: Pickers = {
  takePhoto: options => chooseImage(options, true),
  pickImage: options => chooseImage(options, false),
  async pickPhotos() {
    const files = await chooseFiles(IMAGE_TYPES.photo, { multiple: true })
    return files.map(file => describe(file, file.name))
  },
  async pickDocument(types = []) {
    const file = await chooseFile(types.join())
    return describe(file, file.name)
  },
  fileSize: async uri => (await (await fetch(uri)).blob()).size,
}
