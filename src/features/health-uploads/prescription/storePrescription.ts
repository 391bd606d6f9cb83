import { uploadPrescription, type Prescription } from '@/core/api/health/prescriptionsApi'
import { hasSucceeded } from '@/core/hasSucceeded'
import { isRefusal } from '@/core/http/apiError'
import { createRowStates } from '@/core/rowStates'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { findStored } from '@/features/health-uploads/lostTries'

type Try = Promise<void> | 'over'

/** The last try with each content, unless it was refused. */
const tries = createRowStates<{ last: Try }>()

/**
 * Stores a prescription once, however often the same one is sent. A try waits for the one before, whose form may have
 * been left, and that one then ends like it.
 */
export function storePrescription(prescription: Prescription): Promise<void> {
  const content = JSON.stringify(prescription)
  const thisTry = store(prescription, tries.of(content).last)
  tries.change(content, { last: thisTry })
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
  if (!isStored) await untilLogout(uploadPrescription(prescription))
  tellRecordsChanged()
}

/** The moment tells them apart: it has the milliseconds at which the customer began to choose the day. */
const findPrescription = ({ customer_relation_id, prescription_date }: Prescription) =>
  findStored('consultations', customer_relation_id, ({ timestamp }) =>
    timestamp?.startsWith(prescription_date),
  )
