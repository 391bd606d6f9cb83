/*
 * Shows the customer's own health details as cards, read from the user record in the store. On
 * mount it loads that record again, and if the fresh record is still empty, it leads the customer
 * on to the form. Values that the customer can tell go through `ValueTag`, which puts an add
 * button in the place of a missing one. BMI and age are plain text and may be blank.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { calculateAge } from '@/core/dates/birthDate'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getPatientDetails } from '@/core/user/userOperations'
import { HealthProfileHeader } from '@/features/health-records/health-form/HealthProfileHeader'
import {
  diseasesOf,
  healthValuesOf,
  heightLabel,
  isHealthEmpty,
  noteOf,
} from '@/features/health-records/health-form/healthValues'
import { ValueTag } from '@/features/health-records/health-form/ValueTag'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type Screen = ScreenProps<'HealthProfile'>

/**
 * Shows what customers have told about their own height, habits and diseases. Only the configuration opens this screen.
 * The health profile with values and records is `HealthProfilePage`.
 */
export function HealthProfile({ navigation, route }: Screen) {
  // The cards don't wait for the load that the next line starts: they show what the store holds
  // and change when the answer arrives.
  const customer = useAppSelector(state => state.user)
  useFormWhenEmpty({ navigation, route })

  const values = healthValuesOf(customer)
  const diseases = diseasesOf(customer)
  const note = noteOf(customer)?.disease
  // A note without any listed disease counts, too. Otherwise the card would offer the add button
  // and hide the note.
  const hasDiseases = diseases.length > 0 || Boolean(note)

  /** If the customer came from the form, this skips the form, too. */
  function goBack() {
    // Read at the press, so the stack is the current one. With [home, form, profile], `at(-2)` is
    // the form, and popping two screens leads home. With [form, profile] there is nothing below
    // the form, so one screen is popped and the form shows.
    const { routes } = navigation.getState()
    const isAboveForm = routes.length > 2 && routes.at(-2)?.name === RouteNames.HEALTH_PROFILE_EDIT
    navigation.pop(isAboveForm ? 2 : 1)
  }

  // A BMI that is missing or zero becomes an empty text. `calculateAge` runs only if there is a
  // birth date.
  return (
    <View style={styles.screen}>
      <HealthProfileHeader isEditButtonVisible onBackPress={goBack} />
      <ScrollView contentContainerStyle={styles.cards}>
        <ValueCard label="Height" value={heightLabel(values.height)} />
        <ValueCard label="Weight" value={values.weight} />
        <ValueCard label="BMI" value={String(customer.physique?.BMI || '')} isComputed />
        <ValueCard label="Age" value={customer.dob ? String(calculateAge(customer.dob)) : ''} isComputed />
        <ValueCard label="Activity level (Exercise)" value={values.activityLevel} />
        <ValueCard label="Smoking" value={values.smokingActivity} />
        <Card label="Chronic Diseases" isTall={hasDiseases}>
          <ValueTag
            label="chronic diseases"
            value={hasDiseases}
            render={() => (
              <>
                {diseases.map(({ id, disease }) => (
                  <View key={id} style={styles.disease}>
                    <View style={styles.dot} />
                    <Text style={styles.value}>{disease}</Text>
                  </View>
                ))}
                {Boolean(note) && <TextBox>{note}</TextBox>}
              </>
            )}
          />
        </Card>
        <TextCard label="Allergies" text={values.otherAllergies} />
        <TextCard label="Medicine Allergies" text={values.medicineAllergies} />
      </ScrollView>
    </View>
  )
}

/**
 * Customers who haven't told anything yet begin in the form. It opens only once, so that they can come back from it.
 */
function useFormWhenEmpty({ navigation, route }: Screen) {
  const dispatch = useAppDispatch()
  const isEmpty = useAppSelector(state => isHealthEmpty(state.user))
  const isInFront = useIsFocused()
  const [isFetched, setFetched] = useState(false)
  const hasBeenThere = useRef(false)
  // Loads even if the store has a record, because that one may be old. After a failure `isFetched`
  // stays false, so a record that merely couldn't be loaded doesn't open the form.
  useEffect(() => {
    void dispatch(getPatientDetails()).then(outcome => setFetched(getPatientDetails.fulfilled.match(outcome)))
  }, [dispatch])
  // The form's back button opens this screen with the form's own name as `previousScreen`. The ref
  // below starts as false in a newly mounted screen, so without this parameter an empty record
  // would send the customer straight back into the form.
  const comesFromForm = route.params?.previousScreen === RouteNames.HEALTH_PROFILE_EDIT
  // Runs again whenever one of the conditions changes. If the answer comes while another screen is
  // in front, nothing opens until this one has the focus again.
  useEffect(() => {
    if (!isFetched || !isEmpty || !isInFront || comesFromForm || hasBeenThere.current) return
    // Set before leaving. When the customer returns without having filled in anything, the record
    // is still empty and the focus is back, and this alone keeps the form closed.
    hasBeenThere.current = true
    navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT)
  }, [navigation, isFetched, isEmpty, isInFront, comesFromForm])
}

type CardProps = { label: string; isTall?: boolean; children: ReactNode }

/** The value stands beside its label, or below it if `isTall`. */
const Card = ({ label, isTall, children }: CardProps) => (
  <View style={[styles.card, isTall && styles.tall]}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
)

/**
 * With `isComputed`, an empty value leaves the card blank instead of offering an add button.
 */
type ValueCardProps = { label: string; value: string; isComputed?: boolean }

/**
 * The label does double duty: in lower case it completes the button's spoken name, so "Weight"
 * gives "Add weight".
 */
const ValueCard = ({ label, value, isComputed }: ValueCardProps) => (
  <Card label={label}>
    {isComputed ? (
      <Text style={styles.value}>{value}</Text>
    ) : (
      <ValueTag
        label={label.toLowerCase()}
        value={value}
        render={() => <Text style={[styles.value, styles.beside]}>{value}</Text>}
      />
    )}
  </Card>
)

/**
 * Tall only when there is text. Without it the add button stands beside the label, as on the cards
 * with short values.
 */
const TextCard = ({ label, text }: { label: string; text: string }) => (
  <Card label={label} isTall={text !== ''}>
    <ValueTag label={label.toLowerCase()} value={text} render={() => <TextBox>{text}</TextBox>} />
  </Card>
)

const TextBox = ({ children }: { children: ReactNode }) => (
  <View style={styles.box}>
    <Text style={styles.text}>{children}</Text>
  </View>
)

/**
 * `tall` follows `card` in the style array, so its direction, wrapping and alignment win.
 * `flexShrink` on label and value lets long words break into lines instead of pushing the other
 * out of the card.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  cards: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 60 },
  card: {
    minHeight: 56,
    flexDirection: 'row',
    // In large letters the value stands below its label.
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 4,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 12,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(2),
  },
  tall: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch', rowGap: 12 },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Colors.slate },
  value: { flexShrink: 1, fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
  beside: { textAlign: 'right' },
  disease: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.green100 },
  box: { padding: 14, borderRadius: 8, backgroundColor: Colors.mist },
  text: { fontSize: 14, lineHeight: 22 },
})
