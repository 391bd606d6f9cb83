/*
 * Lays out one card for each patient of an order, together with the invoice at the same position,
 * and below them the prescription, if one was uploaded. The pairing rests on position alone:
 * sorting or filtering one list without the other would put an invoice on the wrong patient's
 * card.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderInvoice, OrderPatient } from '@/core/api/orderRecords'
import { OrderDetailsCard } from '@/features/order-tracking/details/OrderDetailsCard'
import { PrescriptionFile } from '@/features/order-tracking/details/PrescriptionFile'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type OrdersListProps = {
  patientList?: OrderPatient[]
  /** In the order of the patients. */
  invoices?: OrderInvoice[]
}

export function OrdersList({ patientList = [], invoices = [] }: OrdersListProps) {
  // Only the first patient is asked for a prescription; an empty list gives undefined here, and
  // the section is left out.
  const prescription = patientList[0]?.tests?.prescriptionFile
  return (
    <View style={styles.list}>
      <Heading style={styles.heading}>Patients & Invoices</Heading>
      {patientList.map((patient, index) => (
        <OrderDetailsCard key={index} patientData={patient} index={index} invoice={invoices[index]} />
      ))}
      {prescription?.fileUrl && (
        <>
          <Heading style={styles.heading}>Prescription uploaded</Heading>
          <PrescriptionFile {...prescription} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: H(12) },
  heading: { fontSize: H(15), lineHeight: H(22) },
})
