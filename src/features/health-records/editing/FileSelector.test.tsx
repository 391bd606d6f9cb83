/*
 * Runs the file chooser with spies in place of the device's pickers and watches two things: what
 * the owner is told through `onFileSelection`, and whether the chooser stays open. Each test first
 * sets what a picker returns, then renders `Chooser` and presses a source by its visible text.
 */
import { ThemeProvider } from '@react-navigation/native'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { View } from 'react-native'
import { FileSelector } from '@/features/health-records/editing/FileSelector'
import { pickers } from '@/platform/device/files/pickers'
import { PICKER_ERRORS } from '@/platform/device/files/pickers.types'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

jest.mock('@/core/messages/snackbar')

const camera = jest.spyOn(pickers, 'takePhoto')
const gallery = jest.spyOn(pickers, 'pickImage')
const files = jest.spyOn(pickers, 'pickDocument')
const onFileSelection = jest.fn()
const PHOTO = { path: 'file:///note.jpg', size: 9 }

/**
 * The owner holds the visibility, as `FileSelector` only asks to be closed. Without this state a
 * call of `close` would change nothing on screen.
 */
function Chooser() {
  const [isVisible, setVisible] = useState(true)
  return (
    <ThemeProvider value={lightTheme}>
      <FileSelector
        isVisible={isVisible}
        close={() => setVisible(false)}
        onFileSelection={onFileSelection}
        cameraIcon={<View />}
        galleryIcon={<View />}
        fileIcon={<View />}
        allowedFilesFromGallery="photo"
        allowedFilesFromFileManager={['application/pdf']}
      />
    </ThemeProvider>
  )
}

const choose = (source: string) => fireEventAsync.press(screen.getByText(source))
const isOpen = () => screen.queryByText('Upload using') !== null

beforeAll(loadSheets)
// Clears the recorded calls but not the results set for the spies, so each test has to set the
// results it relies on.
beforeEach(() => jest.clearAllMocks())

test('each source hands over its file, of the kinds that the owner allows', async () => {
  camera.mockResolvedValue(PHOTO)
  gallery.mockResolvedValue({ ...PHOTO, path: 'file:///old.jpg' })
  files.mockResolvedValue({ uri: 'file:///report.pdf', size: 9 })
  await renderAsync(<Chooser />)
  for (const source of ['Camera', 'Gallery', 'File']) await choose(source)
  expect(onFileSelection.mock.calls.map(([file]) => file.name)).toEqual(['note.jpg', 'old.jpg', 'report.pdf'])
  expect(gallery).toHaveBeenCalledWith(expect.objectContaining({ mediaType: 'photo' }))
  expect(files).toHaveBeenCalledWith(['application/pdf'])
  // A successful pick leaves the chooser open; closing it is up to the owner.
  expect(isOpen()).toBe(true)
})

// `told` lists the expected calls: `[[undefined]]` is one call without a file, `[]` no call at
// all. A cancelled pick and a missing permission both report undefined, but only the missing
// permission closes the chooser.
test.each([
  ['is cancelled', PICKER_ERRORS.cancelled, [[undefined]], true],
  ['is not permitted', PICKER_ERRORS.cameraPermissionMissing, [[undefined]], false],
  ['fails', 'broken', [], true],
])('a pick that %s', async (_name, code, told, staysOpen) => {
  camera.mockRejectedValue({ code })
  await renderAsync(<Chooser />)
  await choose('Camera')
  expect(onFileSelection.mock.calls).toEqual(told)
  expect(isOpen()).toBe(staysOpen)
})

test('a double tap picks once, and a press beside the chooser closes it', async () => {
  let takePhoto = () => {}
  // The photo stays pending until `takePhoto` is called, so the second press comes while the first
  // pick is still running. Both presses would get this same promise, and a second pick would show
  // up as a second call of `onFileSelection`.
  camera.mockReturnValue(new Promise(resolve => (takePhoto = () => resolve(PHOTO))))
  await renderAsync(<Chooser />)
  await choose('Camera')
  await choose('Camera')
  await act(async () => takePhoto())
  expect(onFileSelection).toHaveBeenCalledTimes(1)
  await fireEventAsync.press(screen.getByLabelText('Close'))
  expect(isOpen()).toBe(false)
})
