import type { FlashListRef } from '@shopify/flash-list'
import type { RefObject } from 'react'
import type { SnapshotSection } from '@/core/api/healthProfileRecords'
import type { CardSetting } from '@/features/health-profile/parameter-card/cardSetting'

/** The list in view, whichever tab is open. */
export type PageListRef = RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>

type SnapshotFlashListProps = CardSetting & {
  /** Already searched. */
  sections: SnapshotSection[]
  snapshotLoading: boolean
  selectedTab: 'snapshot' | 'records'
  searchQuery: string
  listRef: PageListRef
  setIsScrollButtonVisible: (isVisible: boolean) => void
  setProfileBottomSheetVisible: (isVisible: boolean) => void
}

/** A member's laboratory values in their sections. */
export const SnapshotFlashList = (_: SnapshotFlashListProps) => null
