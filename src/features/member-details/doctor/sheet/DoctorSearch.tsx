/*
 * Finds a doctor in the directory by name. Each change of the field goes to the search that the
 * parent owns, and the listing shows its results. A tapped result is completed with a phone number
 * from a second request before it reaches `onFound`; adding by hand passes the text to `onTypeIn`
 * instead.
 */
import { useRef } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { FoundDoctor } from '@/core/api/doctorRecords'
import { getDoctorInfo } from '@/core/api/doctorsApi'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { directoryDoctor } from '@/features/member-details/doctor/doctorRules'
import { DoctorListing } from '@/features/member-details/doctor/sheet/DoctorListing'
import type { DirectorySearch } from '@/features/member-details/doctor/sheet/useDoctorSearch'
import { useFocusSoon } from '@/features/member-details/doctor/sheet/useFocusSoon'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { Magnifier } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/**
 * The search belongs to the parent, so its text and results are still there when the customer
 * comes back from the form.
 */
type DoctorSearchProps = {
  search: DirectorySearch
  onFound: (doctor: DoctorDetails) => void
  onTypeIn: (name: string) => void
}

export function DoctorSearch({ search, onFound, onTypeIn }: DoctorSearchProps) {
  const field = useRef<TextInput>(null)
  useFocusSoon(field)
  const isStillHere = useIsStillHere()
  const [, run] = useOneAtATime()

  // The number comes from a separate request for the doctor's details, and it also becomes the
  // doctor's id in `directoryDoctor`. If the request fails, nothing is chosen and the search stays
  // open for another tap.
  const pick = (found: FoundDoctor) =>
    run(async () => {
      const info = await getDoctorInfo(found.doctor_id).catch(() => undefined)
      // The customer may have left the search during the request; a late answer must not choose a
      // doctor and close the sheet then.
      if (!info || !isStillHere()) return
      const doctorDetails = directoryDoctor(found, info.phone_number)
      onFound(doctorDetails)
      sendToAllButFirebase(EventNames.searchedDoctorSelected, { doctorDetails })
    })

  // The text goes on as it was typed. Blanks around it are trimmed when the form is saved.
  function typeIn() {
    onTypeIn(search.text)
    sendToAllButFirebase(EventNames.addSearchDoctorNewDoctorCreateClicked)
  }

  // The listing is left out while the field is empty, both before the first letter and after
  // clearing.
  return (
    <View style={styles.search}>
      <InputWithIconAndLabel
        ref={field}
        accessibilityLabel="Search By Name"
        testID="search-doctor-name"
        placeholder="Search By Name"
        leftIconVisible
        leftIcon={<Magnifier size={H(20)} color={Colors.grey80} />}
        autoCapitalize="words"
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="search"
        value={search.text}
        onChangeText={search.fetchDoctorSearchResults}
      />
      {search.text !== '' && <DoctorListing search={search} onPick={pick} onAdd={typeIn} />}
    </View>
  )
}

/**
 * `flex: 1` gives the listing a height to fill; its tall panel depends on that.
 */
const styles = StyleSheet.create({ search: { flex: 1, gap: H(12), padding: H(16) } })
