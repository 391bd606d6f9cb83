/** What a selector offers: a text, or a record that shows its label. */
export type SelectorValue = string | { label: string; value?: unknown }

export const labelOf = (value: SelectorValue) => (typeof value === 'string' ? value : value.label)

/** Two records that have values are told apart by them, since two people may share a name. Otherwise the label decides. */
export function isSelected(value: SelectorValue, selected?: SelectorValue | null): boolean {
  if (selected === undefined || selected === null) return false
  const [one, other] = [value, selected].map(each => (typeof each === 'string' ? undefined : each.value))
  return one === undefined || other === undefined ? labelOf(value) === labelOf(selected) : one === other
}

/** Whether a value is among several selected ones. Records are told apart by their `value` alone. */
export const isAmongSelected = (value: SelectorValue, selected: readonly SelectorValue[]): boolean =>
  selected.some(
    other =>
      other === value ||
      (typeof other !== 'string' &&
        Object.hasOwn(other, 'value') &&
        typeof value !== 'string' &&
        other.value === value.value),
  )
