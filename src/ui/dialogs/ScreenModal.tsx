import { NavigationContext } from '@react-navigation/native'
import { use, useSyncExternalStore } from 'react'
import { Modal, type ModalProps } from 'react-native'

/**
 * A window over the whole app that waits unseen while another screen is in front of its own, as sheets do. A screen
 * that a link has covered rests, and could not close it any more.
 */
export function ScreenModal(props: ModalProps) {
  const screen = use(NavigationContext)
  function follow(onChange: () => void) {
    const ends = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
    return () => ends.forEach(end => end?.())
  }
  const isInFront = useSyncExternalStore(follow, () => screen?.isFocused() ?? true)
  return isInFront && <Modal {...props} />
}
