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

/** The sheets of the booking steps, as the calling screen opens and closes them. Every caller has its own. */
export function useNewOrderFunnelBottomSheets() {
  return {
    addressChangeBottomSheetProps: useSheetHandle(),
    wrongBottomSheetProps: useSheetHandle(),
    cartBottomSheetProps: useSheetHandle(),
    addDoctorBottomSheetProps: useSheetHandle(),
    errorBottomSheetProps: useSheetHandle(),
    loadingBottomSheetProps: useSheetHandle(),
  }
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
