import type { FlashListRef } from '@shopify/flash-list'
import type { RefObject } from 'react'
import type { CartPatient } from '@/features/cart/patients/newPatient'

/** The screen's list, whose rows are all patients. Cards and the sections at its foot scroll it. */
export type MemberListRef = RefObject<FlashListRef<CartPatient> | null>

/** Brings a row to the top, or so far below it. A row that isn't there is left alone. */
export function scrollToRow(list: MemberListRef, index: number, roomAbove = 0) {
  // This list adds the offset to the place that it scrolls to.
  void list.current?.scrollToIndex({ index, animated: true, viewOffset: -roomAbove })
}
