import { existsSync, mkdirSync, mkdtempSync, readdirSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { system } from '@/platform/device/system'
import { downloadOrigins } from './downloadOrigins'
import { downloadsOnTheWay } from './downloadsOnTheWay'
import { keptCopies } from './keptCopies'

const mockApp = mkdtempSync(path.join(tmpdir(), 'app-'))
const mockClearPictures = jest.fn(async () => true)
const mockDismiss = jest.fn(async () => {})

jest.mock('expo-notifications', () => ({ dismissAllNotificationsAsync: () => mockDismiss() }))
jest.mock('expo-image', () => ({ Image: { clearDiskCache: () => mockClearPictures() } }))
jest.mock('expo-file-system', () => {
  const { existsSync, readdirSync, rmSync } = require('node:fs')
  const { basename, join } = require('node:path')
  class Directory {
    path: string
    constructor(...parts: (string | Directory)[]) {
      this.path = join(...parts.map(part => (typeof part === 'string' ? part : part.path)))
    }
    get name() {
      return basename(this.path)
    }
    get exists() {
      return existsSync(this.path)
    }
    list = () => readdirSync(this.path).map((name: string) => new Directory(this, name))
    delete = () => rmSync(this.path, { recursive: true })
  }
  const Paths = {
    get cache() {
      return new Directory(mockApp, 'Library', 'Caches')
    },
    get document() {
      return new Directory(mockApp, 'Documents')
    },
  }
  return { Directory, Paths }
})

const CACHES = path.join(mockApp, 'Library', 'Caches')

function put(...places: string[]) {
  for (const place of places) {
    mkdirSync(path.dirname(path.join(mockApp, place)), { recursive: true })
    writeFileSync(path.join(mockApp, place), '')
  }
}

test.each(['android', 'ios'] as const)('%s loses the libraries’ copies of the customer’s files', async os => {
  jest.replaceProperty(system, 'os', os)
  const others = ['WebView', 'bugsnag', 'image_manager_disk_cache']
  put(
    ...others.map(name => `Library/Caches/${name}/file`),
    'Library/Caches/2fd4e1c67a2d28fced849ee1bb76e7391b93eb12.pdf',
    'Library/Caches/de9f2c7fd25e1b3afad3e85a0bd17d9b100db4b3.pdf.tmp',
    'Library/Caches/VisionCamera_8217.jpg',
    'Library/Caches/ImagePicker/a.jpeg',
    'Library/Caches/ImageManipulator/b.jpg',
    'Library/Caches/DocumentPicker/c.pdf',
    'Library/Caches/Contacts/d-thumb.png',
  )
  const liveOrders = {
    ios: 'Documents/firebase/velzin.firebaseio.com/server_data/000003.log',
    android: 'databases/velzin.asia-southeast1.firebasedatabase.app_default',
  }[os]
  put('Documents/Report.pdf', 'databases/RKStorage', liveOrders)
  put('tmp/6F9619FF-8B86-D011-B42D-00CF4FC964FF.jpeg', 'tmp/app-Inbox/Report.pdf')

  downloadOrigins.remember('Report of Meera.pdf', 'https://files.test/1.pdf?signature=a')

  const coming = downloadsOnTheWay.signal()

  await keptCopies.clear()
  expect(coming.aborted).toBe(true)
  expect(downloadOrigins.of('Report of Meera.pdf')).toBeUndefined()
  expect(readdirSync(CACHES).sort()).toEqual(others.sort())
  expect(existsSync(path.join(mockApp, liveOrders))).toBe(false)
  expect(existsSync(path.join(mockApp, 'Documents/Report.pdf'))).toBe(true)
  expect(existsSync(path.join(mockApp, 'databases/RKStorage'))).toBe(true)
  // Only iPhones have this folder.
  if (os === 'ios') expect(readdirSync(path.join(mockApp, 'tmp'))).toEqual([])
  expect(mockClearPictures).toHaveBeenCalled()
  expect(mockDismiss).toHaveBeenCalled()
})
