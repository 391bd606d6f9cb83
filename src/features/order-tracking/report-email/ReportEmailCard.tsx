import type { Ref } from 'react'
import type { TextInput } from 'react-native'
import { CaptureEmail } from '@/features/order-tracking/report-email/CaptureEmail'
import { ReverifyEmail } from '@/features/order-tracking/report-email/ReverifyEmail'
import { useReportEmail } from '@/features/order-tracking/report-email/useReportEmail'
import { VerifyEmail } from '@/features/order-tracking/report-email/VerifyEmail'
import type { TrackedOrder } from '@/features/order-tracking/tracker/followOrder'

type ReportEmailCardProps = {
  tracked: TrackedOrder
  reload: (savedEmail: string) => Promise<unknown>
  field: Ref<TextInput>
}

/** The address for the reports. The card asks for it, waits until it is verified, or shows it. */
export function ReportEmailCard({ tracked, reload, field }: ReportEmailCardProps) {
  const { isCaptureOpen, maskedEmail, onUpdateEmail, verifyEmail, ...capture } = useReportEmail(
    tracked,
    reload,
  )
  if (isCaptureOpen) return <CaptureEmail {...capture} field={field} />
  if (tracked.reportEmail.is_email_verified || !maskedEmail)
    return <ReverifyEmail email={maskedEmail} onUpdateEmail={onUpdateEmail} />
  return (
    <VerifyEmail
      email={capture.email}
      maskedEmail={maskedEmail}
      verifyEmail={verifyEmail}
      clickedOnResend={() => true}
      onUpdateEmail={onUpdateEmail}
    />
  )
}
