import type { Middleware, Reducer, UnknownAction } from '@reduxjs/toolkit'
import { isAnyOf, isFulfilled, isPending, isRejected } from '@reduxjs/toolkit'

/** The type of the logout action. The slices that a logout empties can't import it from the slice that declares it. */
const LOGOUT = 'auth/logoutUser'

let session = 0

/**
 * Each logout ends a session and begins the next. An answer that was asked for in one session must not change another.
 */
export const currentSession = () => session

/** Settles like the given work, but never after a logout: then the customer who waited for it has gone. */
export function untilLogout<Result>(work: Promise<Result>): Promise<Result> {
  const begunIn = session
  return new Promise((resolve, reject) => {
    const inTime =
      <Value>(end: (value: Value) => void) =>
      (value: Value) => {
        if (begunIn === session) end(value)
      }
    work.then(inTime(resolve), inTime(reject))
  })
}

const isStart = isPending()
const isEnd = isAnyOf(isFulfilled(), isRejected())

type OperationAction = UnknownAction & { meta: { requestId: string; isLate?: boolean } }

/** Marks the outcome of an operation that began before a logout. */
export const followSessions: Middleware = () => {
  const begunIn = new Map<string, number>()
  return next => action => {
    if ((action as UnknownAction).type === LOGOUT) session += 1
    if (isStart(action)) begunIn.set(action.meta.requestId, session)
    if (!isEnd(action)) return next(action)
    const { meta, ...rest } = action as OperationAction
    const isLate = (begunIn.get(meta.requestId) ?? session) !== session
    begunIn.delete(meta.requestId)
    return next(isLate ? { ...rest, meta: { ...meta, isLate } } : action)
  }
}

/** A slice that belongs to the signed-in customer: a logout empties it, and late outcomes don't fill it again. */
export const emptiedByLogout =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    if (action.type === LOGOUT) return reducer(undefined, action)
    const isLate = (action as Partial<OperationAction>).meta?.isLate
    return isLate && state !== undefined ? state : reducer(state, action)
  }
