/*
 * Lays out the prescription form and joins its parts. The photos, the PDF and the customer come
 * from the route, the entries live in `usePrescription`, and `usePrescriptionUpload` gets both to
 * send or discard them. The screen itself holds the list of conditions and whether the date picker
 * is open. Without a PDF it is dark with a strip of photos on top; with one it is white. Upload
 * stays disabled until there is a doctor and a date, and while an upload is busy.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getHealthConditionds } from '@/core/api/health/healthProfileApi'
import type { MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { useAppSelector } from '@/core/store/state'
import { selectMobileNumber } from '@/core/user/userSlice'
import { InputBox } from '@/features/health-uploads/InputBox'
import { ConsultingDoctor } from '@/features/health-uploads/prescription/ConsultingDoctor'
import { PhotoStrip } from '@/features/health-uploads/prescription/PhotoStrip'
import { PrescriptionUploadTopFields } from '@/features/health-uploads/prescription/PrescriptionUploadTopFields'
import { TaggedConditions } from '@/features/health-uploads/prescription/TaggedConditions'
import { usePrescription } from '@/features/health-uploads/prescription/usePrescription'
import { usePrescriptionUpload } from '@/features/health-uploads/prescription/usePrescriptionUpload'
import { useDoctors } from '@/features/profile/doctors/useDoctors'
import { TitleBar } from '@/ui/bars/TitleBar'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'

/** Stores a doctor's prescription, as photos or as a PDF, among a member's records. */
export function HealthProfileUploadPrescription({
  route,
  navigation,
}: ScreenProps<'HealthProfilePrescriptionUploadScreen'>) {
  // Params may be missing altogether. Then there are no photos and no PDF, and the form appears in
  // its dark shape with an empty strip.
  const { images = [], pdf, customer, formData } = route.params ?? {}
  const prescription = usePrescription(formData)
  const { date, notes, selectedDoctor } = prescription
  // `isBusy` locks both the Upload button and the camera button, so the photos can't be added to
  // from here while they are being sent. Discard stays usable.
  const { upload, discard, isBusy } = usePrescriptionUpload({ route, navigation }, prescription)
  const doctorList = useDoctors(useAppSelector(selectMobileNumber))
  const [conditions, setConditions] = useState<MasterHealthTag[]>([])
  const [showDatePicker, setShowDatePicker] = useState(false)
  const panel = useRef<ScrollView>(null)
  // The buttons keep 12 above the inset at the lower edge: an inset of 34 gives 46, none gives 12.
  const paddingBottom = useEdgeInset('bottom') + 12
  const measureBar = useMeasuredBar()

  // Serves the first load and the later attempts from `TaggedConditions`. The conditions go into
  // the state for the next render and also back to the caller, who can use them before that. A
  // failed request becomes undefined, because the caller relies on a promise that doesn't reject.
  // The doctors are loaded again after the conditions have come.
  const loadLists = () =>
    untilLogout(getHealthConditionds()).then(
      ({ results }) => {
        doctorList.loadDoctors()
        setConditions(results)
        return results
      },
      () => undefined,
    )
  // The effect event lets the effect run once, with an empty dependency list, and still call the
  // current `loadLists`. `void` drops the promise: React would otherwise get it as the effect's
  // cleanup, which must be a function or undefined.
  const loadAtFirst = useEffectEvent(() => void loadLists())
  useEffect(() => loadAtFirst(), [])

  // The entries are collected at the moment of the press and travel with the photos, so that the
  // camera can hand them back to a form that starts anew.
  function openCamera() {
    navigation.navigate(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, {
      images,
      prescription: true,
      customer,
      formData: prescription.formData(),
    })
  }

  return (
    <View style={[styles.screen, !pdf && styles.dark]}>
      <TitleBar
        title="Upload Prescription"
        isCentred
        onPressBack={navigation.goBack}
        {...(!pdf && ON_DARK)}
      />
      {!pdf && <PhotoStrip photos={images} isLocked={isBusy} onPressCamera={openCamera} />}
      <ScrollView
        ref={panel}
        keyboardShouldPersistTaps="handled"
        style={[styles.panel, !pdf && styles.raised]}
        contentContainerStyle={styles.fields}
      >
        <PrescriptionUploadTopFields
          {...{ date, showDatePicker, setShowDatePicker, customer, pdf }}
          setDate={prescription.setDate}
        />
        <ConsultingDoctor
          {...{ doctorList, selectedDoctor }}
          setSelectedDoctor={prescription.setSelectedDoctor}
        />
        <TaggedConditions {...{ prescription, conditions }} loadConditions={loadLists} />
        <InputBox
          label="Notes (optional)"
          value={notes}
          onChangeText={prescription.setNotes}
          // After this time the keyboard is open.
          onFocus={() => setTimeout(() => panel.current?.scrollToEnd({ animated: true }), 500)}
          placeholder="Any observations or symptoms?"
        />
      </ScrollView>
      <View onLayout={measureBar} style={[styles.buttons, { paddingBottom }]}>
        <CustomButton label="Discard" customStyles={styles.discard} onPress={discard} />
        <CustomButton
          label="Upload"
          primary
          height={44}
          disabled={!selectedDoctor || !date || isBusy}
          isLoading={isBusy}
          onPress={upload}
        />
      </View>
    </View>
  )
}

/**
 * Spread into the title bar when there is no PDF. With a PDF the spread value is false, which adds
 * no props.
 */
const ON_DARK = { ground: Colors.grey160, ink: Colors.white }

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  dark: { backgroundColor: Colors.grey160 },
  panel: { flex: 1, backgroundColor: Colors.white },
  raised: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  // The room at the end lifts the notes above the keyboard. If the phone made room as well, they would go too far.
  fields: { gap: 20, paddingHorizontal: 20, paddingTop: 24, paddingBottom: 300 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
    backgroundColor: Colors.white,
  },
  discard: { minHeight: 44 },
})
