/*
 * Offers three ways to hand in a prescription: a new photo, an image or a PDF. Each choice first
 * closes this sheet and reports the step, then goes on. An image or PDF is picked and given to
 * `flow.upload` right here, while the camera is a screen of its own, whose photo doesn't return
 * through this component.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { PrescriptionFile } from '@/features/assisted-purchase/assistedPurchaseApi'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import {
  pickPrescriptionImage,
  pickPrescriptionPdf,
} from '@/features/assisted-purchase/flow/pickPrescription'
import type { Step } from '@/features/assisted-purchase/flow/stepEvents'
import { ASSISTED_PURCHASE_TAG } from '@/features/assisted-purchase/prescriptionPhoto'
import { FlowSheet, SheetHeading } from '@/features/assisted-purchase/sheets/FlowSheet'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { CameraIcon, DocumentIcon, ImageIcon } from '@/ui/pictures/fileIcons'
import { Text } from '@/ui/text/Text'

/**
 * Both the visible heading and the name that a screen reader gets for the sheet.
 */
const TITLE = 'Upload Prescription'

export function PrescriptionUploadBottomSheet({ flow }: { flow: HelpFlow }) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()

  // Both ways out begin with this, so that the sheet is no longer open in the flow when the camera
  // or a picker appears.
  function leaveFor(step: Step) {
    flow.close('prescription')
    flow.reportFromSheet(step)
  }

  // The photo comes back through the store, where the flow looks for it.
  function takePhoto() {
    leaveFor('takePhotoClicked')
    // The tag tells the camera screen who asked for the photo.
    navigation.navigate(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, { from: ASSISTED_PURCHASE_TAG })
  }

  // Takes the picker as a function, so that it starts after the sheet has been told to close and
  // not while the buttons render.
  function uploadPicked(step: Step, pick: () => Promise<PrescriptionFile | undefined>) {
    leaveFor(step)
    // Picking may end without a file, and then nothing is uploaded. The upload goes through
    // `flow`, not through state of this component, so it doesn't depend on the sheet still being
    // open.
    void pick().then(file => file && flow.upload(file))
  }

  return (
    <FlowSheet flow={flow} sheet="prescription" accessibilityLabel={TITLE}>
      <SheetHeading title={TITLE} lines={['Choose an option']} />
      <View style={styles.options}>
        <Option label="Take a Photo" icon={<CameraIcon />} onPress={takePhoto} />
        <Option
          label="Upload Image"
          icon={<ImageIcon />}
          onPress={() => uploadPicked('uploadImageClicked', pickPrescriptionImage)}
        />
        <Option
          label="Upload PDF"
          icon={<DocumentIcon />}
          onPress={() => uploadPicked('uploadPdfClicked', pickPrescriptionPdf)}
        />
      </View>
    </FlowSheet>
  )
}

/**
 * The options share the row's width equally, because each has `flex: 1`.
 */
const Option = ({ label, icon, onPress }: { label: string; icon: ReactNode; onPress: () => void }) => (
  <BasePressable onPress={onPress} customStyle={styles.option}>
    {icon}
    <Text style={styles.label}>{label}</Text>
  </BasePressable>
)

const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: 12, marginTop: 20 },
  option: {
    flex: 1,
    minHeight: 88,
    alignItems: 'center',
    gap: 6,
    paddingVertical: 11,
    borderRadius: 12,
    backgroundColor: Colors.grey05,
  },
  label: {
    maxWidth: 72,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'center',
  },
})
