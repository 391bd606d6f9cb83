import {
  EmailAddress,
  EmailCard,
  EmailLink,
  EmailSentence,
  EmailText,
} from '@/features/order-tracking/report-email/EmailCard'

/** For an address that needn't be verified. `email` is the part of it that may be shown, if there is one. */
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
