export const MOST_NAMED_TESTS = 3

/** As many of a group's names as a card has room for, led by the first that holds the search term. */
export function renderGroupTests(names: string[], searchTerm: string): string {
  const match = names.findIndex(name => name.toLowerCase().includes(searchTerm.toLowerCase()))
  const ordered = match > 0 ? [names[match], ...names.filter((_, index) => index !== match)] : names
  // The blank before a comma doesn't break, or a line could begin with the comma.
  return ` ${ordered.slice(0, MOST_NAMED_TESTS).join('\u00a0, ')} ${otherTests(names)}`
}

function otherTests(names: string[]): string {
  const count = names.length - MOST_NAMED_TESTS
  return count > 0 ? `and ${count} other test${count === 1 ? '' : 's'}   ` : ''
}
