import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker'
import { pickers } from './pickers'

jest.mock('expo-image-picker')

let mockOpenPhotos = 0
let mockMostOpenPhotos = 0
/** The side of a square whose width, calculated from its proportions, is a trifle too large. */
const mockSide = 1_792

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate(uri: string) {
      let size = { width: 4_000, height: 3_000 }
      let isRefused = uri.includes('broken')
      mockMostOpenPhotos = Math.max(mockMostOpenPhotos, ++mockOpenPhotos)
      return {
        crop({ width, height }: { width: number; height: number }) {
          isRefused ||= Math.max(width, height) > mockSide
          return this
        },
        resize({ width, height = (width * 3) / 4 }: { width: number; height?: number }) {
          size = { width, height }
          return this
        },
        async renderAsync() {
          if (isRefused) throw new Error('unreadable')
          return { release() {}, saveAsync: async () => ({ uri: `${uri}.jpg`, ...size }) }
        },
        release: () => mockOpenPhotos--,
      }
    },
  },
}))

const photo = (uri: string, mimeType: string, width = 4_000) =>
  ({ uri, mimeType, width, height: (width * 3) / 4 }) as ImagePickerAsset

test('photos that few can read or that are huge are made ready one by one, and a broken one costs no other', async () => {
  const assets = [
    photo('iphone', 'image/heic'),
    photo('huge', 'image/jpeg', 16_000),
    photo('broken', 'image/heic'),
    photo('usual', 'image/jpeg'),
  ]
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets })
  const picked = await pickers.pickPhotos()
  expect(picked.map(({ path }) => path)).toEqual(['iphone.jpg', 'huge.jpg', 'broken', 'usual'])
  expect(picked[1]!.width! * picked[1]!.height!).toBeLessThan(13_000_000)
  expect([mockMostOpenPhotos, mockOpenPhotos]).toEqual([1, 0])
})

test('a single photo, too, is one that everybody can read', async () => {
  const assets = [{ ...photo('iphone', 'image/heic'), fileName: 'Dr. Rao.HEIC' }]
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets })
  const picked = await pickers.pickImage({ mediaType: 'photo', cropping: false, compressQuality: 0.8 })
  expect(picked).toMatchObject({ path: 'iphone.jpg', filename: 'Dr. Rao.jpg', mime: 'image/jpeg' })
})

test('a photo is cut to the asked proportions, and never beyond its own edge', async () => {
  const square = {
    ...photo('square', 'image/jpeg'),
    type: 'image' as const,
    width: mockSide,
    height: mockSide,
  }
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [square] })
  const size = { width: 400, height: 220 }
  const picked = await pickers.pickImage({
    mediaType: 'photo',
    cropping: true,
    compressQuality: 0.5,
    ...size,
  })
  expect(picked).toMatchObject({ path: 'square.jpg', ...size })
})
