import {
  EmailAddress,
  EmailCard,
  EmailLink,
  EmailSentence,
  EmailText,
} from '@/features/order-tracking/report-email/EmailCard'

/** Nothing has to be verified. `email` is what may be shown of the address, if there is one. */
export const ReverifyEmail = ({ email, onUpdateEmail }: { email?: string; onUpdateEmail: () => void }) => (
  <EmailCard>
    {Boolean(email) && (
      <EmailText>
        We sent an email to <EmailAddress>{email}</EmailAddress>
      </EmailText>
    )}
    <EmailSentence>
      <EmailText>Need to update your email id?</EmailText>
      <EmailLink label="Click here" onPress={onUpdateEmail} />
    </EmailSentence>
  </EmailCard>
)
