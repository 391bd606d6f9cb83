/*
 * Builds the account screen: a header, a list of entries that each open a sheet, and a foot with
 * the version and two links. The sheets lie beside the list and are steered through refs held
 * here, so an entry and its sheet share nothing but the ref. One effect, bound to the mobile
 * number, refreshes the profile and loads the doctors, and the results go down to the header and
 * the sheets. Changing the photo and saving a doctor get the same loading functions, so these can
 * bring the screen up to date.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { webPage } from '@/core/config/addresses'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { redirectToWhatsapp } from '@/core/supportChat'
import { userDetails } from '@/core/user/userSlice'
import { SavedAddressBottomSheet } from '@/features/profile/addresses/SavedAddressBottomSheet'
import { AppVersion } from '@/features/profile/AppVersion'
import { AddDoctorBottomSheet } from '@/features/profile/doctors/AddDoctorBottomSheet'
import { SelectDoctorBottomSheet } from '@/features/profile/doctors/SelectDoctorBottomSheet'
import { useDoctors } from '@/features/profile/doctors/useDoctors'
import { FamilySheets } from '@/features/profile/family/FamilySheets'
import { PrescriptionBottomSheet } from '@/features/profile/invoices/PrescriptionBottomSheet'
import { logOutSoon } from '@/features/profile/logOut'
import { LogoutBottomSheet } from '@/features/profile/LogoutBottomSheet'
import { Addresses, Family, Invoice, LeavingDoor, Stethoscope } from '@/features/profile/pictures/entryIcons'
import { ProfileEntry } from '@/features/profile/ProfileEntry'
import { ProfileHeader } from '@/features/profile/ProfileHeader'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { usePhotoChange } from '@/features/profile/usePhotoChange'
import { useProfileRefresh } from '@/features/profile/useProfileRefresh'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The customer's account. Everything that its sheets show is fetched once, together with the screen. */
export function Profile() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const dispatch = useAppDispatch()
  const user = useAppSelector(userDetails)
  const isLoggedIn = useAppSelector(state => state.auth.isLoggedIn)
  const { refreshProfile, missingFamily } = useProfileRefresh()
  // The doctors belong to the mobile number, so the hook is given it and not the whole user.
  // `missing` goes to the sheet apart from the list, which lets a failed request look different
  // from an empty list.
  const { doctors, missing, loadDoctors, completeDoctors } = useDoctors(user.mobile_number)
  const photo = usePhotoChange(refreshProfile)
  const [, runLogout] = useOneAtATime()
  useLightStatusBar()

  // Each ref is null until its sheet is mounted; the optional calls below then do nothing.
  const familySheet = useRef<SheetMethods>(null)
  const addressSheet = useRef<SheetMethods>(null)
  const doctorSheet = useRef<SheetMethods>(null)
  const addDoctorSheet = useRef<SheetMethods>(null)
  const invoiceSheet = useRef<SheetMethods>(null)
  const logoutSheet = useRef<SheetMethods>(null)

  // An effect event sees the latest login state and functions without being a dependency of the
  // effect. Were `isLoggedIn` or `refreshProfile` listed there instead, each change of them could
  // fetch everything again.
  const load = useEffectEvent(() => {
    // A logout changes the mobile number, too.
    if (!isLoggedIn) return
    // Not awaited, so the doctors are asked for at the same time as the profile.
    void refreshProfile()
    loadDoctors()
  })
  // Runs on the first render and whenever the number changes. A login state that changes while the
  // number stays the same fetches nothing.
  useEffect(() => load(), [user.mobile_number])

  // Unlike the other entries, this one has work to do before its sheet opens, so it can't just
  // call the ref.
  function openDoctors() {
    completeDoctors()
    doctorSheet.current?.snapToIndex(0)
  }

  function onSupportPress() {
    sendProfileEvent(EventNames.supportClicked, { pageName: 'Profile' })
    // A customer without a name still gets the chat; the greeting then ends after 'is'.
    redirectToWhatsapp(`Hi, this is ${user.first_name ?? ''}`)
  }

  const systemBar = useEdgeInset('bottom')
  // Read from the context because the library's hook for this height throws outside a tab
  // navigator, whereas the context is just undefined there. The tab bar's height normally includes
  // the system bar, so one replaces the other and they aren't added: a tab bar of 80 gives a
  // padding of 88, and no tab bar with an inset of 34 gives 42.
  const tabBar = use(BottomTabBarHeightContext)
  return (
    <View style={styles.screen}>
      <ProfileHeader
        user={user}
        {...photo}
        onPressBackButton={navigation.goBack}
        onSupportPress={onSupportPress}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: (tabBar ?? systemBar) + 8 }]}>
        <View>
          <ProfileEntry
            icon={<Family />}
            label="Family and Friends"
            onPress={() => familySheet.current?.present()}
          />
          <ProfileEntry
            icon={<Addresses />}
            label="Saved Addresses"
            onPress={() => addressSheet.current?.snapToIndex(0)}
          />
          <ProfileEntry icon={<Stethoscope />} label="Doctors" onPress={openDoctors} />
          <ProfileEntry
            icon={<Invoice />}
            label="Invoices"
            onPress={() => invoiceSheet.current?.snapToIndex(0)}
          />
          <ProfileEntry
            icon={<LeavingDoor />}
            label="Log Out"
            isLast
            onPress={() => logoutSheet.current?.snapToIndex(0)}
          />
        </View>
        <View style={styles.foot}>
          <AppVersion />
          <View style={styles.links}>
            <PageLink testID="terms-and-conditions" path="/terms" text="Terms of use" />
            <Text style={styles.dot}>•</Text>
            <PageLink testID="privacy-policy" path="/privacy-policy" text="Privacy Policy" />
          </View>
        </View>
      </ScrollView>

      <FamilySheets familyAndFriendsSheetRef={familySheet} missing={missingFamily} />
      <SavedAddressBottomSheet addressSheetRef={addressSheet} />
      <SelectDoctorBottomSheet
        doctorSheetRef={doctorSheet}
        doctors={doctors}
        missing={missing}
        profilePage
        addDoctorSheetRef={addDoctorSheet}
      />
      <AddDoctorBottomSheet addDoctorSheetRef={addDoctorSheet} onSaveDoctor={loadDoctors} />
      <PrescriptionBottomSheet prescriptionSheetRef={invoiceSheet} />
      <LogoutBottomSheet
        logoutSheetRef={logoutSheet}
        onLogout={() => runLogout(() => dispatch(logOutSoon()))}
      />
    </View>
  )
}

/**
 * Takes the path alone and has `webPage` make the full address, which the app's own link screen
 * then opens. It finds the navigation itself, so the foot needn't pass it on.
 */
function PageLink({ testID, path, text }: { testID: string; path: string; text: string }) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return (
    <Text
      testID={testID}
      onPress={() => navigation.navigate(RouteNames.OPEN_LINK, { link: webPage(path) })}
      style={styles.link}
    >
      {text}
    </Text>
  )
}

/**
 * `flexGrow` with `space-between` pushes the foot to the lower edge while the entries leave room.
 * Once they don't, in large text for instance, the content scrolls and the gap of 12 still parts
 * the two.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 12, paddingTop: 8, paddingHorizontal: 20 },
  foot: { gap: 4 },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { padding: 8, fontSize: 13, lineHeight: 20, color: Colors.deepGreen120 },
  dot: { color: Colors.smoke },
})
