import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { RecordId } from '@/core/api/customerRecords'
import { dismissMerge } from '@/core/api/familyApi'
import { hasSucceeded } from '@/core/hasSucceeded'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch } from '@/core/store/state'
import { getPatientMemberList } from '@/core/user/userOperations'
import { mergeDismissed } from '@/core/user/userSlice'
import { SuggestionButtons } from '@/features/profile/family/merge/SuggestionButtons'
import { StayingApart } from '@/features/profile/family/pictures/familySigns'
import { showPlainToast } from '@/features/profile/family/showPlainToast'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

const QUESTION = "Are you sure you don't want to merge profiles?"

type DismissModalProps = {
  /** Whom the suggestion is about. */
  name?: string
  selectedMembersToDismiss: RecordId[]
  /** Back to the suggestion. */
  close: () => void
}

/** Asks, in the place of a suggested merge, whether to dismiss it. */
export function DismissModal({ name, selectedMembersToDismiss, close }: DismissModalProps) {
  const dispatch = useAppDispatch()
  const [isDismissing, run] = useOneAtATime()

  async function dismiss() {
    sendProfileEvent(EventNames.yesDismissClicked)
    const isDismissed = await untilLogout(hasSucceeded(dismissMerge(selectedMembersToDismiss)))
    if (!isDismissed) return showPlainToast('Something went wrong')
    dispatch(mergeDismissed(selectedMembersToDismiss))
    void dispatch(getPatientMemberList())
    close()
    showPlainToast('sucessfully dismissed')
  }

  return (
    <View style={styles.question}>
      <View style={styles.picture}>
        <StayingApart size={H(40)} color={Colors.orange120} />
      </View>
      <Heading style={styles.title}>Dismiss Merge</Heading>
      <Text style={styles.text}>{QUESTION}</Text>
      <SuggestionButtons
        name={name}
        left={{
          label: 'Close',
          onPress() {
            close()
            sendProfileEvent(EventNames.closeDismissPopupClicked)
          },
        }}
        right={{ label: 'Confirm', disabled: isDismissing, onPress: () => run(dismiss) }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // As high as the suggestion was, so that the buttons don't move.
  question: { flexGrow: 1, gap: V(6) },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center', fontFamily: Fonts.manropeExtraBold, fontSize: H(16), lineHeight: H(22) },
  text: { marginBottom: V(6), fontSize: H(13), lineHeight: H(20), textAlign: 'center', color: Colors.slate },
})
