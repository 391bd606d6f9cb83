import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

/** What the customer did with a record since it was fetched. */
export type CardState = {
  /** Each press on the bookmark, but for those that could not be saved. */
  bookmarkPresses?: { isBookmarked: boolean }[]
  isBeingDeleted?: boolean
  /** Deleted, or out of sight until it is known whether that worked. */
  isGone?: boolean
  isExpanded?: boolean
  /** The answer whether an uploaded file is a report. */
  feedback?: 'down' | 'up'
  isFeedbackOver?: boolean
  doctor?: { name?: string; isSaved: boolean }
}

/** By the records' keys: a card can't keep it, since a list reuses its rows for other records. */
const states = createObservable<Partial<Record<string, CardState>>>({})

const UNTOUCHED: CardState = {}

/** After a logout all records are untouched again. */
const inSession = (key: string) => `${currentSession()}/${key}`

export const cardState = (key: string): CardState => states.current()[inSession(key)] ?? UNTOUCHED

export const changeCard = (key: string, changes: CardState): void =>
  states.set({ ...states.current(), [inSession(key)]: { ...cardState(key), ...changes } })

/** Only the cards of this record are drawn again when it changes. */
export const useCardState = (key: string): CardState =>
  useSyncExternalStore(states.subscribe, () => cardState(key))

/** What is left of a list: it isn't fetched again when the customer deletes a record. */
export function useRemaining<Item extends { key: string }>(items: Item[]): Item[] {
  // As one text, which stays the same until another record goes.
  const gone = useSyncExternalStore(states.subscribe, () =>
    items.flatMap(({ key }) => (cardState(key).isGone ? key : [])).join(),
  ).split(',')
  return items.filter(({ key }) => !gone.includes(key))
}
