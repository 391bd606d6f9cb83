import { Share } from 'react-native'
import { system } from '@/platform/device/system'
import { inOneText, type Sharing } from './sharing.types'

export const sharing: Sharing = {
  async share(message, url) {
    // Android's share sheet takes nothing but a text.
    await Share.share(system.os === 'ios' ? { message, url } : { message: inOneText(message, url) })
    return 'offered'
  },
}
