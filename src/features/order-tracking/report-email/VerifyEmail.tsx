import { useEffect, useEffectEvent } from 'react'
import { clockText } from '@/core/dates/countdown'
import {
  EmailActions,
  EmailAddress,
  EmailButton,
  EmailCard,
  EmailLink,
  EmailText,
} from '@/features/order-tracking/report-email/EmailCard'
import { useCountdown } from '@/ui/useCountdown'

const PAUSE_SECONDS = 59

type VerifyEmailProps = {
  email?: string
  /** The same address as others may see it. */
  maskedEmail?: string
  onUpdateEmail: () => void
  /** Sends the message once more. */
  verifyEmail: (email: string) => Promise<unknown>
  isLoading?: boolean
  /** Whether the message may be sent once more. */
  clickedOnResend?: () => boolean
  /** The app has just sent a message by itself. */
  sentEmailOnLoad?: boolean
  updateSendEmailOnLoad?: () => void
}

/** Waits for the customer to open the link that they were sent. */
export function VerifyEmail(props: VerifyEmailProps) {
  const { email = '', maskedEmail, isLoading = false, sentEmailOnLoad } = props
  const [secondsLeft, restart] = useCountdown()

  const noteSent = useEffectEvent(() => {
    restart(PAUSE_SECONDS)
    props.updateSendEmailOnLoad?.()
  })
  useEffect(() => {
    if (sentEmailOnLoad) noteSent()
  }, [sentEmailOnLoad])

  function resend() {
    if (!maskedEmail || !props.clickedOnResend?.()) return
    restart(PAUSE_SECONDS)
    void props.verifyEmail(email)
  }

  const isWaiting = secondsLeft > 0
  return (
    <EmailCard>
      <EmailText>
        We sent an email to <EmailAddress>{maskedEmail}</EmailAddress>
      </EmailText>
      <EmailText>Click on the link in email to verify your email ID.</EmailText>
      <EmailActions>
        <EmailLink label="Update email id" onPress={props.onUpdateEmail} />
        <EmailButton
          label={isWaiting ? `Resend in ${clockText(secondsLeft)}` : 'Resend'}
          disabled={isWaiting || isLoading}
          onPress={resend}
        />
      </EmailActions>
    </EmailCard>
  )
}
