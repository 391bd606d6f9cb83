/*
 * Runs the phone's downloads against a pretended disk, mostly once as Android and once as an
 * iPhone. Both mocked libraries end in mockDownload, which asks mockFetch for the address and then
 * enters the path in mockFiles, the set that also answers whether a file exists. Disk and requests
 * are reset before each test of the pair, but the remembered origins aren't, so tests take fresh
 * addresses from anAddress.
 */
import { waitFor } from '@testing-library/react-native'
import ReactNativeBlobUtil from 'react-native-blob-util'
import { system } from '@/platform/device/system'
import { downloads } from './downloads'
import { downloadsOnTheWay } from './downloadsOnTheWay'

/**
 * Jest lifts the jest.mock calls above this line and lets their factories use outer variables only
 * if the names begin with "mock".
 */
const mockFiles = new Set<string>()
/** Plays the request for this address. */
const mockFetch = jest.fn(async (_location: string) => {})

/** The file arrives unless the download is cancelled before. */
function mockDownload(location: string, path: string) {
  let cancel = () => {}
  // The executor runs at once, so `cancel` is already the real one when it is handed out below.
  const cancelled = new Promise<never>((_, reject) => (cancel = () => reject(new Error('cancelled'))))
  // Promise.resolve is needed because a reset mock may return plain undefined instead of a
  // promise.
  const coming = Promise.resolve(mockFetch(location)).then(() => void mockFiles.add(path))
  return Object.assign(Promise.race([coming, cancelled]), { cancel })
}

// Both folders have one path, so the Android version that androidPath asks for makes no difference
// here.
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    fs: {
      dirs: { LegacyDownloadDir: '/downloads', DownloadDir: '/downloads' },
      exists: async (path: string) => mockFiles.has(path),
    },
    config: ({ addAndroidDownloads }: { addAndroidDownloads: { path: string } }) => ({
      fetch: (_method: string, location: string) => mockDownload(location, addAndroidDownloads.path),
    }),
    android: { actionViewIntent: jest.fn() },
  },
}))

jest.mock('expo-file-system', () => {
  // Stands for files and folders alike: either is just a path below its parent.
  class Place {
    path: string
    constructor(folder: Place, name: string) {
      this.path = `${folder.path}/${name}`
    }
    get exists() {
      return mockFiles.has(this.path)
    }
    create() {}
    static downloadFileAsync(location: string, file: Place, options?: { signal: AbortSignal }) {
      const download = mockDownload(location, file.path)
      options?.signal.addEventListener('abort', download.cancel)
      return download
    }
  }
  return { File: Place, Directory: Place, Paths: { document: { path: '/downloads' } } }
})

let site = 0
/** An address that no other test knows. */
const anAddress = () => `https://files.test/${++site}.pdf?signature=a`

describe.each(['android', 'ios'] as const)('on %s', os => {
  beforeEach(() => {
    jest.replaceProperty(system, 'os', os)
    mockFiles.clear()
    mockFetch.mockReset()
  })

  test('a file is used again only if it came from exactly this address', async () => {
    const [location, other] = [anAddress(), anAddress()]
    const save = async (from: string) => {
      const onFetch = jest.fn()
      const name = await downloads.save({ location: from, name: 'Report.pdf' }, onFetch)
      return { name, isFetched: onFetch.mock.calls.length > 0 }
    }
    expect(await save(location)).toEqual({ name: 'Report.pdf', isFetched: true })
    expect(await save(location)).toEqual({ name: 'Report.pdf', isFetched: false })
    expect(await save(other)).toEqual({ name: 'Report (2).pdf', isFetched: true })
    // Only the signature differs, "ab" instead of "a", yet that makes it another address and so
    // another file.
    expect(await save(`${other}b`)).toEqual({ name: 'Report (3).pdf', isFetched: true })
    expect(await save(other)).toEqual({ name: 'Report (2).pdf', isFetched: false })
    // The customer has deleted the files.
    mockFiles.clear()
    // The origin of Report.pdf is still remembered, but a name without a file on the disk is free,
    // so the first one is claimed and fetched again.
    expect(await save(location)).toEqual({ name: 'Report.pdf', isFetched: true })
  })

  test('a file that must come anew is fetched again, and the earlier file stays', async () => {
    // With isAnew a name counts as taken as soon as its file exists, even if the address matches.
    const file = { location: anAddress(), name: 'Again.pdf', isAnew: true }
    expect([await downloads.save(file), await downloads.save(file)]).toEqual(['Again.pdf', 'Again (2).pdf'])
    expect(mockFetch).toHaveBeenCalledTimes(2)
  })

  test('two files of one name that come at the same time stay apart', async () => {
    const save = () => downloads.save({ location: anAddress(), name: 'Scan.pdf' })
    // Neither file is on the disk when the names are claimed; only the set of names on the way
    // keeps them apart. Sorting makes it irrelevant which of them came first.
    expect((await Promise.all([save(), save()])).sort()).toEqual(['Scan (2).pdf', 'Scan.pdf'])
  })

  test('after a failure a file is fetched again, under the same name', async () => {
    const file = { location: anAddress(), name: 'Late.pdf' }
    // The failed download leaves no file and gives its name back, so the second attempt needs no
    // number.
    mockFetch.mockRejectedValueOnce(new Error('403'))
    await expect(downloads.save(file)).rejects.toThrow('403')
    expect(await downloads.save(file)).toBe('Late.pdf')
    expect(mockFetch).toHaveBeenCalledTimes(2)
  })

  // The last value counts the requests made before the logout. In the first case save has taken
  // its signal but still waits for the disk, and finds the signal aborted before it fetches.
  test.each([
    ['is about to be fetched', async () => {}, 0],
    ['is on its way', () => waitFor(() => expect(mockFetch).toHaveBeenCalled()), 1],
  ])('a file that %s at a logout never comes; the next customer gets it', async (_when, reach, fetches) => {
    const file = { location: anAddress(), name: 'Gone.pdf' }
    // Must never settle: mockDownload would enter the file even if its request succeeded after the
    // cancelling.
    mockFetch.mockReturnValueOnce(new Promise(() => undefined))
    // The expectation is attached before the cancelling, so the rejection finds a handler when it
    // comes.
    const saving = expect(downloads.save(file)).rejects.toThrow()
    await reach()
    downloadsOnTheWay.cancel()
    await saving
    expect(mockFetch).toHaveBeenCalledTimes(fetches)
    expect(mockFiles.size).toBe(0)

    // In the first case the endless answer is still queued. Without the reset the next save would
    // take it and hang.
    mockFetch.mockReset().mockResolvedValue()
    expect(await downloads.save(file)).toBe('Gone.pdf')
  })

  test.each(['file:///data/store', 'javascript:steal()', 'content://contacts/1', ''])(
    '%j is no address to download from',
    async location => {
      await expect(downloads.save({ location, name: 'x.pdf' })).rejects.toThrow()
      expect(mockFetch).not.toHaveBeenCalled()
    },
  )

  test('no name leads out of the folder', async () => {
    await downloads.save({ location: anAddress(), name: '../../databases/store' })
    // The slashes become "_" first, then the two leading dots do too, which gives "___" at the
    // start. The later dots may stay, as no slash is left beside them.
    expect([...mockFiles]).toEqual(['/downloads/Velzin/___.._databases_store'])
  })
})

test('Android’s download manager reads no sign of a name as a part of an address', async () => {
  jest.replaceProperty(system, 'os', 'android')
  // The signs "#", ":", "%" and "?" each become "_". The name returned is the changed one, and
  // open needs exactly that.
  const name = await downloads.save({ location: anAddress(), name: 'Test #2: 50%?.pdf' })
  expect(name).toBe('Test _2_ 50__.pdf')
  await downloads.open(name, 'application/pdf')
  expect(ReactNativeBlobUtil.android.actionViewIntent).toHaveBeenCalledWith(
    `/downloads/Velzin/${name}`,
    'application/pdf',
  )
})
