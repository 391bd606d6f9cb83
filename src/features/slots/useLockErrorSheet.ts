import { useEffect, useRef, useState } from 'react'
import { lockErrorOf } from '@/features/slots/funnelErrors'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'
import { useSheetHandle } from '@/ui/sheets/error/useNewOrderFunnelBottomSheets'

/** The button is seen to stop before the sheet covers it. */
const OPENS_AFTER_MS = 200

const NO_MESSAGE: ErrorSheetMessage = { title: '', description: '', ctaText: '' }

/** The sheet that says why slots could not be held, and the handler that opens it. */
export function useLockErrorSheet() {
  const sheet = useSheetHandle()
  const [message, setMessage] = useState(NO_MESSAGE)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const forgetError = () => clearTimeout(timer.current)
  useEffect(() => () => clearTimeout(timer.current), [])

  function handleErrors(failure: unknown) {
    const row = lockErrorOf(failure)
    if (!row) return
    forgetError()
    setMessage(row)
    timer.current = setTimeout(sheet.openBottomSheet, OPENS_AFTER_MS)
  }

  const { ref, setShow, closeBottomSheet } = sheet
  return { errorSheet: { ...message, ref, setShow, closeBottomSheet }, handleErrors, forgetError }
}
