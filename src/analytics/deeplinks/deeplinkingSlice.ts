/*
 * Keeps the link that waits to be followed and the record of where the customer came from. A
 * payload is stored as it came, and unless it is marked as a notification it is also resolved to a
 * route, which replaces the one that waited. The source has a life of its own: it is the one field
 * that is persisted.
 */
import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { DeeplinkPayload, DeeplinkRoute } from '@/analytics/deeplinks/screenOfLink'
import { resolveDeeplink } from '@/analytics/deeplinks/screenOfLink'
import { isRecord } from '@/core/plainObjects'
import { persistSlice } from '@/core/store/persistSlice'

type DeeplinkingState = {
  /** The link to follow as soon as the customer may follow it. */
  activeDeeplink: DeeplinkRoute | null
  /** The campaign that brought the customer here, as the attribution service reports it. */
  sourceData: Record<string, unknown>
  /**
   * The last payload as it came, even one that isn't followed.
   */
  deeplinkData: DeeplinkPayload
}

/**
 * Merges this slice into the shared `RootState`, so that selectors elsewhere know its type.
 */
declare module '@/core/store/state' {
  interface RootState {
    deeplinking: DeeplinkingState
  }
}

/** A link with this `sourceLocal` is stored, not followed. */
export const NOTIFICATION = 'NOTIFICATION'

const initialState: DeeplinkingState = { activeDeeplink: null, sourceData: {}, deeplinkData: {} }

const deeplinkingSlice = createSlice({
  name: 'deeplinking',
  initialState,
  reducers: {
    handleDeeplinkData(state, { payload }: PayloadAction<DeeplinkPayload | undefined>) {
      if (!payload) return
      state.deeplinkData = payload
      // `resolveDeeplink` returns the home route for a link it can't use, so such a link also
      // replaces the one that waited.
      if (payload.sourceLocal !== NOTIFICATION) state.activeDeeplink = resolveDeeplink(payload)
    },
    resetDeeplink(state) {
      state.activeDeeplink = null
    },
    handleSourceData(state, { payload }: PayloadAction<unknown>) {
      // Replaces the whole record. An `appsFlyerUID` set before is lost unless the payload brings
      // one.
      if (isRecord(payload)) state.sourceData = payload
    },
    setAppsFlyerId(state, { payload }: PayloadAction<string | undefined>) {
      // Adds the id to the record that is there, and an empty id changes nothing.
      if (payload) state.sourceData.appsFlyerUID = payload
    },
  },
})

export const { handleDeeplinkData, resetDeeplink, handleSourceData, setAppsFlyerId } =
  deeplinkingSlice.actions
export const deeplinkingReducer = persistSlice(deeplinkingSlice.reducer, {
  key: 'deeplinking',
  fields: ['sourceData'],
  forgetsOlderVersions: true,
})
