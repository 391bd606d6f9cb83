/*
 * Shows an uploaded prescription as a card in the list of records. It fills the shared
 * `RecordCard` with the calls that bookmark and delete a prescription, and adds the doctor's notes
 * and a button that opens the document. The doctor comes either from the record itself or from the
 * card's state, which is found by the record's key. While neither has a saved name, the subtitle
 * is a button that asks for one.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { ConsultationRecord } from '@/core/api/health/healthRecords'
import { deletePrescription, updatePrescriptionBookmark } from '@/core/api/health/prescriptionsApi'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useCardState } from '@/features/health-records/cards/cardState'
import {
  askForDoctor,
  useDoctorChoice,
  type DoctorChoice,
} from '@/features/health-records/cards/doctorChoice'
import { ConsultationSign } from '@/features/health-records/cards/pictures/recordSigns'
import { RecordCard, recordNameOf } from '@/features/health-records/cards/RecordCard'
import type { RecordCardProps } from '@/features/health-records/cards/recordChanges'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * The doctor's part is taken out of the props before the rest goes on to `RecordCard`.
 */
type ConsultationProps = RecordCardProps<ConsultationRecord> & DoctorChoice

/**
 * Both the visible heading and the start of the name for screen readers, for example "Consultation
 * of" and the date.
 */
const TITLE = 'Consultation'
const ADD_DOCTOR = '+ Add doctor'

/** A prescription that the customer uploaded. */
export function Consultation({ selectedDoctor, doctorSheetRef, ...props }: ConsultationProps) {
  const { item } = props
  const { doctor } = useCardState(item.key)
  const name = recordNameOf(TITLE, item)
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  useDoctorChoice(item, { selectedDoctor, doctorSheetRef })

  // The record's own name wins. A doctor chosen on this card counts only once saved; until then
  // the result is falsy and the button stays in the subtitle.
  const doctorName = item.doctor_name || (doctor?.isSaved && doctor.name)
  // Compared with `false` on purpose: without a chosen doctor the value is undefined, and the
  // button must stay enabled. It's disabled only while a choice is being saved.
  const isSavingDoctor = doctor?.isSaved === false
  // Records without a list of assets get a list of one, made from the prescription's own address.
  // A missing or empty type counts as a PDF. An empty list of assets is kept as it is, because
  // `??` replaces only null and undefined.
  const assets = item.asset_urls ?? [
    { type: item.mime_type || 'application/pdf', url: item.prescription_url },
  ]

  // `{...props}` comes first, so the values named after it win over any of the same name that the
  // list passes in.
  return (
    <RecordCard
      {...props}
      recordType="prescription"
      saveBookmark={is_bookmarked => updatePrescriptionBookmark(item.id, { is_bookmarked })}
      bookmarkFailure="Couldn't save, Please try again"
      deleteRecord={() => deletePrescription(item.id)}
      icon={<ConsultationSign />}
      title={TITLE}
      name={name}
      subtitle={
        doctorName || (
          <BasePressable
            accessibilityLabel={ADD_DOCTOR}
            subject={name}
            hitSlop={10}
            disabled={isSavingDoctor}
            aria-busy={isSavingDoctor}
            onPress={() => askForDoctor({ key: item.key, selectedDoctor, doctorSheetRef })}
            customStyle={styles.addDoctor}
          >
            <Text style={styles.addDoctorText}>{ADD_DOCTOR}</Text>
          </BasePressable>
        )
      }
    >
      {Boolean(item.additional_text) && (
        <View style={styles.notes}>
          <Text style={styles.label}>Doctor Notes</Text>
          <Text style={styles.text}>{item.additional_text}</Text>
        </View>
      )}
      <View style={styles.button}>
        <CustomButton
          fullWidth
          label="View Prescription"
          subject={name}
          onPress={() => navigation.navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_SCREEN, { assets })}
        />
      </View>
    </RecordCard>
  )
}

const styles = StyleSheet.create({
  addDoctor: { alignSelf: 'flex-start' },
  addDoctorText: { fontFamily: Fonts.manropeBold, fontSize: 12, color: Colors.deepGreen100 },
  notes: { marginTop: 12, gap: 2 },
  label: { fontFamily: Fonts.manropeBold, fontSize: 12 },
  text: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
  button: { marginTop: 16 },
})
