/*
 * Draws the steps that need nothing but fixed words. The caller names a message, and the table
 * supplies its heading, text and extras. The button to the records needs two things at once: a
 * message that leads there and a handler from the caller.
 */
import {
  CardHeading,
  CardText,
  GreenButton,
  Note,
  StepCard,
} from '@/features/order-tracking/status/cards/StepCard'

type Message = {
  /**
   * Shown in both views.
   */
  heading: string
  text: string
  /** The text for the collapsed view. */
  collapsedText?: string
  /**
   * Without a handler from the caller this has no effect.
   */
  leadsToRecords?: boolean
  note?: string
}

/**
 * The check with satisfies keeps the exact keys, which the props below use as the list of
 * permitted messages. A plain Record type would accept every string.
 */
const MESSAGES = {
  processing: {
    heading: 'Processing order ...',
    text: 'Our team of expert doctors will process the samples & generate your reports.',
    note: 'We will notify you once your reports are available',
  },
  someReportsReady: {
    heading: 'Some reports are ready!',
    text: 'Some of your test reports are available. You can check your reports & share them with your doctor easily.',
    leadsToRecords: true,
    note: 'We will notify you once remaining reports are available',
  },
  reportsReady: {
    heading: 'Reports ready!',
    text: 'Your test reports are generated. You can check your reports & share them with your doctor easily',
    collapsedText:
      'Your test reports are generated. You can check your reports & share them with your doctor easily.',
    leadsToRecords: true,
  },
  refundInitiated: {
    heading: 'Refund Initiated',
    text: 'Refund has been initiated. It will be credited to your original mode of payment in 3-4 business days.',
  },
} satisfies Record<string, Message>

type MessageCardProps = {
  message: keyof typeof MESSAGES
  isCollapsed?: boolean
  goToHealthRecords?: () => void
}

/** A status in words. */
export function MessageCard({ message, isCollapsed, goToHealthRecords }: MessageCardProps) {
  // The wider Message type allows reading fields that some entries lack. A message without a
  // collapsed text falls back to its normal one, so only reportsReady differs between the views.
  const { heading, text, collapsedText = text, leadsToRecords, note }: Message = MESSAGES[message]
  return (
    <StepCard>
      <CardHeading>{heading}</CardHeading>
      <CardText>{isCollapsed ? collapsedText : text}</CardText>
      {leadsToRecords && goToHealthRecords && (
        <GreenButton label="Go to my Health Records" onPress={goToHealthRecords} />
      )}
      {note && <Note>{note}</Note>}
    </StepCard>
  )
}
