import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import { uploadPrescription, type Prescription } from '@/core/api/health/prescriptionsApi'
import { hasSucceeded } from '@/core/hasSucceeded'
import { isRefusal } from '@/core/http/apiError'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'

type Try = Promise<void> | 'over'

/** The last try with each content, unless it was refused. */
const tries = new Map<string, Try>()

/**
 * Stores a prescription once, however often the same one is sent. A try waits for the one before, whose form may have
 * been left, and that one then ends like it.
 */
export function storePrescription(prescription: Prescription): Promise<void> {
  const content = JSON.stringify(prescription)
  const thisTry = store(prescription, tries.get(content))
  tries.set(content, thisTry)
  return thisTry.then(
    () => void tries.set(content, 'over'),
    (error: unknown) => {
      const newestTry = tries.get(content)
      if (newestTry !== thisTry && newestTry !== 'over') return newestTry
      if (isRefusal(error)) tries.delete(content)
      throw error
    },
  )
}

async function store(prescription: Prescription, lastTry?: Try) {
  if (lastTry && lastTry !== 'over' && (await hasSucceeded(lastTry))) return
  // Its answer was lost, or the customer may have deleted the prescription since.
  const isStored = lastTry && (await untilLogout(isAmongRecords(prescription)))
  if (!isStored) await untilLogout(uploadPrescription(prescription))
  tellRecordsChanged()
}

/** The moment tells them apart: it has the milliseconds at which the customer began to choose the day. */
const isAmongRecords = ({ customer_relation_id, prescription_date }: Prescription) =>
  getHealthProfileTimeline({ customerRelationId: customer_relation_id, consultations: true }).then(
    ({ consultations }) => consultations?.some(({ timestamp }) => timestamp?.startsWith(prescription_date)),
    () => {
      // Not the refusal itself: it says nothing of the prescription.
      throw new Error('Nobody knows whether it is stored.')
    },
  )
