/*
 * Lets customers edit their own record, once it is clear whether such a record exists.
 * `useOwnRecord` asks the server and yields one of three states, and the screen shows the form, a
 * loader or a failure with a retry accordingly. The form takes its values, errors and actions from
 * `useProfileForm` and passes them to the inputs. Going back and a successful save both end in the
 * same `leave`.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isNotFound } from '@/core/http/apiError'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { genderOptions } from '@/core/user/memberOptions'
import { getPatientDetails } from '@/core/user/userOperations'
import { DeleteAccountRow } from '@/features/profile/personal-details/DeleteAccountRow'
import { GenderChoice } from '@/features/profile/personal-details/GenderChoice'
import { ProfilePhoto } from '@/features/profile/personal-details/ProfilePhoto'
import { useProfileForm } from '@/features/profile/personal-details/useProfileForm'
import { Loader } from '@/ui/basics/Loader'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { DateSelector } from '@/ui/forms/DateSelector'
import { FormField } from '@/ui/forms/FormField'
import { FormScreen } from '@/ui/forms/FormScreen'
import { FormSubmit } from '@/ui/forms/FormSubmit'
import { AppInput } from '@/ui/inputs/AppInput'
import { Colors } from '@/ui/kit/colors'
import { Tick } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/** The customer's own details, to change. */
export function GeneralProfile({ navigation, route }: ScreenProps<'GeneralProfileEdit'>) {
  const { state, load } = useOwnRecord()
  // Someone who came from the profile page goes back to it. From anywhere else, or without params,
  // the way out is the read-only view.
  const leave = () =>
    route.params?.from === RouteNames.PROFILE
      ? navigation.goBack()
      : navigation.navigate(RouteNames.GENERAL_PROFILE_VIEW)
  return (
    <FormScreen title="General Profile" onBack={leave}>
      {state === 'ready' && <ProfileForm onSaved={leave} />}
      {state === 'loading' && <Loader style={styles.loader} />}
      {state === 'failed' && <SectionFailed onRetry={load} />}
    </FormScreen>
  )
}

/** The form starts with the stored record and creates a missing one, so it must know whether there is one. */
function useOwnRecord() {
  const dispatch = useAppDispatch()
  // An `id` in the store means that the record was loaded before, so the form can open without a
  // loader while a fresh copy is fetched.
  const isKnown = useAppSelector(({ user }) => user.id !== undefined)
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>(isKnown ? 'ready' : 'loading')

  function load() {
    void dispatch(getPatientDetails()).then(outcome => {
      // A "not found" is an answer too: it says that the customer has no record yet, and the form
      // may open to create one. Other rejections leave the question open.
      const isMissing = getPatientDetails.rejected.match(outcome) && isNotFound(outcome.error)
      const isAnswered = isMissing || getPatientDetails.fulfilled.match(outcome)
      // Once ready, the state stays ready. If a known record's refresh fails, the form remains on
      // screen with whatever has been typed; only a first load can end in 'failed'.
      setState(before => (before === 'ready' || isAnswered ? 'ready' : 'failed'))
    })
  }
  // The loader is put back only here. The effect calls `load` directly, so that a form which is
  // already open isn't replaced by a loader and doesn't lose its input.
  function retry() {
    setState('loading')
    load()
  }
  useEffect(load, [dispatch])
  return { state, load: retry }
}

function ProfileForm({ onSaved }: { onSaved: () => void }) {
  // The verified mark needs the stored email beside the typed one: it goes away as soon as the two
  // differ, returns when the old address is typed again, and never appears for an empty field.
  const { email: storedEmail, is_email_verified } = useAppSelector(state => state.user)
  // The hook gets `onSaved` and decides when to call it; this component keeps no state of its own.
  // `change` takes just the field that was edited, such as `{ gender }`.
  const form = useProfileForm(onSaved)
  const { fields, errors, change } = form
  return (
    <>
      <ProfilePhoto />
      <FormField label="Your full name *" error={errors.first_name}>
        <AppInput
          accessibilityLabel="Your full name"
          placeholder="First Name"
          autoComplete="name"
          autoCapitalize="words"
          value={fields.first_name}
          onChangeText={first_name => change({ first_name })}
          style={styles.input}
        />
      </FormField>
      <FormField label="Your email" error={errors.email}>
        <AppInput
          accessibilityLabel="Your email"
          placeholder="Email"
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          value={fields.email}
          onChangeText={email => change({ email })}
          style={styles.input}
        />
        {is_email_verified && fields.email !== '' && fields.email === storedEmail && (
          <View style={styles.verified}>
            <Tick size={16} color={Colors.green140} />
            <Text style={styles.verifiedText}>Email verified</Text>
          </View>
        )}
      </FormField>
      <FormField label="Your gender" error={errors.gender}>
        <GenderChoice options={genderOptions} value={fields.gender} onChoose={gender => change({ gender })} />
      </FormField>
      <FormField label="Date of birth" error={errors.dob}>
        <DateSelector
          date={fields.dob}
          updateDate={form.updateDate}
          autoSaveBirthDate={form.autoSaveBirthDate}
        />
      </FormField>
      <DeleteAccountRow />
      <FormSubmit buttonText="Save" isLoading={form.isSaving} onSubmit={form.submitForm} />
    </>
  )
}

const styles = StyleSheet.create({
  loader: { height: 300 },
  input: { width: '100%', marginTop: 8 },
  verified: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  verifiedText: { color: Colors.green140, fontSize: 12 },
})
