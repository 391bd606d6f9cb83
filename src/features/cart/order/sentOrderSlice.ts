import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { RecordId } from '@/core/api/customerRecords'
import type { SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import { timeValue } from '@/core/dates/dateTimeUtils'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { stripAndLowerCase } from '@/core/text'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

/** One person of an order, with what they get. */
type SentPatient = CartItemIds & Pick<CartPatient, 'id' | 'memberId' | 'name' | 'age'>

/** The cart as it went out as an order. */
export type SentOrder = CartItemIds & {
  /** By the phone's clock. It also tells the orders apart. */
  sentAt: number
  patients: SentPatient[]
  slots?: SlotList
  /** The order's items, by which it is found among the customer's others. */
  contents: string[][]
  /** The ids of the orders that the customer had before. Missing when nobody knew them in time. */
  ordersBefore?: string[]
  /** The order's answer was lost, and the customer has been told that it may have been placed. */
  isDoubtTold?: boolean
}

/** Older versions of the app kept one order, and neither when it was sent nor who gets what. */
type OldOrder = Omit<SentOrder, 'sentAt' | 'patients'>

/** Kept until it is known what became of the orders, also while the app is closed. */
type SentOrderState = { orders?: SentOrder[]; order?: OldOrder }

declare module '@/core/store/state' {
  interface RootState {
    sentOrder: SentOrderState
  }
}

const asSentOrder = (order: OldOrder): SentOrder => {
  const { contents, testIds, checkupIds } = order
  const unknown = { id: '', memberId: null, age: '' }
  const patients = contents.map(([name = '']) => ({ ...unknown, name, testIds, checkupIds }))
  return { ...order, sentAt: 0, patients }
}

const ordersOf = ({ orders = [], order }: SentOrderState) =>
  order ? [...orders, asSentOrder(order)] : orders

const DAY_MS = 24 * 60 * 60 * 1000

/** An order can be found for a day, and until its visit. */
const isFresh = ({ sentAt, slots }: SentOrder, now: number) =>
  [sentAt + DAY_MS, ...chosenSlots(slots).map(slot => timeValue(slot.slot_datetime))].some(end => now < end)

/** Somebody who was typed in may be a member by now, or have a corrected name. With another age it's somebody else. */
export const isSamePerson = (one: SentPatient, other: SentPatient) =>
  one.memberId && other.memberId
    ? one.memberId === other.memberId
    : stripAndLowerCase(one.name) === stripAndLowerCase(other.name) ||
      (one.id === other.id && one.age === other.age)

/** Whether one person gets the same item in both. */
const haveCommonItems = (some: SentPatient[], others: SentPatient[]) =>
  some.some(one =>
    others.some(
      other =>
        isSamePerson(one, other) &&
        (one.testIds.some(id => other.testIds.includes(id)) ||
          one.checkupIds.some(id => other.checkupIds.includes(id))),
    ),
  )

const sentOrderSlice = createSlice({
  name: 'sentOrder',
  initialState: {} as SentOrderState,
  reducers: {
    /** Takes the place of what was known of the same order. */
    orderSent: (state, { payload: sent }: PayloadAction<SentOrder>) => ({
      orders: [
        ...ordersOf(state).filter(order => isFresh(order, sent.sentAt) && order.sentAt !== sent.sentAt),
        sent,
      ],
    }),
    /** With the `id` of the placed order, which none of the others can be. It also settles those that it repeats. */
    orderSettled(state, { payload }: PayloadAction<Pick<SentOrder, 'sentAt'> & { id?: RecordId }>) {
      const { sentAt, id } = payload
      const orders = ordersOf(state)
      const placed = id === undefined ? undefined : orders.find(order => order.sentAt === sentAt)
      const isRepeated = (order: SentOrder) =>
        placed && order.sentAt < sentAt && haveCommonItems(order.patients, placed.patients)
      const others = orders.filter(order => order.sentAt !== sentAt && !isRepeated(order))
      if (others.length === 0) return {}
      return {
        orders: others.map(order => ({
          ...order,
          ordersBefore: id === undefined ? order.ordersBefore : order.ordersBefore?.concat(String(id)),
        })),
      }
    },
  },
})

export const { orderSent, orderSettled } = sentOrderSlice.actions

export const sentOrderReducer = persistSlice(emptiedByLogout(sentOrderSlice.reducer), {
  key: 'sentOrder',
  fields: ['orders', 'order'],
})

/** The orders that would go out a second time with the present cart, in whole or in part. */
export const ordersInCart = (state: RootState) =>
  ordersOf(state.sentOrder).filter(
    order => isFresh(order, Date.now()) && haveCommonItems(order.patients, selectPatientsAddedToCart(state)),
  )
