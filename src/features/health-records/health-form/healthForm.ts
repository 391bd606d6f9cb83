import { updatePatientApi } from '@/core/api/customerApi'
import type { HealthDetails } from '@/core/api/customerRecords'
import { changeCustomerRelation, updatePatientForFamilyMember } from '@/core/api/familyApi'
import { getChronicDiseaseList } from '@/core/api/health/diseasesApi'
import {
  isDateComplete,
  isDateEmpty,
  typedDateOf,
  validateDateAndAge,
  writtenDate,
  type TypedDate,
} from '@/core/dates/birthDate'
import { refusalWords } from '@/core/http/apiError'
import { keepTrying } from '@/core/http/keepTrying'
import { lastWords } from '@/core/messages/messageStore'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { Toast } from '@/core/messages/toast'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'
import {
  memberFieldsOf,
  physiqueOf,
  sendNote,
  sendTicks,
} from '@/features/health-records/health-form/healthRequests'
import {
  diseasesOf,
  healthValuesOf,
  type HealthValues,
} from '@/features/health-records/health-form/healthValues'
import type { MemberChoice } from '@/features/health-records/memberChoice'

const NOT_SAVED = "Couldn't save, Please try again"
const NO_DATE = 'Please enter a valid date'

const NEVER = new Promise<never>(() => {})

type ProfileFields = HealthDetails & { dob?: string }

/** These fields are saved when the customer leaves them. */
const TEXT_FIELDS = ['otherChronicDisease', 'medicineAllergies', 'otherAllergies'] as const
export type TextField = (typeof TEXT_FIELDS)[number]

type HealthFormState = {
  /** The number of saves that are running or waiting for their turn. */
  saves: number
  /** The details that the services have stored, by their last answer. */
  stored: HealthDetails
  /** The customer's picks and texts since the form opened. No answer overwrites them. */
  changes: Partial<HealthValues>
  /** The diseases that the customer has ticked or unticked since they were last stored. */
  ticks: ReadonlyMap<string, boolean>
  birthDate: TypedDate
  dateError: string
  selectableDiseases: string[]
}

export type HealthFormHost = {
  /** The person, as the family's list has them now. */
  person: MemberChoice
  /** Loads the person's stored details. Resolves to undefined after a failure. */
  reload: () => Promise<HealthDetails | undefined>
  /** The family's records show birth dates, too, so they have to be loaded again. */
  onBirthDateSaved: () => void
  /** Other screens show the same details, so the form loads them again after each save. */
  isSharedWithOthers?: boolean
}

export const shownValues = ({ stored, changes }: HealthFormState): HealthValues => ({
  ...healthValuesOf(stored),
  ...changes,
})

export function selectedDiseases({ stored, ticks }: HealthFormState): string[] {
  const names = [...diseasesOf(stored).map(({ disease = '' }) => disease), ...ticks.keys()]
  return [...new Set(names)].filter(name => ticks.get(name) ?? true)
}

/**
 * One person's health form. Each field saves itself when the customer is done with it. All saves are sent one after the
 * other, so that the last pick stays and a disease is added only once.
 */
export function createHealthForm(stored: HealthDetails, firstHost: HealthFormHost) {
  const state = createObservable<HealthFormState>({
    saves: 0,
    stored,
    changes: {},
    ticks: new Map(),
    birthDate: typedDateOf(firstHost.person.dob),
    dateError: '',
    selectableDiseases: [],
  })
  const change = (fields: Partial<HealthFormState>) => state.set({ ...state.current(), ...fields })
  const pick = (picked: Partial<HealthValues>) =>
    change({ changes: { ...state.current().changes, ...picked } })

  const { id: memberId = '', relationship } = firstHost.person
  const isSelf = relationship === 'self'
  const owner = isSelf ? {} : { customer_relation_id: memberId }
  const session = currentSession()
  let host = firstHost
  /** The changes that the services have accepted. */
  let accepted: Partial<HealthValues> = {}
  let acceptedDate = writtenDate(state.current().birthDate)
  /** The services have stored something that `stored` doesn't show yet. */
  let isOutdated = false
  let lastSave: Promise<unknown> = Promise.resolve()
  let isSavingAll = false
  let withdrawFailure: (() => void) | undefined

  function fail(words: string) {
    toastAlertMessage(words)
    withdrawFailure = lastWords()
  }

  function inTurn(save: () => Promise<unknown>): Promise<unknown> {
    change({ saves: state.current().saves + 1 })
    const ended = lastSave
      // After a logout nothing more goes out: it would reach the next customer's record.
      .then(() => (session === currentSession() ? save() : NEVER))
      .finally(() => change({ saves: state.current().saves - 1 }))
    lastSave = ended.catch(() => undefined)
    return ended
  }

  const saveByItself = (save: () => Promise<unknown>) => void inTurn(save).catch(() => fail(NOT_SAVED))

  async function reload() {
    const details = await host.reload()
    if (!details) return false
    isOutdated = false
    change({ stored: details })
    return true
  }

  const isUnsaved = (field: keyof HealthValues) => {
    const { changes } = state.current()
    return changes[field] !== undefined && changes[field] !== accepted[field]
  }

  /** `values` are the ones that are sent. When the answer comes, the form may have newer ones. */
  async function store(values: Partial<HealthValues>, fields: ProfileFields, reloads = false) {
    await (isSelf ? updatePatientApi(fields) : updatePatientForFamilyMember(fields, memberId))
    accepted = { ...accepted, ...values }
    if (reloads || host.isSharedWithOthers) await reload()
  }

  /**
   * The services change diseases and the note by their ids. So each save needs the stored list, and loads it again at
   * its end.
   */
  async function storeDiseases(send: (details: HealthDetails) => Promise<unknown>[]) {
    if (isOutdated && !(await reload())) throw new Error(NOT_SAVED)
    const requests = send(state.current().stored)
    if (requests.length === 0) return
    isOutdated = true
    const outcomes = await Promise.allSettled(requests)
    await reload()
    const failure = outcomes.find(outcome => outcome.status === 'rejected')
    if (failure) throw failure.reason
  }

  async function storeTicks() {
    const { ticks } = state.current()
    await storeDiseases(details => sendTicks(details, ticks, owner))
    if (isOutdated) return
    // Diseases that the customer has ticked or unticked in the meantime wait for the next save.
    const left = [...state.current().ticks].filter(([name, isTicked]) => ticks.get(name) !== isTicked)
    change({ ticks: new Map(left) })
  }

  async function storeNote() {
    const text = state.current().changes.otherChronicDisease ?? ''
    await storeDiseases(details => sendNote(details, text, owner))
    accepted = { ...accepted, otherChronicDisease: text }
  }

  const storeText: Record<TextField, () => Promise<unknown>> = {
    otherChronicDisease: storeNote,
    medicineAllergies() {
      const { medicineAllergies } = state.current().changes
      return store({ medicineAllergies }, { medicine_allergies: medicineAllergies || null })
    },
    otherAllergies() {
      const { otherAllergies } = state.current().changes
      return store({ otherAllergies }, { other_allergies: otherAllergies || null })
    },
  }

  const storeUnsaved = async (field: TextField) => isUnsaved(field) && storeText[field]()
  const saveText = (field: TextField) => () => {
    if (isUnsaved(field)) saveByItself(() => storeUnsaved(field))
  }

  async function storeBirthDate(typed: TypedDate) {
    const dob = writtenDate(typed)
    if (isSelf) await updatePatientApi({ dob })
    else await changeCustomerRelation({ id: memberId, data: { ...memberFieldsOf(host.person), dob } })
    acceptedDate = dob
    host.onBirthDateSaved()
  }

  async function storeAll(): Promise<void> {
    const { birthDate, changes } = state.current()
    const { activityLevel, smokingActivity } = shownValues(state.current())
    const { height, weight } = changes
    const physique = physiqueOf(changes)
    const dob = isDateEmpty(birthDate) ? undefined : writtenDate(birthDate)
    const isNewDate = dob !== undefined && dob !== acceptedDate
    const fields = {
      ...(dob && { dob }),
      ...(physique && { physique }),
      ...(activityLevel && { activity_level: activityLevel.toLowerCase() }),
      ...(smokingActivity && { smoking_activity: smokingActivity.toLowerCase() }),
    }
    if (Object.keys(fields).length > 0)
      await store({ height, weight, activityLevel, smokingActivity }, fields)
    // The family's list shows the birth date of the member's own record, so the date is stored there, too.
    if (isNewDate && !isSelf) await storeBirthDate(birthDate)
    else if (isNewDate) {
      acceptedDate = dob
      host.onBirthDateSaved()
    }
    await storeTicks()
    for (const field of TEXT_FIELDS) await storeUnsaved(field)
  }

  return {
    current: state.current,
    subscribe: state.subscribe,

    follow(newHost: HealthFormHost) {
      host = newHost
    },

    /** Shows a newer record of the same person. */
    show(details: HealthDetails) {
      if (details !== state.current().stored) change({ stored: details })
    },

    /** Loads the diseases to pick from, and tries until they have come. Returns a function that stops this. */
    updateChronicDiseaseList: () =>
      keepTrying(async () => {
        const { result = [] } = await getChronicDiseaseList()
        change({ selectableDiseases: result.map(({ name }) => name) })
        return true
      }),

    updateHeight(part: { value1?: string | number; value2?: string | number }) {
      const { feet, inches } = shownValues(state.current()).height
      pick({ height: { feet: String(part.value1 ?? feet), inches: String(part.value2 ?? inches) } })
    },
    autoSaveHeight() {
      const { height } = state.current().changes
      const physique = physiqueOf({ height })
      if (physique && isUnsaved('height')) saveByItself(() => store({ height }, { physique }))
    },
    autoSaveWeight(weight: string) {
      pick({ weight })
      saveByItself(() => store({ weight }, { physique: physiqueOf({ weight }) }, true))
    },
    autoSaveActivity(activityLevel: string) {
      pick({ activityLevel })
      saveByItself(() => store({ activityLevel }, { activity_level: activityLevel.toLowerCase() }, true))
    },
    autoSaveSmoking(smokingActivity: string) {
      pick({ smokingActivity })
      saveByItself(() => store({ smokingActivity }, { smoking_activity: smokingActivity.toLowerCase() }))
    },

    updateBirthDate: (edit: (previous: TypedDate) => TypedDate) =>
      change({ birthDate: edit(state.current().birthDate) }),
    autoSaveBirthDate() {
      const { birthDate } = state.current()
      const isWrong = isDateComplete(birthDate) && !validateDateAndAge(birthDate)
      change({ dateError: isWrong ? NO_DATE : '' })
      if (isWrong || !isDateComplete(birthDate) || writtenDate(birthDate) === acceptedDate) return
      void inTurn(() => storeBirthDate(birthDate)).catch((error: unknown) => {
        const words = refusalWords(error)
        if (words) change({ dateError: words })
        else fail(NOT_SAVED)
      })
    },

    updateChronicDiseases(name: string) {
      const isTicked = selectedDiseases(state.current()).includes(name)
      change({ ticks: new Map(state.current().ticks).set(name, !isTicked) })
    },
    saveChronicDiseaases: () => saveByItself(storeTicks),

    typeText: (field: TextField, text: string) => pick({ [field]: text }),
    saveOtherChronicDisease: saveText('otherChronicDisease'),
    saveMedicineAllergies: saveText('medicineAllergies'),
    saveOtherAllergies: saveText('otherAllergies'),

    /** Called when the form closes, since a field may still have the focus then. */
    saveTexts: () => TEXT_FIELDS.forEach(field => saveText(field)()),

    /** Saves the whole form. If the birth date is wrong, it sends nothing and returns false. */
    saveProfile(): boolean {
      const { birthDate } = state.current()
      if (!isDateEmpty(birthDate) && !validateDateAndAge(birthDate)) {
        fail(NO_DATE)
        change({ dateError: NO_DATE })
        return false
      }
      if (isSavingAll) return true
      isSavingAll = true
      change({ dateError: '' })
      inTurn(() => {
        withdrawFailure?.()
        return storeAll()
      })
        .finally(() => (isSavingAll = false))
        .then(
          () => Toast.show({ type: 'tomatoToast', position: 'bottom', text1: 'Saved!', onPress: Toast.hide }),
          (error: unknown) => fail(refusalWords(error) || NOT_SAVED),
        )
      return true
    },
  }
}
