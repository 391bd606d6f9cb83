/*
 * Compares the answers with the stored record and sends only what differs, or deletes the record
 * after a warning. Both requests go through `isTaken`, which turns the outcome into yes or no and
 * remembers a request whose answer was lost. After a yes, `leave` resets the navigation to the
 * success screen; after a no, a message appears and the form stays. Saving and deleting share one
 * `runOnce` guard, so a deletion can't start during a save.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import {
  deleteHealthRecord,
  updateHealthRecord,
  type HealthRecordChange,
} from '@/core/api/health/healthRecordsApi'
import { isNotFound, isRefusal } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { useAppSelector } from '@/core/store/state'
import { MYSELF, recordOwnerOf, type RecordOwner } from '@/features/health-records/editing/recordOwners'
import {
  PRESCRIPTION,
  RecordQuestions,
  REPORT,
  type RecordKind,
} from '@/features/health-records/editing/RecordQuestions'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { CommonDialog } from '@/ui/dialogs/CommonDialog'
import { FormScreen } from '@/ui/forms/FormScreen'
import { FormSubmit } from '@/ui/forms/FormSubmit'
import { HeaderAction } from '@/ui/forms/HeaderAction'
import { Colors } from '@/ui/kit/colors'
import { DocumentIcon } from '@/ui/pictures/fileIcons'
import { Bin } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

const KINDS = [PRESCRIPTION, REPORT]
const WARNING =
  'Please note: If this record is shared with another user (which can be a doctor also), then the record is still visible to them.'

/** Changes the owner or the kind of a stored record, or deletes the record. */
export function RecordEdit({ route, navigation }: ScreenProps<'RecordEdit'>) {
  // The parameters and the record may both be missing. An empty record has no id, and `isTaken`
  // then refuses without sending anything.
  const { record = {}, successScreen = RouteNames.HEALTH_RECORDS } = route.params ?? {}
  const relations = useAppSelector(state => state.user.customer_relations)
  // Worked out each time, since the family may still be loading.
  const before = {
    kind: KINDS.find(({ value }) => value === record.type) ?? REPORT,
    owner: recordOwnerOf(record, relations),
  }
  // Can be fixed at the first render, since the kind comes from the record alone and doesn't wait
  // for the family.
  const [kind, setKind] = useState<RecordKind>(before.kind)
  // Stays undefined until the customer chooses. Until then the owner follows `before.owner`, whose
  // label can change when the family arrives.
  const [newOwner, setOwner] = useState<RecordOwner>()
  const owner = newOwner ?? before.owner
  const [isAsking, setAsking] = useState(false)
  const [isBusy, runOnce] = useOneAtATime()
  /** The last request whose answer was lost. It may have taken effect. */
  const lostRequest = useRef<string>(undefined)
  const isStillHere = useIsStillHere()

  /** Opens the next screen with this screen's parameters. `shown` replaces some of them. */
  function leave({ value }: RecordKind, shown?: object) {
    // The tab is the plural of the kind, so "report" opens "reports". It comes last and wins over
    // a `tab` among the route's own parameters.
    const params = { ...route.params, ...shown, tab: `${value}s` }
    if (isStillHere()) navigation.reset(stackOf(successScreen, params))
  }

  // If nothing differs, no request is sent and the screen is left as after a successful save.
  async function saveRecord() {
    // The next screen gets the record with its former kind and owner, both as whole objects with a
    // label and a value. Only `tab` follows the new kind.
    const asItWas = { record: { ...record, type: before.kind, owner: before.owner } }
    const isOtherKind = kind.value !== before.kind.value
    // Values are compared, not objects, since a relative's object is built anew on each render.
    const isOtherOwner = owner.value !== before.owner.value
    if (isOtherKind || isOtherOwner) {
      // The former kind is sent in any case, the rest only if it changed. Spreading `false` adds
      // no key. Giving a relative's report to the customer yields `source_type: 'report'` and
      // `attach_to_self: true`.
      const changes: Omit<HealthRecordChange, 'record_id'> = {
        source_type: before.kind.value,
        ...(isOtherKind && { destination_type: kind.value }),
        ...(isOtherOwner &&
          (owner === MYSELF ? { attach_to_self: true } : { customer_relation_id: owner.value })),
      }
      // The changes as text identify the request. The keys are added in a fixed order, so a
      // repeated save with the same answers gives the same text and other answers give another.
      if (!(await isTaken(JSON.stringify(changes), id => updateHealthRecord({ record_id: id, ...changes }))))
        return toastAlertMessage("Couldn't save, Please try again")
    }
    leave(kind, asItWas)
  }

  // Uses the stored kind, not the one chosen in the form, because an unsaved choice hasn't changed
  // the record.
  async function deleteRecord() {
    setAsking(false)
    if (await isTaken('deletion', id => deleteHealthRecord({ record_id: id, type: before.kind.value })))
      leave(before.kind)
    else toastAlertMessage("Couldn't delete, Please try again")
  }

  // Resolves to true if the request worked or can be taken to have worked, and to false otherwise.
  // It doesn't reject when the request fails, so the callers need no `catch`.
  async function isTaken(request: string, send: (id: RecordId) => Promise<unknown>): Promise<boolean> {
    if (record.id === undefined) return false
    try {
      // Even after a failure, the lists may be out of date.
      await untilLogout(send(record.id)).finally(tellRecordsChanged)
      return true
    } catch (error) {
      const { current: lost } = lostRequest
      // The record isn't found if the same request has worked before and its answer was lost, or if another phone has
      // deleted the record.
      if (isNotFound(error) && (lost === request || (request === 'deletion' && !lost))) return true
      // "Not found" leaves the memory as it is, so a further try is judged alike. If a change of
      // kind was lost, a deletion that finds nothing stays a failure however often it is tried, as
      // the record may exist under the other kind. A refusal clears the memory; any other failure
      // replaces it.
      if (!isNotFound(error)) lostRequest.current = isRefusal(error) ? undefined : request
      return false
    }
  }

  // The header's button ignores presses while a request runs, so the warning can't open in the
  // middle of a save.
  return (
    <FormScreen
      title="Edit record"
      action={
        <HeaderAction
          label="Delete"
          color={Colors.red100}
          icon={<Bin size={16} color={Colors.red100} />}
          onPress={() => !isBusy && setAsking(true)}
        />
      }
    >
      <View style={styles.file}>
        <DocumentIcon color={Colors.slate} />
        <Text numberOfLines={1} style={styles.name}>
          {record.name}
        </Text>
      </View>
      <RecordQuestions owner={owner} onOwner={setOwner} kinds={KINDS} kind={kind} onKind={setKind} />
      <FormSubmit buttonText="Save" isLoading={isBusy} onSubmit={() => runOnce(saveRecord)} />
      <CommonDialog
        isVisible={isAsking}
        closeModal={() => setAsking(false)}
        heading={WARNING}
        noAction={() => setAsking(false)}
        yesAction={() => runOnce(deleteRecord)}
        yesActionText="DELETE"
      />
    </FormScreen>
  )
}

/** "Records" is one of the tabs. All other screens open above the tabs. */
const stackOf = (name: RouteName, params: object) =>
  name === RouteNames.RECORDS
    ? { routes: [{ name: RouteNames.HOME_CONTAINER, state: { routes: [{ name, params }] } }] }
    : { index: 1, routes: [{ name: RouteNames.HOME_CONTAINER }, { name, params }] }

const styles = StyleSheet.create({
  file: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: Colors.cloud,
  },
  name: { flex: 1, color: Colors.slate, fontSize: H(14) },
})
