import { useEffect, useState } from 'react'
import { appState } from '@/platform/device/appState'
import { permissions } from '@/platform/device/permissions'
import type { PermissionAnswer } from '@/platform/device/permissions.types'
import { hasCamera } from '@/platform/views/camera/camera'

/** The answer is "refused" also while the customer is being asked. */
type CameraAccess = 'unknown' | 'missing' | 'refused' | 'granted'

const ask = (how: 'check' | 'request') => permissions[how]('camera').catch((): PermissionAnswer => 'denied')

/** Asks for the permission if it is missing. Also notices when the customer has given it in the phone's settings. */
export function useCameraAccess(): CameraAccess {
  const [isThere, setThere] = useState<boolean>()
  const [answer, setAnswer] = useState<PermissionAnswer>()

  useEffect(() => {
    let isOpen = true
    void hasCamera().then(setThere)
    void ask('check').then(async known => {
      setAnswer(known)
      if (known !== 'granted' && isOpen) setAnswer(await ask('request'))
    })
    const stopWatching = appState.onChange(async state => {
      if (state === 'active' && (await ask('check')) === 'granted') setAnswer('granted')
    })
    return () => {
      isOpen = false
      stopWatching()
    }
  }, [])

  if (isThere === false || answer === 'unavailable') return 'missing'
  if (!isThere || !answer) return 'unknown'
  return answer === 'granted' ? 'granted' : 'refused'
}
