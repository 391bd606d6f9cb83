import { randomBytes, randomUUID } from 'node:crypto'
import type { Hub } from './cities'
import { indianDate, indianMoment } from './indianTime'

const FIRST_TIME = '06:00'
const SLOTS_A_DAY = 32
const SLOT_MS = 30 * 60 * 1000
const NOTICE_MS = 60 * 60 * 1000
const BOOKABLE_DAYS = 14
const HOLD_MS = 10 * 60 * 1000
const PEOPLE_OF_HUB = 5

type Hold = { slotId: string; token: string; hubId: number; startsAt: number; until: number }

/** How many of a hub's people others have booked: the same at every look, early mornings the most. */
function bookedByOthers({ id }: Hub, startsAt: number) {
  const isEarly = startsAt < indianMoment(indianDate(startsAt), '09:00')
  return (((startsAt / SLOT_MS) * 7 + id * 3) % PEOPLE_OF_HUB) + (isEarly ? 1 : 0)
}

/** Who can collect when. A held slot is taken for ten minutes. */
export class SlotBook {
  private holds: Hold[] = []

  constructor(private readonly now: () => number) {}

  /** The moments of a day that can still be booked, the full ones included. */
  slotsOf(date: string): number[] {
    const first = indianMoment(date, FIRST_TIME)
    const isBookable = (startsAt: number) =>
      startsAt >= this.now() + NOTICE_MS &&
      startsAt < indianMoment(indianDate(this.now()), '00:00', BOOKABLE_DAYS)
    return Array.from({ length: SLOTS_A_DAY }, (_, position) => first + position * SLOT_MS).filter(isBookable)
  }

  /** Ids of the hub's people who are free then. */
  freePeople(hub: Hub, startsAt: number): number[] {
    this.holds = this.holds.filter(({ until }) => until > this.now())
    const held = this.holds.filter(hold => hold.hubId === hub.id && hold.startsAt === startsAt).length
    const free = Math.max(0, PEOPLE_OF_HUB - bookedByOthers(hub, startsAt) - held)
    return Array.from({ length: free }, (_, position) => hub.id * 100 + position + 1)
  }

  isFree(hub: Hub, startsAt: number): boolean {
    return this.slotsOf(indianDate(startsAt)).includes(startsAt) && this.freePeople(hub, startsAt).length > 0
  }

  hold(hub: Hub, startsAt: number): Hold {
    const token = randomBytes(12).toString('hex')
    const hold = { slotId: randomUUID(), token, hubId: hub.id, startsAt, until: this.now() + HOLD_MS }
    this.holds.push(hold)
    return hold
  }

  release(slotId: string, token: string) {
    this.holds = this.holds.filter(hold => hold.slotId !== slotId || hold.token !== token)
  }
}
