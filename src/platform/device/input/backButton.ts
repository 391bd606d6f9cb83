import { BackHandler } from 'react-native'
import type { BackButton } from './backButton.types'

type Listener = () => boolean

function listen(listener: Listener) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}

let overAll: { listener: Listener; stop(): void } | undefined

export const backButton: BackButton = {
  onPress(listener) {
    const stop = listen(listener)
    if (overAll) {
      // The system asks the newest listener first, so `overAll` has to be added again.
      overAll.stop()
      overAll.stop = listen(overAll.listener)
    }
    return stop
  },
  takeOver(listener) {
    overAll?.stop()
    overAll = { listener, stop: listen(listener) }
    return () => {
      overAll?.stop()
      overAll = undefined
    }
  },
  leaveApp: () => BackHandler.exitApp(),
}
