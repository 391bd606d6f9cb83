import { createRowStates } from '@/core/rowStates'

/** What the customer did with a record since it was fetched. */
export type CardState = {
  /** Each press on the bookmark, but for those that could not be saved. */
  bookmarkPresses?: { isBookmarked: boolean; savedAt?: number }[]
  isBeingDeleted?: boolean
  /** When the company didn't find it to delete it. A list that was asked for later knows whether it is gone. */
  missingSince?: number
  /** The answer to its deletion was lost, so it may be gone all the same. */
  isDeletionInDoubt?: boolean
  /** Deleted, or out of sight until it is known whether that worked. */
  isGone?: boolean
  isExpanded?: boolean
  /** The answer whether an uploaded file is a report. */
  feedback?: 'down' | 'up'
  isFeedbackOver?: boolean
  doctor?: { name?: string; isSaved: boolean }
}

const cards = createRowStates<CardState>()

export const cardState = cards.of
export const changeCard = cards.change
export const useCardState = (key: string): CardState => cards.useValue(() => cards.of(key))

/** What is left of a list: it isn't fetched again when the customer deletes a record. */
export function useRemaining<Item extends { key: string }>(items: Item[]): Item[] {
  // As one text, which stays the same until another record goes.
  const signs = cards.useValue(() => items.map(({ key }) => (cardState(key).isGone ? '-' : '+')).join(''))
  return items.filter((_, index) => signs[index] === '+')
}
