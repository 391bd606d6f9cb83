/** How far an asynchronous operation of the store has come. */
export const IDLE = 'idle'
export const PENDING = 'pending'
export const FULFILLED = 'fulfilled'
export const REJECTED = 'rejected'

export type RequestStatus = typeof IDLE | typeof PENDING | typeof FULFILLED | typeof REJECTED
