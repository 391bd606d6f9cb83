/*
 * Keeps the customer's cart: item ids, notes, doctor, address, slots, voucher, errors and price
 * figures. Most actions replace or merge a single field, but address, slots and the pending lock
 * depend on each other. A lock begins with lockRequested, which notes its request in wantedLock,
 * and its answer changes slotDetails only while that request is still noted. Clearing wantedLock
 * is therefore how the other actions cancel a lock that is under way.
 */
import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { LockAnswer, SlotList } from '@/core/api/slotRecords'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { isRecord } from '@/core/plainObjects'
import { persistSlice } from '@/core/store/persistSlice'
import type { RequestStatus } from '@/core/store/requestStatus'
import { IDLE } from '@/core/store/requestStatus'
import { emptiedByLogout } from '@/core/store/session'
import type {
  CachedSlotDetails,
  CartAddress,
  CartEstimationDetails,
  CollectionMeta,
  DoctorDetails,
} from '@/features/cart/funnelChoices'
import { withIds, withoutIds } from '@/features/cart/idLists'
import { haveSameTimes } from '@/features/cart/slots/heldSlots'

export type CartItemIds = { testIds: string[]; checkupIds: string[] }

export type NewCartState = CartItemIds & {
  /** The changes that the last re-pricing for a city found. */
  priceChanges: Record<string, { oldPrice: number; newPrice: number }>
  /** `isSameCity`: the city has stopped offering them. */
  removedItems: { tests: string[]; checkups: string[]; isSameCity?: boolean }
  loadingStatus: RequestStatus
  additionalNotes: string
  selectedDoctor?: DoctorDetails
  /** The doctor whom the customer added. */
  localDoctorDetails: DoctorDetails
  /**
   * Empty text means that there is no error; the same holds for doctorError.
   */
  error: string
  doctorError: string
  /** Counts reported errors, so that a screen notices if the same error comes again. */
  count: number
  /**
   * An empty record at the start, but undefined once the address has been taken away, so readers
   * must allow for both.
   */
  selectedAddress?: CartAddress
  /** The slots held for the order, or chosen for it and not yet held: `selectAreSlotsHeld` tells which. */
  slotDetails?: SlotList
  /** The newest request to hold slots. Only its answer counts. */
  wantedLock?: { requestId: string; timeslots: SlotList }
  voucherCode: string
  cartEstimationDetails: CartEstimationDetails
  cachedSlotDetails: CachedSlotDetails
  estimationToken?: string
  selectedSlotDateIndex?: number
  collectionMeta?: CollectionMeta
  collectionInfo?: Record<string, unknown>
}

declare module '@/core/store/state' {
  interface RootState {
    newCart: NewCartState
  }
}

/**
 * A new cart has an empty slot list, whereas a new address, a failed lock or a release leaves
 * undefined. The order's form tells them apart: only the missing list gives allow_without_slots.
 */
const initialState: NewCartState = {
  testIds: [],
  checkupIds: [],
  priceChanges: {},
  removedItems: { tests: [], checkups: [] },
  loadingStatus: IDLE,
  additionalNotes: '',
  selectedDoctor: {},
  localDoctorDetails: {},
  error: '',
  doctorError: '',
  count: 0,
  selectedAddress: {},
  slotDetails: [],
  voucherCode: '',
  cartEstimationDetails: {},
  cachedSlotDetails: {},
}

/**
 * Makes a reducer that puts the payload in place of the whole field, without merging. A record
 * that leaves out a key therefore loses it. The type refuses null and undefined, so an optional
 * field can't be cleared this way.
 */
const replacing =
  <Field extends keyof NewCartState>(field: Field) =>
  (state: NewCartState, { payload }: PayloadAction<NonNullable<NewCartState[Field]>>) => {
    state[field] = payload
  }

/**
 * Makes a reducer for one of the two id lists. The type of withIds also fits withoutIds, as both
 * take the list and the ids and return a list.
 */
const changingIds =
  (field: keyof CartItemIds, change: typeof withIds) =>
  (state: NewCartState, { payload }: PayloadAction<string[]>) => {
    state[field] = change(state[field], payload)
  }

type LockOutcome<Payload = unknown> = PayloadAction<Payload, string, { requestId: string }>

/**
 * Ends the wanted lock. A fulfilled request passes the slots that the scheduler returned; a
 * rejected one passes none, which also clears the customer's choice.
 */
function endLock(state: NewCartState, { meta }: LockOutcome, slots?: SlotList) {
  // If request A is followed by B, wantedLock names B. A's late answer stops here, and B's answer
  // still sets the slots. With no wanted lock, no id matches.
  if (state.wantedLock?.requestId !== meta.requestId) return
  state.wantedLock = undefined
  state.slotDetails = slots
}

const newCartSlice = createSlice({
  name: 'newCart',
  initialState,
  reducers: {
    // The leads slice listens to this action too: it forgets its lead and raises its cart number,
    // so that late answers about the old cart are ignored.
    resetState: () => initialState,

    addTestsToCart: changingIds('testIds', withIds),
    removeTestsFromCart: changingIds('testIds', withoutIds),
    addCheckupsToCart: changingIds('checkupIds', withIds),
    removeCheckupsFromCart: changingIds('checkupIds', withoutIds),
    // Sets both lists outright, so ids that the payload leaves out are gone. The adding and
    // removing actions keep the rest.
    updateCart(state, { payload }: PayloadAction<CartItemIds>) {
      state.testIds = payload.testIds
      state.checkupIds = payload.checkupIds
    },

    setLoadingStatus: replacing('loadingStatus'),
    setPriceChanges: replacing('priceChanges'),
    setRemovedItems: replacing('removedItems'),
    /** Called when the customer has been told about the changes. */
    clearChanges(state) {
      state.priceChanges = initialState.priceChanges
      state.removedItems = initialState.removedItems
    },

    // A payload without a doctor clears the choice. Either way the doctor's error is settled, and
    // the general error stays.
    updateCartSelectedDoctor(state, { payload }: PayloadAction<{ doctor?: DoctorDetails }>) {
      state.selectedDoctor = payload.doctor
      state.doctorError = ''
    },
    /** Fields are merged in; without any, the doctor is forgotten. */
    updateLocalDoctorDetails(state, { payload }: PayloadAction<DoctorDetails | null | undefined>) {
      // A key counts even if its value is undefined, and the spread then overwrites the old value
      // with it.
      const hasFields = isRecord(payload) && Object.keys(payload).length > 0
      state.localDoctorDetails = hasFields ? { ...state.localDoctorDetails, ...payload } : {}
    },
    updateAdditionalNotes(state, { payload }: PayloadAction<{ notes: string }>) {
      state.additionalNotes = payload.notes
    },
    updateError(state, { payload }: PayloadAction<{ type?: string; error: string }>) {
      // Any type other than 'doctor', or none, reports to the general error.
      state[payload.type === 'doctor' ? 'doctorError' : 'error'] = payload.error
      state.count += 1
    },
    updateCartEstimationDetails: replacing('cartEstimationDetails'),

    /** Slots are held for one address, so another address lets them go. */
    addCartAddress(state, { payload: { address } }: PayloadAction<{ address?: CartAddress }>) {
      // Only the ids are compared, so a changed text under the same id isn't taken over. Two
      // addresses without an id also count as the same.
      if (state.selectedAddress?.id === address?.id) return
      state.selectedAddress = address
      state.slotDetails = undefined
      // A lock for the old address may still be under way. Without this line its answer would
      // store those slots for the new address.
      state.wantedLock = undefined
    },
    updateBookedSlotDetails(state, { payload: slots }: PayloadAction<SlotList>) {
      state.slotDetails = slots
      // Other times make the pending lock pointless, and its answer would overwrite the new
      // choice. If the times are the same, the lock goes on and its answer counts.
      if (state.wantedLock && !haveSameTimes(state.wantedLock.timeslots, slots)) state.wantedLock = undefined
    },
    lockRequested: replacing('wantedLock'),
    updateCachedSlotDetails: replacing('cachedSlotDetails'),
    // Changes one field and leaves the rest of the cached choice alone. A later
    // updateCachedSlotDetails replaces the record, so this has to follow it.
    updateHoldEnd(state, { payload }: PayloadAction<number>) {
      state.cachedSlotDetails.heldUntil = payload
    },
    updateSelectedSlotDateIndex: replacing('selectedSlotDateIndex'),
    updateCollectionMeta: replacing('collectionMeta'),
    updateCollectionInfo: replacing('collectionInfo'),

    updateVoucher(state, { payload }: PayloadAction<string | null | undefined>) {
      state.voucherCode = payload ?? ''
    },
    addEstimationToken: replacing('estimationToken'),
  },
  // The modules of patients and slot locks import this slice, so their actions are named by type here.
  extraReducers: builder =>
    builder
      .addCase('patients/resetPatientErrors', state => {
        // The count isn't reset, because it numbers the reports and not the open errors. A screen
        // can then still notice the next one.
        state.error = ''
        state.doctorError = ''
      })
      .addCase('newCart/lockSlots/fulfilled' as string, (state, action: LockOutcome<LockAnswer>) =>
        endLock(state, action, action.payload.result),
      )
      .addCase('newCart/lockSlots/rejected' as string, (state, action: LockOutcome) => endLock(state, action))
      .addCase(unLockSlotsAction.pending, state => {
        // Cleared as soon as the release starts, so that a lock answered in the meantime can't
        // bring slots back. The slots themselves stay until the release has succeeded.
        state.wantedLock = undefined
      })
      .addCase(unLockSlotsAction.fulfilled, state => {
        state.slotDetails = undefined
        // The company would have called about the old tests. The new ones may need a slot.
        if (state.collectionMeta?.isOverRideToManualCollection)
          state.collectionMeta.isOverRideToManualCollection = false
      }),
})

export const {
  resetState,
  addTestsToCart,
  removeTestsFromCart,
  addCheckupsToCart,
  removeCheckupsFromCart,
  updateCart,
  setLoadingStatus,
  setPriceChanges,
  setRemovedItems,
  clearChanges,
  updateCartSelectedDoctor,
  updateLocalDoctorDetails,
  updateAdditionalNotes,
  updateError,
  updateCartEstimationDetails,
  addCartAddress,
  updateBookedSlotDetails,
  lockRequested,
  updateCachedSlotDetails,
  updateHoldEnd,
  updateSelectedSlotDateIndex,
  updateCollectionMeta,
  updateCollectionInfo,
  updateVoucher,
  addEstimationToken,
} = newCartSlice.actions

/**
 * Only the fields named here are stored. Slots, locks, voucher, prices and errors start afresh
 * with the app, and a new field of the state does too unless it is added to the list.
 */
export const newCartReducer = persistSlice(emptiedByLogout(newCartSlice.reducer), {
  key: 'newCart',
  fields: [
    'testIds',
    'checkupIds',
    'additionalNotes',
    'selectedDoctor',
    'localDoctorDetails',
    'selectedAddress',
  ],
})
