import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HealthDetails } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getPatientDetails } from '@/core/user/userOperations'
import { HealthFormFields } from '@/features/health-records/health-form/HealthFormFields'
import { HealthProfileHeader } from '@/features/health-records/health-form/HealthProfileHeader'
import type { MemberChoice } from '@/features/health-records/memberChoice'
import { Loader } from '@/ui/basics/Loader'
import { PageFailed } from '@/ui/failures/PageFailed'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { Text } from '@/ui/text/Text'

export type HealthTabProps = {
  /** The person's stored details. Missing until the answer for this person has come. */
  user?: HealthDetails
  selectedUserDetails: MemberChoice
  /** Loads the person's details again. Resolves to undefined after a failure, and never rejects. */
  updateProfileData: () => Promise<HealthDetails | undefined>
  /** Given if the details couldn't be loaded. */
  onRetry?: () => void
}

type HealthProfileEditProps = { tabSection?: false } | ({ tabSection: true } & HealthTabProps)

/**
 * The form for a person's height, habits, diseases and allergies. As a screen it belongs to `HealthProfile` and is for
 * the customer. As a tab of `HealthRecordsView` it is for the person who is chosen there.
 */
export const HealthProfileEdit = (props: HealthProfileEditProps) =>
  props.tabSection ? <HealthTab {...props} /> : <OwnHealthForm />

function HealthTab({ user, selectedUserDetails, updateProfileData, onRetry }: HealthTabProps) {
  if (selectedUserDetails.isEverybody)
    return (
      <View style={styles.notice}>
        <Text style={styles.noticeText}>To view a health profile, please select a user.</Text>
      </View>
    )
  if (!user)
    return onRetry ? (
      <View style={styles.failure}>
        <SectionFailed text="We couldn’t load the health profile." onRetry={onRetry} />
      </View>
    ) : (
      <Loader />
    )
  return (
    <HealthFormFields
      key={selectedUserDetails.id}
      person={selectedUserDetails}
      details={user}
      reload={updateProfileData}
    />
  )
}

function OwnHealthForm() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const dispatch = useAppDispatch()
  const customer = useAppSelector(state => state.user)
  const reload = async () => {
    const outcome = await dispatch(getPatientDetails())
    return getPatientDetails.fulfilled.match(outcome) ? outcome.payload.result : undefined
  }
  const isKnown = customer.id !== undefined
  const [hasFailed, setFailed] = useState(false)
  const load = () => void reload().then(details => setFailed(!details))
  const loadIfUnknown = useEffectEvent(() => {
    if (!isKnown) load()
  })
  useEffect(() => loadIfUnknown(), [])

  return (
    <View style={styles.screen}>
      <HealthProfileHeader
        onBackPress={() =>
          navigation.navigate(RouteNames.HEALTH_PROFILE, { previousScreen: RouteNames.HEALTH_PROFILE_EDIT })
        }
      />
      {isKnown ? (
        <HealthFormFields
          person={{ id: customer.id, dob: customer.dob, relationship: 'self' }}
          details={customer}
          reload={reload}
          isSharedWithOthers
        />
      ) : hasFailed ? (
        <PageFailed
          onRetry={() => {
            setFailed(false)
            load()
          }}
        />
      ) : (
        <Loader />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  failure: { paddingTop: 16 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40 },
  // Breaks the text into two lines of similar length.
  noticeText: { maxWidth: 220, fontSize: 14, lineHeight: 22, textAlign: 'center', color: Colors.slate },
})
