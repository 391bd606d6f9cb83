/*
 * Joins two people's accounts and bookmarks inside one customer's file, in place: the remaining
 * person's values win, and the merged person's entries are deleted last.
 */
import type { Condition, HealthAccount, HealthFile } from './healthFile'

export const emptyAccount: HealthAccount = { lifestyle: {}, health_conditions: [], family_conditions: [] }

/**
 * On an equal `master_tag_id` the entry of `one` stays, so the remaining person's list has to come
 * first.
 */
const together = (one: Condition[], other: Condition[]) => [
  ...one,
  ...other.filter(({ master_tag_id: id }) => !one.some(condition => condition.master_tag_id === id)),
]

/** Copies what only the merged profile has into the remaining one. */
export function mergeAccounts({ accounts, bookmarks }: HealthFile, from: number, to: number) {
  const { [from]: merged = emptyAccount, [to]: remaining = emptyAccount } = accounts
  // Lifestyle is joined one level deep: a physique in the remaining account replaces the merged
  // one whole.
  accounts[to] = {
    ...merged,
    ...remaining,
    lifestyle: { ...merged.lifestyle, ...remaining.lifestyle },
    health_conditions: together(remaining.health_conditions, merged.health_conditions),
    family_conditions: together(remaining.family_conditions, merged.family_conditions),
  }
  bookmarks[to] = [...new Set([...(bookmarks[to] ?? []), ...(bookmarks[from] ?? [])])]
  delete accounts[from]
  delete bookmarks[from]
}
