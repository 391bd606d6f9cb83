import { useSheetHandle } from '@/ui/sheets/useSheetHandle'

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
