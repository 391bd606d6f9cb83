/*
 * Draws the card of one patient in an order: name, age and gender, the numbered tests with their
 * prices, any notes, and a button for the invoice. The data comes in through props, except for the
 * invoice's link, which a hook works out from the stored one. Parts without data are mostly left
 * out, so a card can be as short as a name and a heading.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderInvoice, OrderPatient, OrderTest } from '@/core/api/orderRecords'
import { toTitleCase } from '@/core/text'
import { ageAndGender } from '@/features/order-tracking/details/orderTexts'
import { RenderGreenButton } from '@/features/order-tracking/details/RenderGreenButton'
import { useInvoiceUrl } from '@/features/order-tracking/details/useInvoiceUrl'
import { Card } from '@/features/payment/Card'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { DRAWING_GROWTH, H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type OrderDetailsCardProps = {
  /**
   * Only the patient's own entry. The invoice comes separately, because the order lists invoices
   * apart from its patients.
   */
  patientData: OrderPatient
  /** The patient's place in the order. */
  index: number
  /**
   * May be missing. Its file name is preferred, and the one in the patient's data is used if it is
   * absent or empty.
   */
  invoice?: OrderInvoice
}

/** One patient's items, and a link to the invoice. */
export function OrderDetailsCard({ patientData, index, invoice }: OrderDetailsCardProps) {
  // The list of tests lies one level deeper, in `tests.tests`, next to the written notes. The
  // empty object covers a patient without either.
  const { tests, textPrescription } = patientData.tests ?? {}
  // The hook must run on every render, so it is called even without an invoice. The button stays
  // away until there is a link.
  const invoiceUrl = useInvoiceUrl(invoice?.publicFileUrl)
  return (
    <Card cartStyle={styles.card}>
      <PatientDetails patient={patientData} />
      <View style={styles.tests}>
        <Text style={styles.label}>TESTS & CHECKUPS:</Text>
        {tests?.map((test, position) => (
          <TestDetails key={position} item={test} number={position + 1} />
        ))}
      </View>
      {textPrescription && (
        <View style={styles.notes}>
          <Text style={styles.notesHeading}>Notes</Text>
          <Text style={styles.text}>{textPrescription}</Text>
        </View>
      )}
      {invoiceUrl && (
        <RenderGreenButton
          url={invoiceUrl}
          fileName={invoice?.fileName || patientData.invoice?.fileName}
          patientName={patientData.patientName}
          index={index}
        />
      )}
    </Card>
  )
}

/**
 * A missing name becomes an empty string before the change to title case, which turns 'MEERA
 * RAGHAVAN' into 'Meera Raghavan'.
 */
const PatientDetails = ({ patient }: { patient: OrderPatient }) => (
  <View style={styles.patient}>
    <View style={styles.person}>
      <Text accessibilityRole="header" style={styles.name}>
        {toTitleCase(patient.patientName ?? '')}
      </Text>
      <Text style={styles.label}>{ageAndGender(patient)}</Text>
    </View>
    <MemberAvatar person={{ name: patient.patientName }} size={H(36) * DRAWING_GROWTH} />
  </View>
)

/**
 * The number is the position plus one, so the first test reads '1. Urea', with ₹349 beside it.
 * Only an undefined price is hidden: a price of 0 still shows.
 */
const TestDetails = ({ item, number }: { item: OrderTest; number: number }) => (
  <View style={styles.test}>
    <Text style={[styles.text, styles.testName]}>{`${number}. ${item.name ?? ''}`}</Text>
    {item.test_price !== undefined && (
      <Text style={styles.price}>
        <Text style={styles.rupee}>₹</Text>
        {item.test_price}
      </Text>
    )}
  </View>
)

/**
 * `person` and `testName` take the free width, which keeps the avatar and the price at the right
 * edge. `flex-start` holds the price at the first line of a name that wraps.
 */
const styles = StyleSheet.create({
  card: { gap: H(14), padding: H(16) },
  patient: { flexDirection: 'row', alignItems: 'center', gap: H(12) },
  person: { flex: 1, gap: H(2) },
  name: { fontFamily: Fonts.montserratBold, fontSize: H(15), lineHeight: H(22) },
  label: { color: Colors.slate, fontSize: H(12), lineHeight: H(18) },
  tests: { gap: H(8), paddingTop: H(12), borderTopWidth: 1, borderTopColor: Colors.grey10 },
  test: { flexDirection: 'row', alignItems: 'flex-start', gap: H(12) },
  testName: { flex: 1 },
  text: { fontSize: H(13), lineHeight: H(20) },
  price: { fontFamily: Fonts.montserratSemiBold, fontSize: H(13), lineHeight: H(20) },
  rupee: { fontFamily: Fonts.montserratSemiBold, fontSize: H(12) },
  notes: {
    gap: H(4),
    padding: H(12),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 8,
    backgroundColor: Colors.snow,
  },
  notesHeading: { fontFamily: Fonts.montserratSemiBold, fontSize: H(13), lineHeight: H(20) },
})
