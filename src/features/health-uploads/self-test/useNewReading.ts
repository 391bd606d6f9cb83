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
import { findStored, freeMoment } from '@/features/health-uploads/lostTries'

/** A reading as the customer entered it, and as it was sent. */
type Try = { content: string; sent: NewVitalReading }

/** Stores a form's reading once, even if the customer tries several times and corrects it in between. */
export function useNewReading() {
  /** Tries whose answers were lost. They may be stored. */
  const lostTries = useRef<Partial<Record<VitalType, Try[]>>>({})

  return async (type: VitalType, reading: NewVitalReading): Promise<void> => {
    const lost = lostTries.current[type] ?? []
    const content = JSON.stringify(reading)
    const thisTry = lost.find(other => other.content === content) ?? { content, sent: asOwn(reading, lost) }
    const others = lost.filter(other => other !== thisTry)
    const looks = lost.map(async other => ((await findReading(type, other.sent)) ? [other] : []))
    const stored = (await untilLogout(Promise.all(looks))).flat()

    if (!stored.includes(thisTry)) {
      lostTries.current[type] = [...others, thisTry]
      try {
        // Even if no answer comes, the reading may be stored.
        await untilLogout(addVital(type, thisTry.sent)).finally(tellRecordsChanged)
      } catch (error) {
        if (isRefusal(error)) lostTries.current[type] = others
        throw error
      }
    }
    // The customer was told that these readings had failed, and has corrected them since. They go last: if the
    // correction had been refused, nothing would be left.
    for (const { sent } of stored.filter(other => other !== thisTry)) {
      const { customer_relation_id: memberId, recorded_at } = sent
      await untilLogout(deleteBloodPressureDataPoint(memberId, recorded_at, type)).finally(tellRecordsChanged)
    }
  }
}

/** A correction mostly has the same moment. With it, the reading that is to be deleted couldn't be told apart. */
const asOwn = (reading: NewVitalReading, lost: Try[]): NewVitalReading => ({
  ...reading,
  recorded_at: freeMoment(
    reading.recorded_at,
    lost.map(({ sent }) => sent.recorded_at),
  ),
})

/** A reading is known by its moment, which has milliseconds: it is when the form was opened. */
const findReading = (type: VitalType, { customer_relation_id, recorded_at }: NewVitalReading) =>
  findStored(
    'vitals',
    customer_relation_id,
    ({ vital, timestamp }) => vital === type && timestamp?.startsWith(recorded_at),
  )
