import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { DoctorHeading } from '@/features/member-details/doctor/DoctorHeading'
import { DoctorForm } from '@/features/member-details/doctor/sheet/DoctorForm'
import { DoctorSearch } from '@/features/member-details/doctor/sheet/DoctorSearch'
import { useDoctorSearch } from '@/features/member-details/doctor/sheet/useDoctorSearch'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { ChevronLeft } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

const TITLE = 'Add Your Doctor'
const HEIGHTS = { search: [500], form: [470] }

/** The search, or the form's first values. */
type Step = 'search' | DoctorDetails

type Adding = {
  /** The customer's known doctors are still loading. */
  isLoading: boolean
  addDoctorClicked: (doctor: DoctorDetails) => void
}

type FunnelAddDoctorBottomSheetProps = Adding & {
  handle: SheetHandle
  /** The doctor who was added before; with `isEditingDoctorDetails` the sheet opens on their form. */
  doctorDetails: DoctorDetails
  isEditingDoctorDetails: boolean
}

/** A doctor is found in the directory, typed in, or taken from the phone's contacts. */
export function FunnelAddDoctorBottomSheet(props: FunnelAddDoctorBottomSheetProps) {
  const { handle, doctorDetails, isEditingDoctorDetails, ...adding } = props
  const { ref, setShow } = handle
  const [laterStep, setStep] = useState<Step>()
  const step = laterStep ?? (isEditingDoctorDetails ? doctorDetails : 'search')
  return (
    <BottomSheetModalShell
      ref={ref}
      accessibilityLabel={TITLE}
      setShow={isShown => {
        setShow(isShown)
        setStep(undefined)
      }}
      snapPoints={step === 'search' ? HEIGHTS.search : HEIGHTS.form}
      enableDynamicSizing={false}
      // The sheet has only one height, so the finger scrolls the lists in it.
      enableContentPanningGesture={false}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      backgroundStyle={styles.white}
    >
      <Steps step={step} onStep={setStep} {...adding} />
    </BottomSheetModalShell>
  )
}

/** Exists only while the sheet is up, so every opening starts with an empty search. */
function Steps({
  step,
  onStep,
  isLoading,
  addDoctorClicked,
}: Adding & { step: Step; onStep: (step: Step) => void }) {
  const search = useDoctorSearch()
  return (
    <View style={styles.steps}>
      <View style={styles.header}>
        {step !== 'search' && (
          <BasePressable
            accessibilityLabel="Back to the search"
            hitSlop={12}
            onPress={() => onStep('search')}
          >
            <ChevronLeft size={H(22)} />
          </BasePressable>
        )}
        <DoctorHeading title={TITLE} />
      </View>
      {step === 'search' ? (
        <DoctorSearch search={search} onFound={addDoctorClicked} onTypeIn={name => onStep({ name })} />
      ) : (
        <DoctorForm start={step} isLoading={isLoading} onSave={addDoctorClicked} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  steps: { flex: 1 },
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: H(8),
    paddingHorizontal: H(16),
    paddingBottom: H(14),
    backgroundColor: Colors.white,
    boxShadow: `0px 8px 8px -6px ${withOpacity(Colors.black, 0.12)}`,
  },
})
