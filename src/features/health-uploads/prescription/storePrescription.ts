import { uploadPrescription, type Prescription } from '@/core/api/health/prescriptionsApi'
import { isRefusal } from '@/core/http/apiError'
import { tryAfter, type Try } from '@/core/http/tryAfter'
import { createRowStates } from '@/core/rowStates'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { findStored, freeMoment } from '@/features/health-uploads/lostTries'

/** The prescription that was sent for each content, and its last try, unless the company refused that. */
const tries = createRowStates<{ sent: Prescription; last: Try | 'over' }>()

/**
 * Stores a prescription once, even if the customer sends it several times. A new try waits for the one before, whose
 * form may be closed. If the older try fails, it ends like the newer one.
 */
export function storePrescription(prescription: Prescription): Promise<void> {
  const content = JSON.stringify(prescription)
  const { sent = withOwnMoment(prescription), last } = tries.of(content)
  const thisTry = tryAfter(last === 'over' ? undefined : last, async (signal, isDone) => {
    // The answer to the last try was lost, or the customer may have deleted the prescription since.
    const isStored = isDone || (last && (await untilLogout(findPrescription(sent))))
    // Even if no answer comes, the prescription may be stored.
    if (!isStored) await untilLogout(uploadPrescription(sent, signal)).finally(tellRecordsChanged)
  })
  tries.change(content, { sent, last: thisTry })
  return outcomeFor(thisTry, content)
}

/** While newer tries follow, an older one hasn't failed. */
const outcomeFor = (thisTry: Try, content: string): Promise<void> =>
  thisTry.end.then(
    () => tries.change(content, { last: 'over' }),
    (error: unknown) => {
      const { last: newest } = tries.of(content)
      if (newest === 'over') return
      if (newest && newest !== thisTry) return outcomeFor(newest, content)
      if (isRefusal(error)) tries.change(content, { last: undefined })
      throw error
    },
  )

function withOwnMoment(prescription: Prescription): Prescription {
  const taken = [...tries.all().values()].map(({ sent }) => sent?.prescription_date)
  return { ...prescription, prescription_date: freeMoment(prescription.prescription_date, taken) }
}

/** A prescription is known by its moment, which has milliseconds: it is when the customer began to choose the day. */
const findPrescription = ({ customer_relation_id, prescription_date }: Prescription) =>
  findStored('consultations', customer_relation_id, ({ timestamp }) =>
    timestamp?.startsWith(prescription_date),
  )
