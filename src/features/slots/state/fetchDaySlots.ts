import type { Degrees, MultipleSlotsResponse, SchedulerSlot } from '@/core/api/slotRecords'
import { getAvailableSlots, getMultipleAvailableSlots } from '@/core/api/slotsApi'
import { readApiError } from '@/core/http/apiError'
import { lookUp } from '@/core/plainObjects'
import { convertRawSlotsToSlots, type SlotGroups } from '@/features/slots/slotGroups'

type DayRequest = {
  latitude: Degrees
  longitude: Degrees
  date: string
  /** With the order's details, the scheduler is asked for its plan of collections too. */
  orderDetails?: unknown[]
  signal: AbortSignal
}

type FetchedDay = {
  slots?: SlotGroups
  rawSlots: SchedulerSlot[]
  plan?: MultipleSlotsResponse
  /** It isn't known whether the day has slots. */
  hasFailed: boolean
}

/** The first collection's slots on one day. It never rejects. */
export async function fetchDaySlots(request: DayRequest): Promise<FetchedDay> {
  try {
    const { day, plan } = await ask(request)
    const rawSlots = Object.values(day ?? {})
    return { slots: convertRawSlotsToSlots(rawSlots), rawSlots, plan, hasFailed: false }
  } catch (error) {
    const { status } = readApiError(error)
    // Any other refusal is the scheduler's way to say that it has nothing on that day.
    return { rawSlots: [], hasFailed: status === undefined || status === 429 || status >= 500 }
  }
}

async function ask({ latitude, longitude, date, signal, orderDetails }: DayRequest) {
  if (!orderDetails) return { day: (await getAvailableSlots(latitude, longitude, date, { signal })).result }
  const plan = await getMultipleAvailableSlots(latitude, longitude, date, { signal }, orderDetails)
  return { day: lookUp(plan.restructured, date), plan }
}
