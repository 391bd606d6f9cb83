/*
 * Holds the state behind the member editor and moves it through loading, editing, saving and
 * leaving. With a `userId` it loads that member and keeps two copies, `member` for the screen and
 * `loaded` for finding changes; without one it starts from an empty form. Saving first checks the
 * form, then sends it, loads the family again and leaves for a screen that depends on `from`.
 * Loading and saving both go through `run`, whose busy flag is passed on to the screen.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Keyboard } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import {
  createAccount,
  getAccountInfo,
  getHealthConditionds,
  updateAccount,
  updateMedicalConditions,
} from '@/core/api/health/healthProfileApi'
import type { HealthConditionTag, MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import { isRefusal, readApiError } from '@/core/http/apiError'
import { keepTrying } from '@/core/http/keepTrying'
import { showErrorToast, Toast } from '@/core/messages/toast'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { closeInto, closeScreen } from '@/core/navigation/stackChanges'
import { isRecord } from '@/core/plainObjects'
import { currentSession, untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { useNewMember } from '@/core/user/useNewMember'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { selectMobileNumber } from '@/core/user/userSlice'
import { normaliseConditionList } from '@/features/health-profile/conditions/conditionList'
import {
  EMPTY_FORM,
  faultIn,
  formsOf,
  memberBodyOf,
  shownFieldsOf,
  type HandleChange,
  type MemberFormData,
} from '@/features/health-profile/member-editor/memberForm'
import { returnToProfile } from '@/features/health-profile/member-editor/returnToProfile'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

type ConditionLists = {
  health_conditions: HealthConditionTag[]
  /** The conditions that run in the family. */
  family_conditions: HealthConditionTag[]
}
type Member = ConditionLists & { form: MemberFormData }

/**
 * Edits copy the member instead of changing it, so this shared object stays empty.
 */
const NOBODY: Member = { form: EMPTY_FORM, health_conditions: [], family_conditions: [] }

/** The state of the member's form. Also loads and saves the member, and leads on after that. */
export function useMemberEditor({ params, key }: ScreenProps<'HealthProfileEditMemberScreen'>['route']) {
  const { userId, customer, from } = params ?? {}
  const isEditMode = userId !== undefined
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const ownNumber = useAppSelector(selectMobileNumber)
  const newMember = useNewMember()

  const [masterTags, setMasterTags] = useState<MasterHealthTag[]>([])
  const [member, setMember] = useState(NOBODY)
  /** The member as the services know them. If the form differs, it can be saved. */
  const [loaded, setLoaded] = useState<Member>()
  // A member's form can differ from `loaded` before any edit, for example by the customer's own
  // number. This flag keeps the missing fields from being named until the customer has changed
  // something.
  const [isTouched, setTouched] = useState(false)
  // Set after a successful save and not reset. It keeps `isBusy` true while the editor is closing.
  const [isSaved, setSaved] = useState(false)
  const [isBusy, run] = useOneAtATime()

  // Gives undefined, so a promise caught with it resolves to undefined after a failure. The
  // callers test for that. Nothing is shown once the customer has left the screen.
  const tellFault = (error?: unknown) => void (isStillHere() && showFault(error))

  // Returns the tags as well as storing them, because a caller that awaits this can't see the new
  // state before the next render.
  async function loadMasterTags() {
    const { results } = await untilLogout(getHealthConditionds())
    setMasterTags(results)
    return results
  }

  async function loadMemberData(id: RecordId) {
    // Each request catches its own failure. Without the tags the member still loads, with an empty
    // list in their place.
    const [account, tags] = await Promise.all([
      untilLogout(getAccountInfo(id)).catch(tellFault),
      loadMasterTags().catch(tellFault),
    ])
    // `loaded` stays undefined here, so the form isn't ready until a later `load` succeeds.
    if (!account) return
    const forms = formsOf(account, ownNumber)
    // Both copies get the same lists, so at first only the form can make them differ.
    const lists = {
      health_conditions: normaliseConditionList(account.health_conditions ?? [], tags ?? [], false),
      family_conditions: normaliseConditionList(account.family_conditions ?? [], tags ?? [], true),
    }
    setMember({ form: forms.form, ...lists })
    setLoaded({ form: forms.loaded, ...lists })
  }

  const load = () => run(() => (isEditMode ? loadMemberData(userId) : loadMasterTags().catch(tellFault)))
  // An effect event sees the current props without being a dependency, so the effect below can run
  // on mount alone.
  const open = useEffectEvent(() => {
    if (!isEditMode) sendToAllServices(EventNames.addNewMemberLoaded)
    load()
  })
  useEffect(() => open(), [])

  /** Customers who don't find a new member add them again. So this tries until the family has come. */
  async function refreshFamily() {
    // The session at the start is kept so that the attempts end when it is no longer the current
    // one.
    const session = currentSession()
    void dispatch(getPatientMemberList())
    const answer = await dispatch(getPatientDetails())
    if (isAnswer(answer)) return answer.payload.result.customer_relations
    // Not awaited, so after a failed first attempt the caller gets undefined at once while the
    // attempts go on.
    keepTrying(async () => session !== currentSession() || isAnswer(await dispatch(getPatientDetails())))
  }

  // Also handed to `newMember.add`. The conditions are left out of the first body because they
  // have their own request.
  async function change(id: RecordId) {
    const { form, ...lists } = member
    await untilLogout(updateAccount(id, memberBodyOf(form)))
    // The family must show the new name, even if saving the conditions fails.
    void refreshFamily()
    await untilLogout(updateMedicalConditions({ customer_relation_id: id, ...lists }))
  }

  async function update(id: RecordId) {
    try {
      await change(id)
    } catch (error) {
      // `isSaved` stays false, so the customer can try again.
      return showFault(error)
    }
    setSaved(true)
    // The page gets the old customer with the form's values laid over it, so it shows the edits
    // without waiting for the family.
    if (from === RouteNames.HEALTH_PROFILE) returnToProfile(key)
    else leaveForPageOf(key, { ...customer, id, ...shownFieldsOf(member.form) })
  }

  async function create() {
    const { form, ...lists } = member
    const memberData = memberBodyOf(form, lists)
    try {
      await newMember.add(form.name, () => untilLogout(createAccount(memberData)), change)
    } catch (error) {
      // After an error that isn't a refusal, the account may have been made all the same, so the
      // family is loaded again.
      if (!isRefusal(error)) void refreshFamily()
      sendToAllServices(EventNames.createProfileClicked, { memberData, status: 'Failed' })
      return showFault(error)
    }
    // From here on, the editor closes even if something fails. Another try would add the member twice.
    setSaved(true)
    sendToAllServices(EventNames.createProfileClicked, { memberData, status: 'Success' })
    Toast.show({
      type: 'tomatoToast',
      position: 'top',
      text1: 'Profile has been created',
      onPress: Toast.hide,
    })
    // Started for every way out, but only the way to the new member's page waits for it. If the
    // first attempt fails, the list is undefined. Without a customer found, the editor just
    // closes.
    const refreshed = refreshFamily()
    if (from === RouteNames.HEALTH_PROFILE)
      leaveForPageOf(key, newMember.findIn(await untilLogout(refreshed), form.name))
    else if (from === RouteNames.PROFILE) returnToProfile(key)
    else if (from === RouteNames.HEALTH_PROFILE_INTRO_SCREEN)
      closeInto(key, { name: RouteNames.HEALTH_PROFILE_INTRO_SCREEN, params: undefined })
    else closeScreen(key)
  }

  function saveMember() {
    const fault = faultIn(member.form)
    if (!fault) return run(() => (isEditMode ? update(userId) : create()))
    Keyboard.dismiss()
    Toast.show({ type: 'info', position: 'bottom', text1: fault })
    if (!isEditMode)
      sendToAllServices(EventNames.createProfileClicked, { memberData: member.form, status: 'Failed' })
  }

  // Takes a function of the held member, so two edits before the next render both count.
  function edit(change: (held: Member) => Member) {
    setMember(change)
    setTouched(true)
  }
  const handleChange: HandleChange = (field, value) =>
    edit(held => ({ ...held, form: { ...held.form, [field]: value } }))

  const { name, dob, gender } = member.form
  // The texts depend on the order of keys, which the spreads in `edit` preserve. Dates are
  // compared as their ISO texts. For a new member `loaded` is undefined, so this is true.
  const isChanged = JSON.stringify(member) !== JSON.stringify(loaded)
  // An empty name and no gender give "Full Name" and "Gender". A name of blanks passes here and is
  // caught by `faultIn` on saving.
  const missing = [!name && 'Full Name', !dob && 'Date of Birth', !gender && 'Gender'].filter(
    label => label !== false,
  )
  return {
    isEditMode,
    ...member,
    handleChange,
    changeConditions: (lists: Partial<ConditionLists>) => edit(held => ({ ...held, ...lists })),
    masterTags,
    /** The conditions may have failed to load with the form. `choose` is called only when there are some. */
    withMasterTags: (choose: () => void) =>
      masterTags.length > 0
        ? choose()
        : run(async () => {
            const tags = await loadMasterTags().catch(tellFault)
            // A failed request gives undefined and has already been told. An empty list is a
            // success without tags, so it gets the general message here.
            if (tags?.length === 0) tellFault()
            else if (tags && isStillHere()) choose()
          }),
    /** Until a known member has loaded, nothing can be changed. */
    isReady: !isEditMode || loaded !== undefined,
    isBusy: isBusy || isSaved,
    canSave: !isEditMode || Boolean(loaded && isChanged && missing.length === 0),
    /** The fields without which a known member's changes can't be saved. */
    missing: isEditMode && loaded && isChanged && isTouched ? missing : [],
    load,
    saveMember,
  }
}

export type MemberEditor = ReturnType<typeof useMemberEditor>

const isAnswer = getPatientDetails.fulfilled.match

/**
 * Without a customer there is no page to open, so the editor only closes.
 */
function leaveForPageOf(editorKey: string, customer?: CustomerRelation) {
  if (customer) closeInto(editorKey, { name: RouteNames.HEALTH_PROFILE_PAGE, params: { customer } })
  else closeScreen(editorKey)
}

/** Shows the services' message about the e-mail address, or else their general message. */
function showFault(error: unknown) {
  const { message } = readApiError(error)
  const { email, error: whole } = isRecord(message) ? message : {}
  // The address's message may be a list or a single text. From an `email` of ["Taken"] and an
  // `error` of "Bad request", "Taken" is shown. Values that are empty or not texts are passed
  // over.
  const said = [Array.isArray(email) ? email[0] : email, whole].find(
    words => words && typeof words === 'string',
  )
  showErrorToast(said ? String(said) : 'Something went wrong. Please try again.', 'top')
}
