import { useMemo, useRef, useState, type RefObject } from 'react'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** What a screen holds of one of its sheets. */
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
        // Sheets that are mounted only while shown open by themselves.
        ref.current?.present()
      },
      closeBottomSheet() {
        // A sheet that moves out of view reports it, and only then may its owner remove it.
        if (ref.current) ref.current.close()
        else setShow(false)
      },
    }),
    [],
  )
  return useMemo(() => ({ show, ...operations }), [show, operations])
}
