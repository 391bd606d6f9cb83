import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { DoctorBadge, DoctorSheetRow } from '@/features/profile/doctors/DoctorSheetRow'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Plus } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

const ROWS_AT_ONCE = 100

type SelectDoctorBottomSheetProps = {
  doctorSheetRef: RefObject<SheetMethods | null>
  /** Of the form that the last row opens. */
  addDoctorSheetRef: RefObject<SheetMethods | null>
  doctors?: Doctor[]
  selectedDoctor?: Doctor
  setSelectedDoctor?: (doctor: Doctor) => void
  /** The doctors are only looked at. */
  profilePage?: boolean
}

/** The doctors of the customer's account: one is chosen, or a new one added. */
export function SelectDoctorBottomSheet(props: SelectDoctorBottomSheetProps) {
  const { doctorSheetRef, addDoctorSheetRef, doctors = [], selectedDoctor, profilePage = false } = props
  const { height } = useWindowDimensions()
  const title = doctors.length > 0 ? 'Select Doctor' : 'Add Doctor'

  function choose(doctor: Doctor) {
    props.setSelectedDoctor?.(doctor)
    doctorSheetRef.current?.close()
  }

  function openForm() {
    doctorSheetRef.current?.close()
    addDoctorSheetRef.current?.present()
  }

  return (
    <AppBottomSheet ref={doctorSheetRef} scrollVIew title={title} maxDynamicContentSize={height - 100}>
      <Heading style={styles.title}>{title}</Heading>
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
        ListFooterComponent={
          <BasePressable onPress={openForm} customStyle={styles.add}>
            <DoctorBadge color={Colors.green10}>
              <Plus size={22} color={Colors.deepGreen120} />
            </DoctorBadge>
            <Text style={styles.addText}>Add New Doctor</Text>
          </BasePressable>
        }
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  title: { paddingTop: 8, paddingBottom: 12, fontSize: 18, lineHeight: 26, textAlign: 'center' },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 12 },
  add: { minHeight: 68, flexDirection: 'row', alignItems: 'center', gap: 14 },
  addText: { color: Colors.deepGreen120, fontFamily: Fonts.manropeBold, fontSize: 15 },
})
