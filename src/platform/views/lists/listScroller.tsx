import type { ListScroller } from './listScroller.types'

/** On phones a covered list keeps its size and its place. */
export const listScroller: ListScroller = {}
