import type { ListMeasuring } from './listMeasuring.types'

/** Phones tell a list of every row that has moved. */
export const listMeasuring: ListMeasuring = {}
