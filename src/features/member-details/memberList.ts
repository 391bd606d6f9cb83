import type { FlashListRef } from '@shopify/flash-list'
import type { RefObject } from 'react'
import type { CartPatient } from '@/features/cart/patients/newPatient'

/** The screen's list, whose rows are all patients. Cards and the sections at its foot scroll it. */
export type MemberListRef = RefObject<FlashListRef<CartPatient> | null>
