/*
 * Tells when the first report is due and lets the customer rate the visit. A press uses the link
 * that came with the order or, failing that, asks for one, and then opens it outside the app.
 */
import { StyleSheet } from 'react-native'
import type { OrderPatient } from '@/core/api/orderRecords'
import { getRecentReportDateTime } from '@/core/catalogue/turnaroundTime'
import { openOutside } from '@/core/openOutside'
import { ArrowButton } from '@/features/order-tracking/status/cards/ArrowButton'
import { CardDetails } from '@/features/order-tracking/status/cards/CardDetails'
import { InfoCard } from '@/features/order-tracking/status/cards/InfoCard'
import { StepCard } from '@/features/order-tracking/status/cards/StepCard'
import { didYouKnowDeliveringSampleToLab } from '@/features/order-tracking/status/pictures/tips'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

type DeliveringSampleToLabProps = {
  /** The page on which the customer rates the visit, if the order already names it. */
  feedbackLink?: string
  /**
   * Only the first patient's tests go into the time shown; further patients don't change it.
   */
  orderData?: OrderPatient[]
  fetchTervoRating: () => Promise<string | undefined>
}

export function DeliveringSampleToLab(props: DeliveringSampleToLabProps) {
  const { feedbackLink, orderData, fetchTervoRating } = props
  // The first value of the pair isn't needed here, as the button shows no sign of a running
  // request.
  const [, run] = useOneAtATime()
  const isStillHere = useIsStillHere()
  const rate = () =>
    run(async () => {
      // An empty link counts as missing too, because || is used, so the request is made in that
      // case as well.
      const link = feedbackLink || (await fetchTervoRating())
      // Asked after the await, not before: the customer may leave while the link is being fetched,
      // and a page that opens then would come as a surprise.
      if (isStillHere()) void openOutside(link)
    })
  return (
    <>
      <StepCard>
        <CardDetails
          heading="Delivering sample to lab"
          subText="Your first report will be ready by"
          timing={getRecentReportDateTime(orderData?.[0]?.tests?.tests)}
        />
        <ArrowButton label="Rate your experience" onPress={rate} buttonStyle={styles.button} />
      </StepCard>
      <InfoCard infoImage={didYouKnowDeliveringSampleToLab} />
    </>
  )
}

const styles = StyleSheet.create({ button: { marginTop: 8 } })
