export const MOST_NAMED_TESTS = 3

/** The names of a group's tests, as many as fit on a card. The first name with the search term comes first. */
export function renderGroupTests(names: string[], searchTerm: string): string {
  const match = names.findIndex(name => name.toLowerCase().includes(searchTerm.toLowerCase()))
  const ordered = match > 0 ? [names[match], ...names.filter((_, index) => index !== match)] : names
  // The blank before a comma doesn't break. Otherwise a line could begin with the comma.
  return ` ${ordered.slice(0, MOST_NAMED_TESTS).join('\u00a0, ')} ${otherTests(names)}`
}

function otherTests(names: string[]): string {
  const count = names.length - MOST_NAMED_TESTS
  return count > 0 ? `and ${count} other test${count === 1 ? '' : 's'}   ` : ''
}
