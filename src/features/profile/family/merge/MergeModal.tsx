import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { RecordId } from '@/core/api/customerRecords'
import { showErrorToast } from '@/core/messages/toast'
import { REJECTED } from '@/core/store/requestStatus'
import { currentSession } from '@/core/store/session'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { mergeMembers } from '@/core/user/userOperations'
import { resetMergeMemberStatus } from '@/core/user/userSlice'
import type { ListedMember, MembersById } from '@/features/profile/family/familyMembers'
import { MergeMemberCardForModal } from '@/features/profile/family/merge/MergeMemberCardForModal'
import { accountHolderAmong, mergeRequestOf } from '@/features/profile/family/merge/mergeRequest'
import { runMerge, useIsMergeRunning } from '@/features/profile/family/merge/runningMerge'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useIsStillHere, useIsStillOpen } from '@/ui/useIsStillHere'

export type MergeModalProps = {
  selectedMembersToMerge: RecordId[]
  formattedMembers: MembersById
  /** The customer's id, when they are among those to merge. */
  customer?: RecordId
  /** Everybody who could be merged into another. */
  allMembers?: ListedMember[]
  /** The step was opened from a suggestion. */
  mergeCard?: boolean
  /** From the suggestion, for the request. */
  match_algo_version?: unknown
  close: () => void
  setSelectedMembersForManualMerge: (selected: RecordId[]) => void
}

/** The step of a merge in which the customer chooses the profile that remains. */
export function MergeModal(given: MergeModalProps) {
  // A copy of what the customer confirmed. Ticks and family change while the step closes.
  const [confirmed, setConfirmed] = useState<MergeModalProps>()
  const props = confirmed ?? given
  const { selectedMembersToMerge: selected, formattedMembers, customer, mergeCard, close } = props
  const { allMembers = Object.values(formattedMembers), match_algo_version } = props
  const dispatch = useAppDispatch()
  const [primary, setPrimary] = useState<RecordId>()
  const isMerging = useIsMergeRunning()
  const isStillHere = useIsStillHere()
  const isStillOpen = useIsStillOpen()
  const status = useAppSelector(state => state.user.mergeMemberStatus)
  useEffect(() => dispatch(tellFailure()), [dispatch, status])

  const accountHolder = accountHolderAmong(selected, formattedMembers)
  const mayRemain = (id: RecordId) => accountHolder === undefined || id === accountHolder

  // In the meantime, another merge may have removed somebody.
  const canConfirm =
    primary !== undefined &&
    selected.includes(primary) &&
    mayRemain(primary) &&
    selected.length > 1 &&
    !isMerging

  function choose(id: RecordId) {
    setPrimary(id)
    sendProfileEvent(EventNames.primaryProfileSelected)
  }

  async function confirm(primary: RecordId) {
    sendProfileEvent(EventNames.confirmMergeClicked)
    const suggestion = mergeCard ? { match_algo_version } : undefined
    const data = mergeRequestOf({ selected, primary, customer, suggestion })
    const membersTobeMerged = allMembers.flatMap(member =>
      member && data.merge_members.includes(member.id) ? member : [],
    )
    setConfirmed(props)
    // The next merge starts without ticks.
    props.setSelectedMembersForManualMerge([])
    const session = currentSession()
    const outcome = await dispatch(mergeMembers({ data, membersTobeMerged }))
    if (session !== currentSession()) return
    if (isStillHere()) dispatch(tellFailure())
    if (isStillOpen()) close()
    sendProfileEvent(
      mergeMembers.fulfilled.match(outcome)
        ? EventNames.profiledMergedSuccessfully
        : EventNames.errorInMergingProfiles,
    )
  }

  return (
    <View style={styles.step}>
      <View style={styles.heading}>
        <Heading style={styles.title}>Choose Primary Profile</Heading>
        <Text style={styles.hint}>
          Health records from both profiles will merge into the primary profile.
        </Text>
      </View>
      <View accessibilityRole="radiogroup" aria-label="Primary profile" style={styles.cards}>
        {selected.map(id => (
          <MergeMemberCardForModal
            key={id}
            data={id}
            formattedMembers={formattedMembers}
            selected={primary}
            setSelected={choose}
            disabled={!mayRemain(id)}
          />
        ))}
      </View>
      <View style={styles.buttons}>
        <CustomButton
          label="Close"
          customStyles={styles.close}
          onPress={() => {
            close()
            sendProfileEvent(EventNames.closeClicked)
          }}
        />
        <CustomButton
          primary
          label="Confirm"
          disabled={!canConfirm}
          isLoading={isMerging}
          onPress={() => primary !== undefined && runMerge(() => confirm(primary))}
        />
      </View>
    </View>
  )
}

/** Tells each failure once. If the step that started the merge is closed by then, the next step tells it. */
const tellFailure = (): AppThunk => (dispatch, getState) => {
  const { mergeMemberStatus: status } = getState().user
  if (status === REJECTED)
    showErrorToast('Unable to merge profiles. Please make sure they belong to the same person.')
  if (status) dispatch(resetMergeMemberStatus())
}

const styles = StyleSheet.create({
  step: { gap: V(16) },
  heading: { gap: 4 },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(18), lineHeight: H(26) },
  hint: { fontSize: H(12), lineHeight: H(18), color: Colors.slate },
  cards: { gap: V(12) },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  close: { backgroundColor: Colors.white },
})
