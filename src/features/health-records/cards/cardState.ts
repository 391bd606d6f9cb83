import { createRowStates } from '@/core/rowStates'

/** The customer's changes to a record since it was fetched. */
export type CardState = {
  /** All presses on the bookmark, except those that couldn't be saved. */
  bookmarkPresses?: { isBookmarked: boolean; savedAt?: number }[]
  isBeingDeleted?: boolean
  /** The time at which a deletion didn't find the record. Only a newer list shows if the record is gone. */
  missingSince?: number
  /** The answer to the deletion was lost, so the record may be gone. */
  isDeletionInDoubt?: boolean
  /** The record is deleted, or hidden until the answer to its deletion comes. */
  isGone?: boolean
  isExpanded?: boolean
  /** The customer's answer to the question if an uploaded file is a report. */
  feedback?: 'down' | 'up'
  isFeedbackOver?: boolean
  doctor?: { name?: string; isSaved: boolean }
}

const cards = createRowStates<CardState>()

export const cardState = cards.of
export const changeCard = cards.change
export const useCardState = (key: string): CardState => cards.useValue(() => cards.of(key))

/** The records of a list without the deleted ones. The list isn't fetched again after a deletion. */
export function useRemaining<Item extends { key: string }>(items: Item[]): Item[] {
  // A text, since it compares as equal until another record goes.
  const signs = cards.useValue(() => items.map(({ key }) => (cardState(key).isGone ? '-' : '+')).join(''))
  return items.filter((_, index) => signs[index] === '+')
}
