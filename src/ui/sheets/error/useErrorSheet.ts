import { useEffect, useRef, useState } from 'react'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'

const NO_MESSAGE: ErrorSheetMessage = { title: '', description: '', ctaText: '' }

/** An `ErrorBottomSheet` for any message. It opens after a short time, in which `forgetError` can still stop it. */
export function useErrorSheet(opensAfterMs: number) {
  const { ref, setShow, closeBottomSheet, openBottomSheet } = useSheetHandle()
  const [message, setMessage] = useState(NO_MESSAGE)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const forgetError = () => clearTimeout(timer.current)
  useEffect(() => () => clearTimeout(timer.current), [])

  function showError(row: ErrorSheetMessage) {
    forgetError()
    setMessage(row)
    timer.current = setTimeout(openBottomSheet, opensAfterMs)
  }

  return { errorSheet: { ...message, ref, setShow, closeBottomSheet }, showError, forgetError }
}
