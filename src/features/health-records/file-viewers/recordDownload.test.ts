/*
 * Checks that a logout during a download silences its outcome, whether the file arrives or the
 * download fails. Each case holds the download open, logs out, lets it end, and then downloads the
 * same file again.
 */
import { logoutUser } from '@/core/auth/authSlice'
import * as snackbar from '@/core/messages/snackbar'
import { downloadAndOpenFile } from '@/features/health-records/file-viewers/recordDownload'
import { recordFileOf } from '@/features/health-records/file-viewers/recordFile'
import { downloads } from '@/platform/device/files/downloads'
import { system } from '@/platform/device/system'
import { freshStore } from '@/testing/freshStore'

jest.mock('@/platform/device/files/downloads', () => ({ downloads: { save: jest.fn(), open: jest.fn() } }))
const { open, save } = jest.mocked(downloads)
const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()

beforeEach(() => jest.clearAllMocks())

const file = recordFileOf({ name: 'CBC', report_url: 'https://files.test/cbc.pdf?a=1' })

test.each([
  ['came', async () => 'CBC.pdf'],
  ['was cancelled', async () => Promise.reject(new Error('cancelled'))],
])(
  'a file that %s after the logout is neither opened nor told, and can be asked for anew',
  async (_how, end) => {
    // On Android the file is opened through `downloads`, which is mocked here. On iOS it would go
    // through `links`.
    jest.replaceProperty(system, 'os', 'android')
    let letGo = () => {}
    const held = new Promise<void>(resolve => (letGo = resolve))
    // `save` stays pending until `letGo` is called, so the logout surely falls between the start
    // and the end of the download.
    save.mockReturnValueOnce(held.then(end))

    const work = downloadAndOpenFile(file, () => undefined)
    freshStore().dispatch(logoutUser())
    letGo()
    await work
    expect(open).not.toHaveBeenCalled()
    expect(tell).not.toHaveBeenCalled()

    // This second download succeeds only if the first one has removed its entry from the running
    // downloads.
    save.mockResolvedValueOnce('CBC.pdf')
    await downloadAndOpenFile(file, () => undefined)
    expect(open).toHaveBeenCalledWith('CBC.pdf', 'application/pdf')
  },
)
