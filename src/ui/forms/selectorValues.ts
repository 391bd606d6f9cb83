/** A value in a selector: a text, or a record that shows its label. */
export type SelectorValue = string | { label: string; value?: unknown }

export const labelOf = (value: SelectorValue) => (typeof value === 'string' ? value : value.label)

/**
 * If both records have a `value`, only the values are compared, since two people may have the same name. Otherwise the
 * labels are compared.
 */
export function isSelected(value: SelectorValue, selected?: SelectorValue | null): boolean {
  if (selected === undefined || selected === null) return false
  const [one, other] = [value, selected].map(each => (typeof each === 'string' ? undefined : each.value))
  return one === undefined || other === undefined ? labelOf(value) === labelOf(selected) : one === other
}

/** Whether a value is one of the selected ones. Records are compared only by their `value`. */
export const isAmongSelected = (value: SelectorValue, selected: readonly SelectorValue[]): boolean =>
  selected.some(
    other =>
      other === value ||
      (typeof other !== 'string' &&
        Object.hasOwn(other, 'value') &&
        typeof value !== 'string' &&
        other.value === value.value),
  )
