import { useRef } from 'react'
import { setShowFullName } from '@/core/auth/authSlice'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { FullNameComponent } from '@/features/auth/name/FullNameComponent'
import { StepSheet } from '@/features/auth/StepSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** The last step of a new customer: their name, asked for over the welcome. Nothing else closes the sheet. */
export const FullnameBottomSheet = () =>
  useAppSelector(state => state.auth.showFullName) ? <FullNameSheet /> : null

function FullNameSheet() {
  const dispatch = useAppDispatch()
  const sheet = useRef<SheetMethods>(null)
  return (
    <StepSheet
      accessibilityLabel="About you"
      ref={sheet}
      leastHeight={270}
      setShow={flag => dispatch(setShowFullName({ flag }))}
    >
      <FullNameComponent onSaved={() => sheet.current?.close()} />
    </StepSheet>
  )
}
