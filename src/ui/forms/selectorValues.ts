/** What a selector offers: a text, or a record that shows its label. */
export type SelectorValue = string | { label: string; value?: unknown }

export const labelOf = (value: SelectorValue) => (typeof value === 'string' ? value : value.label)

/** Texts and records meet by label; two records also when only their values agree. */
export function isSelected(value: SelectorValue, selected?: SelectorValue | null): boolean {
  if (selected === undefined || selected === null) return false
  if (labelOf(value) === labelOf(selected)) return true
  if (typeof value === 'string' || typeof selected === 'string') return false
  return value.value !== undefined && value.value === selected.value
}

/** Among several chosen ones a record counts by its value alone. */
export const isAmongSelected = (value: SelectorValue, selected: readonly SelectorValue[]): boolean =>
  selected.some(
    other =>
      other === value ||
      (typeof other !== 'string' &&
        Object.hasOwn(other, 'value') &&
        typeof value !== 'string' &&
        other.value === value.value),
  )
