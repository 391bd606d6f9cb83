import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Calls back just before the screen closes. The screens below can still be given what the customer has entered. */
export function useBeforeClosing(onClosing: () => void): void {
  const screen = useNavigation()
  const report = useEffectEvent(onClosing)
  useEffect(() => {
    const stop = screen.addListener('beforeRemove', () => {
      // The callback may change the screens below, which would call this listener again.
      stop()
      report()
    })
    return stop
  }, [screen])
}
