/*
 * Lists an order's patients, each in an accordion that sums up the progress while closed and shows
 * the tests and report buttons when open. Progress picks its sentence with the checks from
 * readiness, and ReportButtons decides by itself whether there is anything to press. An order
 * without patient information leaves just the heading.
 */
import { StyleSheet } from 'react-native'
import type { OrderPatient, OrderRecord } from '@/core/api/orderRecords'
import { getRecentReportDateTime } from '@/core/catalogue/turnaroundTime'
import { CardHeading, CardText, StepCard, Strong } from '@/features/order-tracking/status/cards/StepCard'
import { Accordion } from '@/features/order-tracking/status/reports/Accordion'
import {
  getPatientAllReportReadyFlag,
  hasSomeReports,
} from '@/features/order-tracking/status/reports/readiness'
import { ReadyText } from '@/features/order-tracking/status/reports/ReadyText'
import { ReportButtons } from '@/features/order-tracking/status/reports/ReportButtons'
import { TestRow } from '@/features/order-tracking/status/reports/TestRow'
import { H } from '@/ui/scale'

/** The state of each patient's reports. */
export const ProcessingYourSample = ({ order, headerName }: { order: OrderRecord; headerName: string }) => (
  <StepCard>
    <CardHeading>{headerName}</CardHeading>
    {order.patient_information?.map((patient, index) => (
      <Accordion
        // If the order is loaded again, open rows stay open.
        key={patient.id ?? index}
        title={patient.patientName}
        subtitle={<Progress patient={patient} />}
      >
        {patient.tests?.tests?.map((item, position) => (
          <TestRow key={position} item={item} />
        ))}
        <ReportButtons order={order} patient={patient} />
      </Accordion>
    ))}
  </StepCard>
)

/**
 * The order of the checks counts, as a patient whose tests are all ready would pass the second one
 * too. A package that is marked ready but has one of two members open fails the first check and
 * passes the second, so the text says "Some of your reports are ready".
 */
function Progress({ patient }: { patient: OrderPatient }) {
  if (getPatientAllReportReadyFlag(patient)) return <ReadyText>Your report is ready</ReadyText>
  if (hasSomeReports(patient)) return <ReadyText>Some of your reports are ready</ReadyText>
  return (
    <CardText style={styles.due}>
      Your first report will be ready by{'\n'}
      <Strong>{getRecentReportDateTime(patient.tests?.tests)}</Strong>
    </CardText>
  )
}

const styles = StyleSheet.create({ due: { fontSize: H(12), lineHeight: H(18) } })
