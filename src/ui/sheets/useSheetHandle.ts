import { useMemo, useRef, useState, type RefObject } from 'react'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** A screen uses this to open, close and draw one of its sheets. */
export type SheetHandle = {
  show: boolean
  setShow: (isShown: boolean) => void
  ref: RefObject<SheetMethods | null>
  openBottomSheet: () => void
  closeBottomSheet: () => void
}

export function useSheetHandle(): SheetHandle {
  const [show, setShow] = useState(false)
  const ref = useRef<SheetMethods>(null)
  const operations = useMemo(
    () => ({
      setShow,
      ref,
      openBottomSheet() {
        setShow(true)
        // A sheet that is mounted only while it is shown opens by itself.
        ref.current?.present()
      },
      closeBottomSheet() {
        // A sheet reports when it has moved out of view. Only then may its owner remove it.
        if (ref.current) ref.current.close()
        else setShow(false)
      },
    }),
    [],
  )
  return useMemo(() => ({ show, ...operations }), [show, operations])
}
