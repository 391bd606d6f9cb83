import type { HealthFile } from './healthFile'

/** A health condition that somebody chose. The names here are those of the wire. */
export type Condition = {
  master_tag_id: number
  parent_path: number[]
  is_potential_tag: boolean
  name: string
  is_family: boolean
}

/** What the health profile knows of a person. The health form has words and units of its own, so it is kept apart. */
export type HealthAccount = {
  /** Of family members; the customer's own is in the profile. */
  email?: string
  lifestyle: {
    physique?: { height?: string; weight?: number; BMI?: number; waist_size?: string }
    smoking_activity?: string
    drinking_activity?: string
    activity_level?: string
    blood_type?: string
  }
  health_conditions: Condition[]
  family_conditions: Condition[]
}

export const emptyAccount: HealthAccount = { lifestyle: {}, health_conditions: [], family_conditions: [] }

const together = (one: Condition[], other: Condition[]) => [
  ...one,
  ...other.filter(({ master_tag_id: id }) => !one.some(condition => condition.master_tag_id === id)),
]

/** What only the one profile tells goes into the other. */
export function mergeAccounts({ accounts, bookmarks }: HealthFile, from: number, to: number) {
  const { [from]: merged = emptyAccount, [to]: remaining = emptyAccount } = accounts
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
