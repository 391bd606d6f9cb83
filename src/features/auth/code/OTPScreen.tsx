import { RouteNames } from '@/core/navigation/routeNames'
import { CodeForm } from '@/features/auth/code/CodeForm'
import { StepScreen } from '@/features/auth/StepScreen'
import { usePageVisit } from '@/features/auth/usePageVisit'

export function OTPScreen() {
  usePageVisit(RouteNames.OTP)
  return (
    <StepScreen stage="code">
      <CodeForm showsReadCode />
    </StepScreen>
  )
}
