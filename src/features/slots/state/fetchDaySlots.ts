import type { Degrees, MultipleSlotsResponse, SchedulerSlot, SlotsByDay } from '@/core/api/slotRecords'
import { getAvailableSlots, getMultipleAvailableSlots } from '@/core/api/slotsApi'
import { timeValue } from '@/core/dates/dateTimeUtils'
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
  /** A slot of that day that is held for the customer. The scheduler may no longer offer it. */
  held?: SchedulerSlot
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
  const answer = await ask(request).catch((error: unknown): DayAnswer | undefined => {
    const { status } = readApiError(error)
    // Any other refusal means that the scheduler has no slots on that day.
    return status === undefined || status === 429 || status >= 500 ? undefined : {}
  })
  if (!answer) return { rawSlots: [], hasFailed: true }
  const rawSlots = withHeld(Object.values(answer.day ?? {}), request.held)
  return { slots: convertRawSlotsToSlots(rawSlots), rawSlots, plan: answer.plan, hasFailed: false }
}

function withHeld(slots: SchedulerSlot[], held?: SchedulerSlot) {
  if (!held) return slots
  const others = slots.filter(({ slot_datetime }) => slot_datetime !== held.slot_datetime)
  return [...others, held].sort((one, other) => timeValue(one.slot_datetime) - timeValue(other.slot_datetime))
}

type DayAnswer = { day?: SlotsByDay[string]; plan?: MultipleSlotsResponse }

async function ask({ latitude, longitude, date, signal, orderDetails }: DayRequest): Promise<DayAnswer> {
  if (!orderDetails) return { day: (await getAvailableSlots(latitude, longitude, date, { signal })).result }
  const plan = await getMultipleAvailableSlots(latitude, longitude, date, { signal }, orderDetails)
  return { day: lookUp(plan.restructured, date), plan }
}
