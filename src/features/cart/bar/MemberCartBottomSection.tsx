/*
 * Shows one member's avatar, name and item counts in a `BarPanel`, with a button that leads back
 * to the members' step. The member is read from the store by `memberId`, so the counts follow each
 * change of that member's lists. A tap hands the navigator's current state to `backToMembers`,
 * which answers with a reset to a shortened stack.
 */
import { CommonActions, useNavigation, type NavigationState } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppSelector } from '@/core/store/state'
import { BarPanel } from '@/features/cart/bar/BarPanel'
import { countTexts } from '@/features/cart/itemCounts'
import { PatientAvatar } from '@/features/cart/patients/PatientAvatar'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Stands in for the cart bar while the customer picks items for one member. */
export function MemberCartBottomSection({ memberId, floor }: { memberId: string; floor?: number }) {
  const navigation = useNavigation()
  const patient = useAppSelector(state => selectPatientById(state, memberId))
  // A member who isn't in the store counts as having nothing: both numbers are 0, and the title
  // falls back to `Member`.
  const counts = { noOfTests: patient?.testIds.length ?? 0, noOfCheckups: patient?.checkupIds.length ?? 0 }

  return (
    <BarPanel
      floor={floor}
      picture={<PatientAvatar id={memberId} size={H(36)} />}
      summary={
        <>
          <View accessible style={styles.owner}>
            <Text numberOfLines={1} style={[styles.title, styles.name]}>
              {patient?.name || 'Member'}
            </Text>
            <Text style={styles.title}>{"'s cart"}</Text>
          </View>
          <Text numberOfLines={1} style={styles.counts}>
            {countTexts(counts).join(' & ') || '-'}
          </Text>
        </>
      }
      secondRow={
        <AppButton
          type="primary"
          size="small"
          label="Add to member's cart"
          onPress={() => navigation.dispatch(stack => backToMembers(stack, memberId))}
          shadowStyle={styles.buttonPlace}
          buttonStyle={styles.button}
        />
      }
    />
  )
}

/** The members' step takes the place of all pages that are open for this member, such as a comparison over the search. */
function backToMembers({ routes: open, ...stack }: NavigationState, memberId: string) {
  // A route without params, or without a member id in them, doesn't match and therefore stays in
  // the stack.
  const isForMember = ({ params }: (typeof open)[number]) =>
    (params as { memberId?: string } | undefined)?.memberId === memberId
  // Cuts off the unbroken run of this member's routes at the top. With home, search for the member
  // and comparison for the member, the last other route has index 0, so only home is kept. An open
  // details page in that run is replaced as well, not doubled. If all routes are for the member,
  // `findLastIndex` gives -1 and nothing is kept.
  const below = open.slice(0, open.findLastIndex(route => !isForMember(route)) + 1)
  // The router gives the new route its key.
  const routes = [...below, { name: RouteNames.MEMBER_DETAILS, params: { memberId } }] as typeof open
  // `index` must point at the new last route: with one route kept, the new one stands at 1.
  return CommonActions.reset({ ...stack, index: below.length, routes })
}

/**
 * Only the name may shrink, so a long name is cut short while the `'s cart` after it stays whole.
 */
const styles = StyleSheet.create({
  buttonPlace: { width: '100%', marginTop: V(12) },
  button: { width: '100%' },
  owner: { maxWidth: '100%', flexDirection: 'row' },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  name: { flexShrink: 1, fontFamily: Fonts.manropeBold },
  counts: {
    maxWidth: '100%',
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(20),
    color: Colors.grey80,
  },
})
