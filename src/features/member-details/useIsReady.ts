import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

const SETTLING_MS = 200

/** Becomes true a moment after the screen has come in front, so that building a long list doesn't delay the screen. */
export function useIsReady(): boolean {
  const isFocused = useIsFocused()
  const [isReady, setReady] = useState(false)
  useEffect(() => {
    if (!isFocused) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setReady(true), SETTLING_MS)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      setReady(false)
    }
  }, [isFocused])
  return isReady
}
