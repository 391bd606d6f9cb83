/*
 * Shows what the directory search has found, above a row for adding a doctor by hand. It keeps no
 * state: the text, the results and the loading flag come from `useDoctorSearch` through the
 * parent, and both kinds of tap go back through callbacks. The adding row is there in every state,
 * so a search without a match is no dead end.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { FoundDoctor } from '@/core/api/doctorRecords'
import { DoctorLines } from '@/features/member-details/doctor/DoctorLines'
import { nameOf } from '@/features/member-details/doctor/doctorRules'
import type { DirectorySearch } from '@/features/member-details/doctor/sheet/useDoctorSearch'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Plus } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

const GROUND = [Colors.white, Colors.snow] as const

/**
 * `onPick` gets the raw directory record, which has yet to be turned into a cart doctor. `onAdd`
 * passes nothing, because the parent has the text.
 */
type DoctorListingProps = {
  search: DirectorySearch
  onPick: (doctor: FoundDoctor) => void
  onAdd: () => void
}

export function DoctorListing({
  search: { text, doctorSearchList, isLoading },
  onPick,
  onAdd,
}: DoctorListingProps) {
  // Stays true while a newer search loads, because the hook keeps the previous results until the
  // answer comes. The panel therefore keeps its full height between two searches.
  const hasResults = doctorSearchList.length > 0
  // The typed text appears in the adding row just when nothing is loading and no results are held:
  // "Kurian" without a match gives "Add Kurian", otherwise it reads "Add a doctor". A record
  // without an `id` takes its `doctor_id` as the key.
  return (
    <LinearGradient colors={GROUND} style={[styles.panel, hasResults && styles.tall]}>
      {hasResults && !isLoading ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.results}>
          {doctorSearchList.map(doctor => (
            <BasePressable
              key={doctor.id ?? doctor.doctor_id}
              onPress={() => onPick(doctor)}
              customStyle={styles.result}
            >
              <DoctorLines title={nameOf(doctor)} lines={[doctor.clinic_name, doctor.address]} />
            </BasePressable>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.nothing}>
          <Text style={styles.nothingText}>No results found</Text>
        </View>
      )}
      <BasePressable onPress={onAdd} customStyle={styles.add}>
        <Plus size={H(20)} color={Colors.green120} />
        <Text numberOfLines={1} style={styles.addText}>
          Add {hasResults || isLoading ? 'a doctor' : text}
        </Text>
      </BasePressable>
    </LinearGradient>
  )
}

/**
 * `tall` fills the space left under the search field, so a long list scrolls inside the panel. The
 * adding row lies outside that list and stays in sight.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: H(12), borderWidth: 1, borderColor: Colors.grey10, overflow: 'hidden' },
  tall: { flex: 1 },
  results: { paddingHorizontal: H(16) },
  result: {
    flexDirection: 'row',
    paddingVertical: H(10),
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  nothing: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: H(20) },
  nothingText: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(13) },
  add: {
    minHeight: H(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    paddingHorizontal: H(14),
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
  addText: { flex: 1, color: Colors.green140, fontFamily: Fonts.manropeBold, fontSize: H(14) },
})
