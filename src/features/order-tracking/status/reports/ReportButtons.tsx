/*
 * Offers the buttons that fit what a patient may open now: the PDF with the KeZ report, the PDF
 * alone, the payment, or nothing. The choice is made by wayToReports, and this component turns its
 * answer into buttons, navigation and analytics. A new answer there needs a case here, or it ends
 * in the default and shows nothing.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { OrderPatient, OrderRecord } from '@/core/api/orderRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { openOutside } from '@/core/openOutside'
import { ArrowButton } from '@/features/order-tracking/status/cards/ArrowButton'
import { cityCodeOf, wayToReports } from '@/features/order-tracking/status/reports/readiness'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

type ReportButtonsProps = { order: OrderRecord; patient: OrderPatient }

/** Leads to a patient's reports, or to the payment that unlocks them. */
export function ReportButtons({ order, patient }: ReportButtonsProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()

  // In these events requestId is the order's id and orderId is the patient's id.
  const tell = (event: EventName) =>
    sendToAllServices(event, {
      pageName: 'Order Tracking',
      requestId: order.id,
      orderId: patient.id,
      status: order.status,
    })

  // If the record viewer is already open, merge keeps its other params and replaces only the ones
  // given here.
  const openPdf = () =>
    navigation.navigate(
      RouteNames.RECORD_VIEW,
      { record: reportRecord(patient), onEditSuccessScreen: RouteNames.HEALTH_RECORDS },
      { merge: true },
    )

  switch (wayToReports(order, patient)) {
    case 'pdfAndKezReport':
      return (
        <View style={styles.pair}>
          <SubmitButton
            isSecondary
            buttonText="PDF"
            subject={patient.patientName}
            onSubmit={() => {
              openPdf()
              tell(EventNames.viewPdfReport)
            }}
            buttonStyle={styles.pdf}
            textStyle={styles.label}
          />
          <SubmitButton
            buttonText="View KeZ Report"
            subject={patient.patientName}
            onSubmit={() => {
              tell(EventNames.viewKezReport)
              // This route takes the patient's id as its order, while the city comes from the
              // letters at the start of the order's own id.
              navigation.navigate(RouteNames.KEZ_REPORT_WEBVIEW, {
                order: patient.id ?? '',
                city: cityCodeOf(order.id),
              })
            }}
            buttonStyle={styles.kezReport}
            textStyle={styles.label}
          />
        </View>
      )
    case 'pdf':
      return <ArrowButton label="View available reports" subject={patient.patientName} onPress={openPdf} />
    // wayToReports gives this answer only if the first payment has a link, so openOutside gets one
    // here.
    case 'payment':
      return (
        <ArrowButton
          label="Pay now to view reports"
          subject={patient.patientName}
          onPress={() => {
            tell(EventNames.payToViewReport)
            void openOutside(order.paymentMetadata?.[0]?.paymentLink)
          }}
        />
      )
    // Reached when wayToReports returns undefined, for instance while no test is ready.
    default:
      return null
  }
}

/** A patient's report, in the form that the record viewer needs. */
function reportRecord(patient: OrderPatient) {
  // A missing part leaves its place empty: "Ann", 12 and 7 give "Ann_12_7_report.pdf", and without
  // the 12 it is "Ann__7_report.pdf".
  const name = [patient.patientName, patient.id, patient.patientId].join('_') + '_report.pdf'
  // The patient is spread first, so that the fields below win over any of the same name.
  return {
    ...patient,
    type: 'reports',
    file_name: name,
    name,
    report_url: patient.reportURL,
    hideEdit: true,
  }
}

/**
 * The buttons have a minimum height instead of a fixed one, so they can grow with larger text.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 8 },
  pdf: { width: 65, height: 'auto', minHeight: 40 },
  kezReport: { flex: 1, width: 'auto', maxWidth: 150, height: 'auto', minHeight: 40, padding: 8 },
  label: { fontFamily: Fonts.manropeBold, fontSize: H(14) },
})
