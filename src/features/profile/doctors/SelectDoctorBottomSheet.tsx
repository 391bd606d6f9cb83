/*
 * Lists the doctors in a bottom sheet, with a row for adding another at the end. A tap on a doctor
 * hands it to the parent and closes the sheet, unless `profilePage` makes the rows plain. The add
 * row leads to a second sheet, which the parent also owns and passes in by its ref.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import type { Missing } from '@/core/useLoad'
import { DoctorSheetRow } from '@/features/profile/doctors/DoctorSheetRow'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { AddRow } from '@/ui/sheets/AddRow'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { SheetTitle } from '@/ui/sheets/SheetTitle'

/**
 * Number of rows drawn in the first pass. Longer lists get the rest afterwards.
 */
const ROWS_AT_ONCE = 100

type SelectDoctorBottomSheetProps = {
  doctorSheetRef: RefObject<SheetMethods | null>
  /** The sheet with the form for a new doctor. */
  addDoctorSheetRef: RefObject<SheetMethods | null>
  doctors?: Doctor[]
  /** Set until the doctors have been loaded. */
  missing?: Missing
  selectedDoctor?: Doctor
  setSelectedDoctor?: (doctor: Doctor) => void
  /** The doctors are only listed, not chosen from. */
  profilePage?: boolean
}

/** The doctors of the customer's account: one is chosen, or a new one added. */
export function SelectDoctorBottomSheet(props: SelectDoctorBottomSheetProps) {
  const { doctorSheetRef, addDoctorSheetRef, doctors = [], selectedDoctor, profilePage = false } = props
  const { height } = useWindowDimensions()
  // Doctors who are already here stay usable after a failed reload, so `missing` counts only while
  // there are none.
  const missing = doctors.length > 0 ? undefined : props.missing
  // "Add Doctor" appears just when the account is known to have no doctors. While they are still
  // missing the title stays "Select Doctor", since there may be some.
  const title = doctors.length > 0 || missing ? 'Select Doctor' : 'Add Doctor'

  function choose(doctor: Doctor) {
    props.setSelectedDoctor?.(doctor)
    doctorSheetRef.current?.close()
  }

  // The list is closed before the form is presented, so the form doesn't open on top of it.
  function openForm() {
    doctorSheetRef.current?.close()
    addDoctorSheetRef.current?.present()
  }

  // `renderItem` also reads `selectedDoctor`, which isn't part of `data`. Passing it as
  // `extraData` gets the rows drawn again when the choice changes; otherwise the mark could stay
  // on the former doctor. Without a choice the ids are compared with undefined, and no row is
  // marked.
  return (
    <AppBottomSheet ref={doctorSheetRef} scrollVIew title={title} maxDynamicContentSize={height - 100}>
      <SheetTitle>{title}</SheetTitle>
      <SheetFlatList
        data={doctors}
        extraData={selectedDoctor}
        initialNumToRender={ROWS_AT_ONCE}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <DoctorSheetRow
            doctor={item}
            isChosen={item.id === selectedDoctor?.id}
            onPress={profilePage ? undefined : () => choose(item)}
          />
        )}
        ListEmptyComponent={missing && <NotLoaded what="doctors" {...missing} />}
        ListFooterComponent={<AddRow label="Add New Doctor" onPress={openForm} />}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 12 },
})
