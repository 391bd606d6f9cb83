import { Share } from 'react-native'
import type { Sharing } from './sharing.types'

export const sharing: Sharing = {
  async share(message) {
    await Share.share({ message })
    return 'offered'
  },
}
