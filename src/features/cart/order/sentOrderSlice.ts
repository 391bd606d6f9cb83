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

/** One person of an order, with their items. */
type SentPatient = CartItemIds & Pick<CartPatient, 'id' | 'memberId' | 'name' | 'age'>

/** The cart as it was sent as an order. */
export type SentOrder = CartItemIds & {
  /** By the phone's clock. It also tells the orders apart. */
  sentAt: number
  patients: SentPatient[]
  slots?: SlotList
  /** Each patient's name and tests. They identify the order among the customer's others. */
  contents: string[][]
  /** The ids of the customer's earlier orders. Missing if the app didn't know them in time. */
  ordersBefore?: string[]
  /** The order's answer was lost, and the customer has been told that it may have been placed. */
  isDoubtTold?: boolean
}

/** Older versions of the app stored only one order, without its time and without each person's items. */
type OldOrder = Omit<SentOrder, 'sentAt' | 'patients'>

/** The app keeps the orders, even while it is closed, until it knows whether they were placed. */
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

/** The app looks for an order for a day, or until its visit if that is later. */
const isFresh = ({ sentAt, slots }: SentOrder, now: number) =>
  [sentAt + DAY_MS, ...chosenSlots(slots).map(slot => timeValue(slot.slot_datetime))].some(end => now < end)

/**
 * A person who was typed in may have become a member, or may have got a corrected name. If name and age both differ, it
 * is another person.
 */
export const isSamePerson = (one: SentPatient, other: SentPatient) =>
  one.memberId && other.memberId
    ? one.memberId === other.memberId
    : stripAndLowerCase(one.name) === stripAndLowerCase(other.name) ||
      (one.id === other.id && one.age === other.age)

/** Whether the same person gets the same item in both. */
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
    /** Replaces the earlier record of the same order. */
    orderSent: (state, { payload: sent }: PayloadAction<SentOrder>) => ({
      orders: [
        ...ordersOf(state).filter(order => isFresh(order, sent.sentAt) && order.sentAt !== sent.sentAt),
        sent,
      ],
    }),
    /**
     * An `id` means that the order was placed. No other sent order can have this id. Earlier orders with the same items
     * for the same person are settled, too.
     */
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

/** The sent orders that the present cart would repeat, in whole or in part. */
export const ordersInCart = (state: RootState) =>
  ordersOf(state.sentOrder).filter(
    order => isFresh(order, Date.now()) && haveCommonItems(order.patients, selectPatientsAddedToCart(state)),
  )
