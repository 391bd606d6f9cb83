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

/** The prescription that was sent for each content, and its last try, unless the company refused that. */
const tries = createRowStates<{ sent: Prescription; last: Try }>()

/**
 * Stores a prescription once, even if the customer sends it several times. A new try waits for the one before, whose
 * form may be closed. If the older try fails, it ends like the newer one.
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
  // The answer to the last try was lost, or the customer may have deleted the prescription since.
  const isStored = lastTry && (await untilLogout(findPrescription(prescription)))
  // Even if no answer comes, the prescription may be stored.
  if (!isStored) await untilLogout(uploadPrescription(prescription)).finally(tellRecordsChanged)
}

/**
 * A corrected form still has the moment of the one that was sent before. `findPrescription` would take the two for the
 * same prescription, so the corrected one gets a new moment.
 */
function withOwnMoment(prescription: Prescription): Prescription {
  const { prescription_date: moment } = prescription
  const isTaken = [...tries.all().values()].some(({ sent }) => sent?.prescription_date === moment)
  if (!isTaken) return prescription
  const next = dayjs(moment).add(1, 'ms').toDate()
  return withOwnMoment({ ...prescription, prescription_date: getFormattedDate(next) })
}

/** A prescription is known by its moment, which has milliseconds: it is when the customer began to choose the day. */
const findPrescription = ({ customer_relation_id, prescription_date }: Prescription) =>
  findStored('consultations', customer_relation_id, ({ timestamp }) =>
    timestamp?.startsWith(prescription_date),
  )
