import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker'
import { pickers } from './pickers'

jest.mock('expo-image-picker')

let mockOpenPhotos = 0
let mockMostOpenPhotos = 0

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate(uri: string) {
      let size = { width: 4_000, height: 3_000 }
      mockMostOpenPhotos = Math.max(mockMostOpenPhotos, ++mockOpenPhotos)
      return {
        resize: ({ width }: { width: number }) => (size = { width, height: (width * 3) / 4 }),
        async renderAsync() {
          if (uri.includes('broken')) throw new Error('unreadable')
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
