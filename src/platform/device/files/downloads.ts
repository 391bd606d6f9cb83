import { Directory, File, Paths } from 'expo-file-system'
import { Platform } from 'react-native'
import ReactNativeBlobUtil from 'react-native-blob-util'
import { system } from '@/platform/device/system'
import { downloadOrigins } from './downloadOrigins'
import { refuseOtherThanWeb, type Downloads, type FileToSave } from './downloads.types'
import { downloadsOnTheWay } from './downloadsOnTheWay'
import { claimName, safeFileName } from './fileNames'

const FOLDER = 'Velzin'

type Folder = {
  has(name: string): Promise<boolean>
  /** Resolves once the whole file is there, and rejects when it is cancelled. */
  fetch(file: FileToSave, signal: AbortSignal): Promise<unknown>
}

/** Up to Android 10 an app may not make a folder among the phone's downloads. There it uses a folder of its own. */
function androidPath(name: string) {
  const { LegacyDownloadDir: ofThePhone, DownloadDir: ofTheApp } = ReactNativeBlobUtil.fs.dirs
  return `${Number(Platform.Version) >= 30 ? ofThePhone : ofTheApp}/${FOLDER}/${name}`
}

/**
 * If only a part of the file arrives, the download manager fails and deletes that part. It goes on by itself, also
 * without the app, until it is told to stop. Then its notification goes, too.
 */
const android: Folder = {
  has: name => ReactNativeBlobUtil.fs.exists(androidPath(name)),
  async fetch({ location, name, type }, signal) {
    const task = ReactNativeBlobUtil.config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        title: name,
        path: androidPath(name),
        ...(type && { mime: type }),
      },
    }).fetch('GET', location)
    const cancel = () => void task.cancel()
    signal.addEventListener('abort', cancel)
    await task.finally(() => signal.removeEventListener('abort', cancel))
  },
}

const iPhoneFolder = () => new Directory(Paths.document, FOLDER)

/** The file first comes to a place of the system's own. It is moved here once it is whole. */
const iPhone: Folder = {
  has: async name => new File(iPhoneFolder(), name).exists,
  async fetch({ location, name }, signal) {
    const folder = iPhoneFolder()
    folder.create({ intermediates: true, idempotent: true })
    await File.downloadFileAsync(location, new File(folder, name), { signal })
  },
}

/** The download manager takes its target as an address, in which these signs have another meaning. */
const forAndroid = (name: string) => name.replace(/[#?%:*"<>|]/g, '_')

const onTheWay = new Set<string>()

export const downloads: Downloads = {
  async save({ location, name: wanted, type, isAnew = false }, onFetch) {
    refuseOtherThanWeb(location)
    const signal = downloadsOnTheWay.signal()
    const folder = system.os === 'ios' ? iPhone : android
    const safe = safeFileName(wanted)
    const name = await claimName(system.os === 'ios' ? safe : forAndroid(safe), async candidate => {
      const isTaken = (await folder.has(candidate)) && (isAnew || downloadOrigins.of(candidate) !== location)
      if (isTaken || onTheWay.has(candidate)) return false
      onTheWay.add(candidate)
      return true
    })
    try {
      if (await folder.has(name)) return name
      if (signal.aborted) throw new Error('The download was cancelled.')
      onFetch?.()
      // The app may end before the download does. Then nobody takes half a file for the one that was here earlier.
      downloadOrigins.remember(name, undefined)
      await folder.fetch({ location, name, type }, signal)
      downloadOrigins.remember(name, location)
      return name
    } finally {
      onTheWay.delete(name)
    }
  },
  async open(name, type = '') {
    if (system.os === 'android') await ReactNativeBlobUtil.android.actionViewIntent(androidPath(name), type)
  },
}
