import { useRef } from 'react'
import {
  addVital,
  deleteBloodPressureDataPoint,
  type NewVitalReading,
  type VitalType,
} from '@/core/api/health/vitalsApi'
import { isRefusal } from '@/core/http/apiError'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { findStored } from '@/features/health-uploads/lostTries'

/** Stores a form's reading once, even if the customer tries several times and corrects it in between. */
export function useNewReading() {
  /** Readings whose answers were lost. They may be stored. */
  const lostTries = useRef<Partial<Record<VitalType, NewVitalReading>>>({})

  return async (type: VitalType, reading: NewVitalReading): Promise<void> => {
    const lost = lostTries.current[type]
    const isStored = lost && (await untilLogout(findReading(type, lost)))
    if (isStored && JSON.stringify(lost) === JSON.stringify(reading)) return
    // The customer was told that this reading had failed, and has corrected it since.
    if (isStored)
      await untilLogout(deleteBloodPressureDataPoint(lost.customer_relation_id, lost.recorded_at, type))
    try {
      // Even if no answer comes, the reading may be stored.
      await untilLogout(addVital(type, reading)).finally(tellRecordsChanged)
    } catch (error) {
      lostTries.current[type] = isRefusal(error) ? undefined : reading
      throw error
    }
  }
}

/** A reading is known by its moment, which has milliseconds: it is when the form was opened. */
const findReading = (type: VitalType, { customer_relation_id, recorded_at }: NewVitalReading) =>
  findStored(
    'vitals',
    customer_relation_id,
    ({ vital, timestamp }) => vital === type && timestamp?.startsWith(recorded_at),
  )
