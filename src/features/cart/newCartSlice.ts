import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { SavedAddress } from '@/core/api/customerRecords'
import type { LockedSlot, SchedulerSlot } from '@/core/api/slotRecords'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { persistSlice } from '@/core/store/persistSlice'
import type { RequestStatus } from '@/core/store/requestStatus'
import { IDLE } from '@/core/store/requestStatus'
import { emptiedByLogout } from '@/core/store/session'

/** An address with the code of the city whose hub serves it; empty while none is chosen. */
export type CartAddress = Partial<SavedAddress> & { cityCode?: string }

type PriceChanges = Record<string, { oldPrice: number; newPrice: number }>

type CartItemIds = { testIds: string[]; checkupIds: string[] }

export type NewCartState = CartItemIds & {
  /** What the last re-pricing for a city found. */
  priceChanges: PriceChanges
  removedItems: { tests: string[]; checkups: string[] }
  loadingStatus: RequestStatus
  additionalNotes: string
  selectedDoctor?: { id?: number | string; name?: string; phoneNumber?: string }
  localDoctorDetails: Record<string, unknown>
  selectedAddress?: CartAddress
  /** The slots held for the order, or chosen for it and not yet held. */
  slotDetails?: (Partial<LockedSlot> & SchedulerSlot)[]
}

declare module '@/core/store/state' {
  interface RootState {
    newCart: NewCartState
  }
}

const initialState: NewCartState = {
  testIds: [],
  checkupIds: [],
  priceChanges: {},
  removedItems: { tests: [], checkups: [] },
  loadingStatus: IDLE,
  additionalNotes: '',
  selectedDoctor: {},
  localDoctorDetails: {},
  selectedAddress: {},
  slotDetails: [],
}

const newCartSlice = createSlice({
  name: 'newCart',
  initialState,
  reducers: {
    resetState: () => initialState,
    updateCart: (state, { payload }: PayloadAction<CartItemIds>) => ({ ...state, ...payload }),
    setPriceChanges(state, { payload }: PayloadAction<PriceChanges>) {
      state.priceChanges = payload
    },
    setRemovedItems(state, { payload }: PayloadAction<NewCartState['removedItems']>) {
      state.removedItems = payload
    },
    /** The customer has been told what the re-pricing did. */
    clearChanges(state) {
      state.priceChanges = initialState.priceChanges
      state.removedItems = initialState.removedItems
    },
    setLoadingStatus(state, { payload }: PayloadAction<RequestStatus>) {
      state.loadingStatus = payload
    },
    /** Slots are held for one address, so another address lets them go. */
    addCartAddress(state, { payload: { address } }: PayloadAction<{ address?: CartAddress }>) {
      if (state.selectedAddress?.id === address?.id) return
      state.selectedAddress = address
      state.slotDetails = undefined
    },
  },
  extraReducers: builder =>
    builder.addCase(unLockSlotsAction.fulfilled, state => {
      state.slotDetails = undefined
    }),
})

export const {
  resetState,
  updateCart,
  setPriceChanges,
  setRemovedItems,
  clearChanges,
  setLoadingStatus,
  addCartAddress,
} = newCartSlice.actions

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
