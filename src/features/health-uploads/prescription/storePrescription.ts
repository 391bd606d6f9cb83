import dayjs from 'dayjs'
import { uploadPrescription, type Prescription } from '@/core/api/health/prescriptionsApi'
import { getFormattedDate } from '@/core/dates/recordDates'
import { hasSucceeded } from '@/core/hasSucceeded'
import { isRefusal } from '@/core/http/apiError'
import { createRowStates } from '@/core/rowStates'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { findStored } from '@/features/health-uploads/lostTries'

type Try = Promise<void> | 'over'

/** What was sent for each content, and its last try unless that was refused. */
const tries = createRowStates<{ sent: Prescription; last: Try }>()

/**
 * Stores a prescription once, however often the same one is sent. A try waits for the one before, whose form may have
 * been left, and that one then ends like it.
 */
export function storePrescription(prescription: Prescription): Promise<void> {
  const content = JSON.stringify(prescription)
  const { sent = withOwnMoment(prescription), last } = tries.of(content)
  const thisTry = store(sent, last)
  tries.change(content, { sent, last: thisTry })
  return thisTry.then(
    () => tries.change(content, { last: 'over' }),
    (error: unknown) => {
      const newestTry = tries.of(content).last
      if (newestTry !== thisTry && newestTry !== 'over') return newestTry
      if (isRefusal(error)) tries.change(content, { last: undefined })
      throw error
    },
  )
}

async function store(prescription: Prescription, lastTry?: Try) {
  if (lastTry && lastTry !== 'over' && (await hasSucceeded(lastTry))) return
  // Its answer was lost, or the customer may have deleted the prescription since.
  const isStored = lastTry && (await untilLogout(findPrescription(prescription)))
  // Also without an answer it may be stored.
  if (!isStored) await untilLogout(uploadPrescription(prescription)).finally(tellRecordsChanged)
}

/** A corrected form still has its moment. Sent with it, the correction would be taken for what was sent before. */
function withOwnMoment(prescription: Prescription): Prescription {
  const { prescription_date: moment } = prescription
  const isTaken = [...tries.all().values()].some(({ sent }) => sent?.prescription_date === moment)
  if (!isTaken) return prescription
  const next = dayjs(moment).add(1, 'ms').toDate()
  return withOwnMoment({ ...prescription, prescription_date: getFormattedDate(next) })
}

/** The moment tells them apart: it has the milliseconds at which the customer began to choose the day. */
const findPrescription = ({ customer_relation_id, prescription_date }: Prescription) =>
  findStored('consultations', customer_relation_id, ({ timestamp }) =>
    timestamp?.startsWith(prescription_date),
  )
