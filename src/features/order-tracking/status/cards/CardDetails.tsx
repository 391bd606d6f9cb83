/*
 * Puts a heading above one text block, in which a line break sets the highlighted time below its
 * introduction.
 */
import { CardHeading, CardText, Strong } from '@/features/order-tracking/status/cards/StepCard'

type CardDetailsProps = { heading: string; subText: string; timing: string }

export const CardDetails = ({ heading, subText, timing }: CardDetailsProps) => (
  <>
    <CardHeading>{heading}</CardHeading>
    <CardText>
      {subText}
      {'\n'}
      <Strong>{timing}</Strong>
    </CardText>
  </>
)
