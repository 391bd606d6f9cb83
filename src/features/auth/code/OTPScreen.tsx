/*
 * Puts the code form on a screen of its own, records the visit, and lets a code read by the phone
 * show in the boxes.
 */
import { usePageVisit } from '@/analytics/usePageVisit'
import { RouteNames } from '@/core/navigation/routeNames'
import { OTPBottomSheetViewComponent } from '@/features/auth/code/OTPBottomSheetViewComponent'
import { StepScreen } from '@/features/auth/StepScreen'

export function OTPScreen() {
  usePageVisit(RouteNames.OTP)
  return (
    <StepScreen stage="code">
      <OTPBottomSheetViewComponent showsReadCode />
    </StepScreen>
  )
}
