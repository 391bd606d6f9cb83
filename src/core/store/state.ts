import type { ThunkAction, ThunkDispatch, TypedStartListening, UnknownAction } from '@reduxjs/toolkit'
import { createAsyncThunk } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'

/**
 * The whole state of the store. Each slice declares its own part, beside its reducer:
 *
 *   declare module '@/core/store/state' {
 *     interface RootState { appRating: AppRatingState }
 *   }
 *
 * The app folder puts the reducers together; the compiler checks there that none is missing.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by the slices
export interface RootState {}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>
export type StartListening = TypedStartListening<RootState, AppDispatch>

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()
export const createAppAsyncThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch }>()
