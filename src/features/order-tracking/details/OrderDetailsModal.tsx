/*
 * Shows a summary of an order in a sheet: the preferred time, the address, the doctor, the
 * patients with their tests, and the prescription. Everything is read from the order passed in,
 * and nothing is loaded or changed here. Each section appears only if its data exists, and `Part`
 * gives them all the same heading and spacing.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderPatient, OrderRecord } from '@/core/api/orderRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import { CapitalizeFirstLetter } from '@/core/text'
import { localityOf } from '@/features/order-tracking/details/orderTexts'
import { PrescriptionFile } from '@/features/order-tracking/details/PrescriptionFile'
import { SheetPage, TrackerSheet } from '@/features/order-tracking/TrackerSheet'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/**
 * `closeModal` serves both the sheet's own closing and the back action of its page, so both ways
 * out end alike.
 */
type OrderDetailsModalProps = { orderData: OrderRecord; closeModal: () => void }

/**
 * The app doesn't use this at present.
 * An order at a glance.
 */
export function OrderDetailsModal({ orderData, closeModal }: OrderDetailsModalProps) {
  // The default turns missing patient information into an empty list, so the length check and the
  // lookup of the first patient below need no test of their own.
  const { id, address, collection_time, doctor_details, patient_information: patients = [] } = orderData
  // Only the first collection counts. The preferred time is shown just until a confirmed one
  // exists, so a wish is never displayed beside the time that replaced it.
  const { preferred_collection_time, confirmed_collection_time } = collection_time?.[0] ?? {}
  // Filtering before joining avoids a stray comma when the street or the locality is missing.
  // Without any address the value is undefined and the section is left out.
  const place = address?.[0] && [address[0].address, localityOf(address[0])].filter(Boolean).join(', ')
  // Taken from the first patient alone. Prescription files of the others aren't shown in this
  // sheet.
  const prescription = patients[0]?.tests?.prescriptionFile
  return (
    <TrackerSheet accessibilityLabel="Order details" onClose={closeModal}>
      <SheetPage
        shareOfWindow={2.2 / 3}
        onBack={closeModal}
        header={
          <View>
            <Heading style={styles.title}>Order details</Heading>
            <Text style={styles.text}>
              Your Request ID: <Text style={styles.id}>{id}</Text>
            </Text>
          </View>
        }
      >
        <SheetScrollView style={styles.list} contentContainerStyle={styles.content}>
          {preferred_collection_time && !confirmed_collection_time && (
            <Part heading="Preferred collection time">
              <Text style={styles.text}>
                {formatTimeToIST(preferred_collection_time, 'ddd, DD MMM  |  hh:mm A')}
              </Text>
            </Part>
          )}
          {place && (
            <Part heading="Address for collection">
              <Text style={styles.text}>{place}</Text>
            </Part>
          )}
          {doctor_details?.name && (
            <Part heading="Reports to be shared with">
              <Text style={styles.text}>{doctor_details.name}</Text>
            </Part>
          )}
          {patients.length > 0 && (
            <Part heading="Patients">
              {patients.map((patient, index) => (
                <PatientCard key={index} patient={patient} />
              ))}
            </Part>
          )}
          {prescription?.fileUrl && (
            <Part heading="Prescription">
              <PrescriptionFile {...prescription} />
            </Part>
          )}
        </SheetScrollView>
      </SheetPage>
    </TrackerSheet>
  )
}

/**
 * The heading has the header role, so that screen readers can announce it as one and jump between
 * sections.
 */
const Part = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <View style={styles.part}>
    <Text accessibilityRole="header" style={styles.heading}>
      {heading}
    </Text>
    {children}
  </View>
)

/**
 * A patient with no listed tests gets the written prescription in their place. With tests the
 * prescription text isn't shown.
 */
function PatientCard({ patient }: { patient: OrderPatient }) {
  // The gender defaults to an empty string because it goes straight into a text function. An age
  // of 0 or '' counts as none: with '41' the line starts with 'Age: 41  |  ', without an age it
  // holds only the gender.
  const { patientName, patientAge, patientGender = '', tests: ordered } = patient
  // Packages also list the tests inside them, indented, but one level deep only. The nested list
  // is ignored if `is_package` isn't set.
  const { tests = [], textPrescription } = ordered ?? {}
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{patientName}</Text>
      <Text style={styles.text}>
        {Boolean(patientAge) && `Age: ${patientAge}  |  `}
        {CapitalizeFirstLetter(patientGender)}
      </Text>
      <Text style={styles.label}>TESTS ORDERED:</Text>
      {tests.length === 0 && <Text style={styles.text}>{textPrescription}</Text>}
      {tests.map((test, index) => (
        <View key={index}>
          <Text style={styles.text}>• {test.name}</Text>
          {test.is_package &&
            test.tests?.map((member, position) => (
              <Text key={position} style={styles.member}>
                • {member.name}
              </Text>
            ))}
        </View>
      ))}
    </View>
  )
}

/**
 * Shared by `text` and `member` below, so a change of size here alters the ordinary lines and the
 * indented tests of a package together.
 */
const text = { fontSize: H(13), lineHeight: H(20) }

/**
 * `list` fills what the header leaves of the page, so long orders scroll beneath a header that
 * stays in place. `member` must spread `text` first, so that its own padding and colour come on
 * top.
 */
const styles = StyleSheet.create({
  title: { fontSize: H(16), lineHeight: H(24) },
  id: { fontFamily: Fonts.montserratSemiBold },
  list: { flex: 1, borderTopWidth: 1, borderTopColor: Colors.grey10 },
  content: { gap: H(20), padding: H(16) },
  part: { gap: H(6) },
  heading: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(22) },
  text,
  card: {
    gap: H(4),
    padding: H(14),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 12,
    backgroundColor: Colors.snow,
  },
  name: { fontFamily: Fonts.montserratBold, fontSize: H(14), lineHeight: H(22) },
  label: { marginTop: H(6), color: Colors.slate, fontSize: H(12), lineHeight: H(18) },
  member: { ...text, paddingLeft: H(16), color: Colors.slate },
})
