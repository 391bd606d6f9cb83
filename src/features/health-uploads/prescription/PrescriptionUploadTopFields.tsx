/*
 * Renders the upper fields from values that the parent owns: the date and the picker's visibility
 * come in as props and go back through their setters. The PDF takes another way: a new one is
 * written into the route's params, from which the screen reads it again. The patient's name can't
 * be edited here, and a missing or empty one appears as N/A.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { pickPdf } from '@/core/filePicks'
import type { RouteParams } from '@/core/navigation/routes'
import { ChoiceBox, Labelled } from '@/features/health-uploads/InputBox'
import { DatePickerDialog } from '@/ui/dialogs/DatePickerDialog'
import { Colors } from '@/ui/kit/colors'
import { Calendar, Cross } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type PrescriptionUploadTopFieldsProps = {
  date?: Date
  setDate: (date: Date) => void
  showDatePicker: boolean
  setShowDatePicker: (isShown: boolean) => void
  customer?: CustomerRelation
  /** The address of the attached file. */
  pdf?: string
}

/** The first fields of the prescription form: an attached PDF, the day and the patient. */
export function PrescriptionUploadTopFields(props: PrescriptionUploadTopFieldsProps) {
  const { date, setDate, showDatePicker, setShowDatePicker, customer, pdf } = props
  const navigation = useNavigation<NavigationProp<RouteParams, 'HealthProfilePrescriptionUploadScreen'>>()

  // `setParams` merges, so the customer, the form data and the other params stay. Without an
  // address from the picker nothing is written, and the file attached before remains.
  const replacePdf = async () => {
    const uri = (await pickPdf())?.uri
    if (uri) navigation.setParams({ pdf: uri })
  }

  // A date that is already set is kept, and the picker opens on it: 7 June 2024 stays in the box
  // as 07/06/2024. Without one, today is stored first, so the picker has a value as it opens.
  function chooseDate() {
    // If the customer closes the picker without a choice, the date is today.
    if (!date) setDate(new Date())
    setShowDatePicker(true)
  }

  return (
    <>
      {!!pdf && (
        <ChoiceBox
          label="Prescription Attached"
          required
          value={`prescription_${dayjs().format('DD-MM-YYYY')}.pdf`}
          placeholder=""
          icon={<Cross size={20} color={Colors.grey80} />}
          onPress={() => void replacePdf()}
        />
      )}
      <ChoiceBox
        label="Date of Prescription"
        required
        value={date && dayjs(date).format('DD/MM/YYYY')}
        placeholder="DD MM YYYY"
        icon={<Calendar size={20} color={Colors.grey80} />}
        onPress={chooseDate}
      />
      <Labelled label="Patient Name">
        <View style={styles.patient}>
          <Text style={styles.name}>{customer?.name || 'N/A'}</Text>
        </View>
      </Labelled>
      <DatePickerDialog
        isVisible={showDatePicker}
        value={date}
        onPick={setDate}
        onClose={() => setShowDatePicker(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  patient: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: Colors.grey05,
  },
  name: { fontSize: 14, lineHeight: 20, color: Colors.grey80 },
})
