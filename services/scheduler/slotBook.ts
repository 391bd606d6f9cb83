import { randomBytes, randomUUID } from 'node:crypto'
import type { Hub } from '../data/cities'
import { indianDate, indianHour, indianMoment, indianTime } from '../data/indianTime'

const FIRST_TIME = '06:00'
const SLOTS_A_DAY = 32
export const SLOT_MS = 30 * 60 * 1000
const NOTICE_MS = 60 * 60 * 1000
const BOOKABLE_DAYS = 14
const HOLD_MS = 10 * 60 * 1000
const PEOPLE_OF_HUB = 6

export type Hold = {
  slotId: string
  token: string
  hubId: number
  startsAt: number
  until: number
  /** The customer who holds it. */
  mobileNumber: string
}

/**
 * How many of a hub's people others have booked. The number is the same each time. Some slots are full, and some leave
 * just one.
 */
function bookedByOthers({ id }: Hub, startsAt: number) {
  const booked = ((startsAt / SLOT_MS) * 7 + id * 3) % (PEOPLE_OF_HUB - 1)
  if (booked < PEOPLE_OF_HUB - 2) return booked
  return indianHour(startsAt) < 9 ? PEOPLE_OF_HUB : PEOPLE_OF_HUB - 1
}

const slotName = (hubName: string, startsAt: number) =>
  `${hubName}, ${indianDate(startsAt)} ${indianTime(startsAt)}`

/** Knows how many people can collect at which time. A held slot is taken for ten minutes. */
export class SlotBook {
  private holds: Hold[] = []
  readonly bookedAway = new Set<string>()

  constructor(
    private readonly now: () => number,
    /** How many collections of a hub are booked for a moment. */
    private readonly countVisits: (hubId: number, startsAt: number) => number = () => 0,
  ) {}

  /** The moments of a day that can still be booked, the full ones included. */
  slotsOf(date: string): number[] {
    const first = indianMoment(date, FIRST_TIME)
    const end = this.midnightIn(BOOKABLE_DAYS)
    const isBookable = (startsAt: number) => startsAt >= this.now() + NOTICE_MS && startsAt < end
    return Array.from({ length: SLOTS_A_DAY }, (_, position) => first + position * SLOT_MS).filter(isBookable)
  }

  /** Ids of the hub's people who are free at this time. */
  freePeople(hub: Hub, startsAt: number): number[] {
    if (hub.fullDays && startsAt < this.midnightIn(hub.fullDays)) return []
    if (this.bookedAway.has(slotName(hub.name, startsAt))) return []
    this.holds = this.holds.filter(({ until }) => until > this.now())
    const held = this.holds.filter(hold => hold.hubId === hub.id && hold.startsAt === startsAt).length
    const taken = bookedByOthers(hub, startsAt) + held + this.countVisits(hub.id, startsAt)
    const free = Math.max(0, PEOPLE_OF_HUB - taken)
    return Array.from({ length: free }, (_, position) => hub.id * 100 + position + 1)
  }

  isFree(hub: Hub, startsAt: number): boolean {
    return this.slotsOf(indianDate(startsAt)).includes(startsAt) && this.freePeople(hub, startsAt).length > 0
  }

  hold({ id: hubId }: Hub, startsAt: number, mobileNumber: string): Hold {
    const token = randomBytes(12).toString('hex')
    const until = this.now() + HOLD_MS
    const hold = { slotId: randomUUID(), token, hubId, startsAt, until, mobileNumber }
    this.holds.push(hold)
    return hold
  }

  /** The hold, unless it has lapsed. */
  findHold(slotId: string, token: string): Hold | undefined {
    return this.holds.find(hold => hold.slotId === slotId && hold.token === token && hold.until > this.now())
  }

  /** The slots that a customer holds now. */
  heldBy = (mobileNumber: string) =>
    this.holds.filter(hold => hold.mobileNumber === mobileNumber && hold.until > this.now())

  /** Ends all holds before their time. */
  lapseHolds() {
    this.holds = []
  }

  release(slotId: string, token: string) {
    this.holds = this.holds.filter(hold => hold.slotId !== slotId || hold.token !== token)
  }

  /** Lets other customers take all that is left of a slot. Its Indian date and time name it: "2026-03-02", "09:00". */
  bookAway(hubName: string, date: string, time: string) {
    this.bookedAway.add(slotName(hubName, indianMoment(date, time)))
  }

  private midnightIn(days: number) {
    return indianMoment(indianDate(this.now()), '00:00', days)
  }
}
