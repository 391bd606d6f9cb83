import { useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import type { Doctor } from '@/core/api/doctorRecords'
import type { HealthConditionTag, MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import { getFormattedDate } from '@/core/dates/recordDates'
import {
  isTicked,
  selectionOf,
  tickedTags,
  toggleChildTag,
  toggleMasterTag,
  type SelectedCondition,
} from '@/features/health-profile/conditions/conditionList'
import type { PrescriptionFormData } from '@/features/health-uploads/photoRouteParams'

type Entries = {
  date?: Date
  notes: string
  selectedDoctor?: Doctor
  /** The conditions that are sent. */
  tags: HealthConditionTag[]
  /** The ticks in the sheet. They may differ from `tags` until the customer saves the sheet. */
  ticked: SelectedCondition[]
}

const EMPTY: Entries = { notes: '', tags: [], ticked: [] }

function entriesOf(formData: PrescriptionFormData | undefined): Partial<Entries> {
  const { date, notes, selectedDoctor, selectHealthCondtionForUpload: tags } = formData ?? {}
  return {
    ...(date && { date: new Date(date) }),
    ...(notes && { notes }),
    ...(selectedDoctor && { selectedDoctor }),
    ...(tags && { tags, ticked: selectionOf(tags) }),
  }
}

/** The customer's entries for a prescription. They come back from the camera as `formData`. */
export function usePrescription(formData?: PrescriptionFormData) {
  const [{ source, ...entries }, setHeld] = useState({ ...EMPTY, ...entriesOf(formData), source: formData })
  const change = (changes: (entries: Entries) => Partial<Entries>) =>
    setHeld(held => ({ ...held, ...changes(held) }))
  if (source !== formData) setHeld(held => ({ ...held, ...entriesOf(formData), source: formData }))

  const { date, notes, selectedDoctor, tags } = entries
  return {
    ...entries,
    setDate: (date: Date) => change(() => ({ date })),
    setNotes: (notes: string) => change(() => ({ notes })),
    setSelectedDoctor: (selectedDoctor: Doctor) => change(() => ({ selectedDoctor })),
    toggleMaster: (id: RecordId) => change(({ ticked }) => ({ ticked: toggleMasterTag(ticked, id) })),
    toggleChild: (id: RecordId, master: MasterHealthTag) =>
      change(({ ticked }) => ({ ticked: withChildToggled(ticked, id, master) })),
    takeTicked: (conditions: MasterHealthTag[]) =>
      change(({ ticked }) => ({ tags: eachOnce(tickedTags(conditions, ticked)) })),
    removeTag: (id: RecordId) =>
      change(({ tags, ticked }) => ({
        tags: tags.filter(tag => tag.master_tag_id !== id),
        ticked: ticked.filter(condition => condition.id !== id),
      })),
    formData: (): PrescriptionFormData => ({
      date: date && getFormattedDate(date),
      notes,
      selectedDoctor,
      selectHealthCondtionForUpload: tags,
    }),
  }
}

/** If the customer unticks a condition, its master tag is unticked, too, even if others under that tag stay ticked. */
const withChildToggled = (ticked: SelectedCondition[], id: RecordId, master: MasterHealthTag) =>
  isTicked(ticked, id)
    ? ticked.filter(condition => condition.id !== id && condition.id !== master.id)
    : toggleChildTag(ticked, id, master)

/** A condition may stand under several master tags. It keeps its first place, and belongs to the last of these tags. */
const eachOnce = (tags: HealthConditionTag[]) => [
  ...new Map(tags.map(tag => [tag.master_tag_id, tag])).values(),
]
