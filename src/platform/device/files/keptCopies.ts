import { Directory, Paths, type File } from 'expo-file-system'
import { Image } from 'expo-image'
import { dismissAllNotificationsAsync } from 'expo-notifications'
import { system } from '@/platform/device/system'
import { downloadOrigins } from './downloadOrigins'
import { downloadsOnTheWay } from './downloadsOnTheWay'
import type { KeptCopies } from './keptCopies.types'

/** Only these caches hold a customer's data. The others are in use, and stay. */
const OF_CUSTOMERS = [
  /^(ImagePicker|DocumentPicker|ImageManipulator)$/,
  // An iPhone's small pictures of everybody in the address book.
  /^Contacts$/,
  /^VisionCamera_/,
  // Shown documents, whole or still on their way.
  /\.pdf(\.tmp)?$/,
  // Android's answers to the app's requests. An iPhone keeps none: see modules/web-data.
  /^http-cache$/,
]

/** Where an iPhone's camera and its picker leave their files. On Android that is the folder of the caches. */
const temporaryFiles = () => (system.os === 'ios' ? new Directory(Paths.cache, '..', '..', 'tmp').list() : [])

/** Live orders, copied by an earlier version: see realtimeDatabase.types.ts. */
function liveOrders() {
  if (system.os === 'ios') return [new Directory(Paths.document, 'firebase')]
  const databases = new Directory(Paths.document, '..', 'databases')
  if (!databases.exists) return []
  return databases.list().filter(({ name }) => /\.(firebaseio\.com|firebasedatabase\.app)_/.test(name))
}

function drop(place: File | Directory) {
  try {
    place.delete()
  } catch {
    // The system has deleted it already, or the next run does.
  }
}

export const keptCopies: KeptCopies = {
  async clear() {
    downloadsOnTheWay.cancel()
    downloadOrigins.forget()
    const copies = Paths.cache.list().filter(({ name }) => OF_CUSTOMERS.some(kind => kind.test(name)))
    ;[...copies, ...temporaryFiles(), ...liveOrders()].forEach(drop)
    await Promise.all([Image.clearDiskCache(), dismissAllNotificationsAsync()])
  },
}
