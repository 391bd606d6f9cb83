/*
 * Checks how the results of the device's pickers become file records, and which picks end in a
 * file, in undefined or in an error. The pickers, the permission check and the platform are
 * replaced, so each test sets what the device answers before it calls an upload function.
 */
import { buildFileItem, uploadFromCamera, uploadFromFileManager, uploadFromGallery } from '@/core/filePicks'
import { pickers } from '@/platform/device/files/pickers'
import { permissions } from '@/platform/device/permissions'
import { random } from '@/platform/device/random'
import { system } from '@/platform/device/system'

jest.mock('@/core/messages/snackbar', () => ({ toastAlertMessage: jest.fn() }))

/**
 * The same product as the limit in the code under test; a file of exactly this size is already
 * refused.
 */
const LIMIT = 25 * 1_024_000
const document = jest.spyOn(pickers, 'pickDocument')
const image = jest.spyOn(pickers, 'pickImage')
const photo = jest.spyOn(pickers, 'takePhoto')
/**
 * Without an argument the error has an undefined code, which matches none of the picker's known
 * failures.
 */
const failure = (code?: string) => Object.assign(new Error('failed'), { code })

// Android is the default, where addresses stay encoded; the iOS test overrides it.
beforeEach(() => void jest.replaceProperty(system, 'os', 'android'))

test('a picked file gets a name, a size and a reference of its own', async () => {
  jest.spyOn(random, 'uuid').mockReturnValueOnce('first').mockReturnValueOnce('second')
  // If the size can't be read, the record gets 1 instead of failing.
  jest.spyOn(pickers, 'fileSize').mockRejectedValue(new Error('gone'))
  const picked = { path: 'file:///a/my%20report', mime: 'text/plain', width: 3 }
  // The second pick starts once the first has finished, which keeps the two mocked identifiers in
  // order.
  const [one, other] = [await buildFileItem(picked), await buildFileItem(picked)]
  expect(one).toMatchObject({ uri: picked.path, name: 'my%20report', type: 'text/plain', size: 1, width: 3 })
  // The name has no dot, so the whole of it serves as the extension.
  expect([one.fileReference, other.fileReference]).toEqual(['first.my%20report', 'second.my%20report'])
})

test('iOS: a readable path, and a cropped image under its own name', async () => {
  jest.replaceProperty(system, 'os', 'ios')
  const file = await buildFileItem({ uri: 'file:///a/my%20report.pdf', size: 9 })
  expect(file).toMatchObject({ uri: '/a/my report.pdf', name: 'my report.pdf' })
  // The filename still belongs to the uncropped photo, so name and extension must come from the
  // path: jpg, not HEIC.
  image.mockResolvedValue({ path: 'file:///tmp/cropped.jpg', filename: 'IMG_1.HEIC', size: 9 })
  const cropped = await uploadFromGallery()
  expect(cropped).toMatchObject({ uri: 'file:///tmp/cropped.jpg', name: 'cropped.jpg' })
  expect(cropped?.fileReference).toMatch(/\.jpg$/)
})

test.each([
  ['a document', { type: 'application/pdf', size: LIMIT - 1 }, 'all', true],
  ['one of an unknown kind', { size: 9 }, 'all', true],
  ['one that is too large', { type: 'application/pdf', size: LIMIT }, 'all', false],
  ['an image among all files', { type: 'image/JPEG', size: 9 }, 'all', false],
  ['an image where images are asked for', { type: 'image/jpeg', size: 9 }, 'image', true],
] as const)('file manager: %s', async (_name, picked, fileType, isTaken) => {
  document.mockResolvedValue({ uri: 'file:///a/b', ...picked })
  expect(Boolean(await uploadFromFileManager({ fileType }))).toBe(isTaken)
})

// Cancelling is silent, while a missing permission is told to the caller once; neither rejects.
test.each([
  ['cancelled', 'E_PICKER_CANCELLED', 0],
  ['without permission', 'E_PICKER_NO_CAMERA_PERMISSION', 1],
])('a photo %s gives nothing', async (_name, code, timesTold) => {
  photo.mockRejectedValue(failure(code))
  const onPermissionFailure = jest.fn()
  expect(await uploadFromCamera(onPermissionFailure)).toBeUndefined()
  expect(onPermissionFailure).toHaveBeenCalledTimes(timesTold)
})

test('a file that fails for want of permission gives nothing, any other failure is one', async () => {
  // With no code to go by, the storage permission decides: denied or blocked means undefined and a
  // callback, anything else an error.
  document.mockRejectedValue(failure())
  const check = jest.spyOn(permissions, 'check')
  const onPermissionFailure = jest.fn()
  check.mockResolvedValue('blocked')
  expect(await uploadFromFileManager({ onPermissionFailure })).toBeUndefined()
  expect(onPermissionFailure).toHaveBeenCalled()
  check.mockResolvedValue('granted')
  await expect(uploadFromFileManager()).rejects.toThrow('Failed to load the file')
})
